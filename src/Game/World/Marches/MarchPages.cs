using static ProtocPacket.Line_State;

namespace Yunfan.Game;

public class NWorldMoveLineInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btnAddSpeed, btnBack;
    public Label name, target, timer;
    public HeadCtrlNew HeadFrame;
}

/// <summary>One of the player's ships under way. Argument: its line. Any news of his marches closes it.</summary>
public class NWorldMoveLineInfoUI : UIPageRelateView<NWorldMoveLineInfoUIView>
{
    readonly TimeLeftText timeLeft = new();
    CampLineVo _campLineVo;

    public override bool IsCanOpen(object[] args) => args is [CampLineVo, ..];

    public override void OnShow(object[] args)
    {
        _campLineVo = (CampLineVo)args[0];
        CloseBy(view.bg_return);
        view.HeadFrame.SetMine();
        (view.name.Text, view.target.Text) = (UserDataModel.Instance.userName, WorldTargets.NameOf(_campLineVo.pResID));
        view.btnBack.Node.Active = _campLineVo.pLineState != LineBack;
        view.btnBack.onClick = () => NWorldSystem.Instance.SendCampMoveLineBack(_campLineVo.pLineID);
        view.btnAddSpeed.onClick = () => UIManager.Instance.OpenPage(nameof(NWorldMoveLineAddSpeedUI), _campLineVo);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        timeLeft.Show(view.timer, _campLineVo.pEndTime);
    }
}

public class NWorldMoveLineAddSpeedUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close;
    public Label timer;
    public ProgressBar progress;
    public Node offers;
}

public class SpeedUpOfferView : UIViewBase
{
    public PropItem prop;
    public Label name, desc, curNum;
    public ButtonScaler btnAddSpeed;
}

/// <summary>Spends an item on a ship under way, and then shows where that has got to. Argument: its line.</summary>
public class NWorldMoveLineAddSpeedUI : UIPageRelateView<NWorldMoveLineAddSpeedUIView>
{
    const float ChaseSpeed = 100;
    static readonly int[] items = [WorldRules.SmallSpeedUpItem, WorldRules.LargeSpeedUpItem];

    readonly TimeLeftText timeLeft = new();
    CampLineVo _campLineVo;

    public override bool IsCanOpen(object[] args) => args is [CampLineVo, ..];

    public override void OnShow(object[] args)
    {
        _campLineVo = (CampLineVo)args[0];
        CloseBy(view.bg_return, view.btn_close);
        Listen(EventName.EVENT_MARKET_BUY_BACK, _ => ShowOffers());
        Listen(EventName.EVENT_MARKETTYPE_BUY_BACK, _ => ShowOffers());
        Listen(EventName.EVENT_NWORLD_MOVELINE_ADDSPEED_BACK, OnSpedUp);
        Listen(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, _) => OnFleetNews());
        ShowOffers();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        timeLeft.Show(view.timer, _campLineVo.pEndTime);
        view.progress.SetPercentage(WorldTargets.ProgressOf(_campLineVo));
    }

    void ShowOffers() => view.offers.ShowCopies<UIBinder>(items.Length, (row, index) =>
    {
        var (offer, item) = (row.Node.View<SpeedUpOfferView>(), TableDataManager.GetById<TableItems>(items[index]));
        long owned = BagConfig.Instance.GetItemNum(item.id);
        offer.prop.SetData(item.id, 0);
        (offer.name.Text, offer.desc.Text) = (item.itemName, item.desc);
        (offer.curNum.Text, offer.curNum.Color) = ($"拥有：{owned}", owned > 0 ? UIColors.Text : UIColors.Loss);
        offer.btnAddSpeed.onClick = () => Use(item.id);
    });

    void Use(int item)
    {
        if (BagConfig.Instance.GetItemNum(item) == 0) MarketProxy.Instance.OpenItemBuyData(item, isTen: false);
        else NWorldSystem.Instance.SendCampMoveLineQuickFinish(_campLineVo.pLineID, item);
    }

    /// <summary>A ship that has arrived needs no item. If an item brought it there, this news comes before the answer.</summary>
    void OnFleetNews()
    {
        long lineId = _campLineVo.pLineID;
        if (NWorldModel.Instance.GetMyLineVoByLineId(lineId) is not { pLineState: LineStart or LineBack }) OnSpedUp(lineId);
    }

    void OnSpedUp(long lineId)
    {
        if (lineId != _campLineVo.pLineID) return;
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.ClosePage(nameof(NWorldMoveLineInfoUI));
        if (NWorldModel.Instance.GetMyLineVoByLineId(lineId) is not { } line) return;
        bool isUnderWay = line.pLineState is LineStart or LineBack && line.pEndTime - Deadline.Now >= 1;
        if (isUnderWay) NWMgr.Instance.FollowLineShip(lineId, ChaseSpeed, ChaseSpeed);
        else if (line.pLineState is LineStart or LineWait or LineFight) NWMgr.Instance.JumpByID(WorldRules.PointOf(line.pResID), 1);
        else NWMgr.Instance.JumpToHome(1);
    }
}

public class NWorldCheckLineInfoUIView : UIViewBase
{
    public ButtonScaler btnNo, btnYes;
    public Label name;
    public HeadCtrlNew HeadFrame;
    public Image campIcon;
    public CampOfficalIcon CampOfficalIcon;
    public VipInfoCtrl vipInfo;
}

/// <summary>Asks whether to sail although somebody else is on his way there. Arguments: who that is, and what a yes does.</summary>
public class NWorldCheckLineInfoUI : UIPageRelateView<NWorldCheckLineInfoUIView>
{
    public override bool IsCanOpen(object[] args) => args is [CampCheckLineInfoVo, ..];

    public override void OnShow(object[] args)
    {
        var rival = (CampCheckLineInfoVo)args[0];
        CloseBy(view.btnNo);
        view.HeadFrame.SetData(rival.headframe, rival.head);
        (view.name.Text, view.campIcon.Sprite) = (rival.name, CampinfoCtrl.Crest(rival.camp_id));
        view.CampOfficalIcon.SetOffice(rival.offcial_id);
        view.vipInfo.SetData(rival.vip);
        view.btnYes.onClick = () =>
        {
            UIManager.Instance.ClosePage(ID);
            args.Arg<Action>(1)?.Invoke();
        };
    }
}
