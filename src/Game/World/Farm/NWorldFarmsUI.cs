using System.Numerics;
using static Yunfan.Game.AnimationDelegate;
using static Yunfan.Game.EventName;

namespace Yunfan.Game;

public class NWorldFarmsUIView : UIViewBase
{
    public ButtonScaler btnReturn, btn_left, btn_right, btn_bag, btn_Get, btn_shop, btnUseBuff, buff, btnClear;
    public Node bag, TotalProfitArea, buffTips;
    public ExpandTipsCircularScrollView bagItemList;
    public ItemTip tips;
    public NumberRoll ProfitRoll;
    public CurrencyItem gold;
    public Label buffTime;
    public Animator animator;
    public AnimationDelegate animationDelegate;
}

/// <summary>Lies over the map while the player works his farm: the seed bag, the income, the shop. The plots themselves are the map's.</summary>
public class NWorldFarmsUI : UIPageRelateView<NWorldFarmsUIView>
{
    const int SeedsInSight = 5, BagShownPosition = 101, BagHiddenPosition = 100;
    const float RollTime = .5f, ScrollTime = .2f, TipPressTime = .1f;
    const E_SystemID Farming = E_SystemID.NWorld_Farm;

    List<TableNWCrops> _BagItemLis = [];
    int _itemIndex, _opPageType, shownBuffSeconds = -1;
    long curProfit;
    /// <summary>The drag that the lesson's hand shows, and between what.</summary>
    readonly GuideDragHintVo sowing = new();
    Node seedToSow, plotToSow;

    static NWorldModel Model => NWorldModel.Instance;
    static NWMgr Map => NWMgr.Instance;
    static CampFarmVo Farm => Model.pSelfAllDataVo.pIslandVo.pFarmVo;

    public override void OnShow(object[] args)
    {
        // The range lies around the camera, and the player may have dragged the map while its page stepped aside.
        Map.JumpToFarm(0);
        Map.SetFarmCameraRange(3, 3, 2.5f, 2.5f);
        Map.SetAutoRequestSeverCampMember(Farming, false);
        Map.SetLineShow(Farming, false);
        SetFarming(true);

        _BagItemLis = TableDataManager.GetAll<TableNWCrops>().FindAll(static row => row.isShowBag);
        view.bag.Active = false;
        view.bagItemList.Init((cell, number) => cell.Get<FarmItem>().SetData(_BagItemLis[number - 1], view.tips));
        view.ProfitRoll.SetNum(curProfit = Model.GetFincaProfit(), "f2");
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        view.animator.Play("NWorldFarmsUI_start");
        SetClicks();

        Listen(EVENT_NWWORLD_CLOSE_FARMUIPAGE, Leave);
        Listen(EVENT_CHARACTER_BAG, _ => RefreshBag());
        Listen(EVENT_NWWORLD_CLICK_FINACA_NULLCELL, () => ShowBag(true));
        if (BagConfig.Instance.IsHasCropSeed() && Model.IsHasEmptyFarmPlot()) EventManager.TriggerEvent(EVENT_NWORLD_OPEN_FARM_AND_CAN_SEED);
    }

    void SetClicks()
    {
        view.btnReturn.onClick = () => Leave(pageType: 0);
        view.btn_bag.onClick = () => ShowBag(!view.bag.Active);
        view.btn_left.onClick = () => Scroll(-1);
        view.btn_right.onClick = () => Scroll(1);
        view.bagItemList.onScrolled = StandAt;
        view.btn_Get.onClick = Collect;
        view.btnClear.onClick = ClearWithered;
        view.gold.SetCallBack(static () => AccessUI.Open(MONEY_TYPE.WaiterUpCoin));
        view.btn_shop.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldFarmsShopUI));
        view.btnUseBuff.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldUseDoubleUI), e_camp_buff_type.CampBuffFinca);
        view.buff.longPressTime = TipPressTime;
        view.buff.onLongPress = () => view.buffTips.Active = true;
        view.buff.onUp = () => view.buffTips.Active = false;
    }

    /// <summary>On the way out the page takes no touches: its shop would open over the map.</summary>
    void SetFarming(bool on)
    {
        view.animator.Node.GetOrAdd<CanvasGroup>().Interactable = on;
        Map.SetFarmMode(on ? NWDefines.E_FarmMode.justSelf : NWDefines.E_FarmMode.turnOff);
        EventManager.TriggerEvent(EVENT_NWWORLD_OPENORCLOSE_FARMUIPAGE, on);
    }

    public override void OnFrame()
    {
        LeadToPlot();
        long profit = Model.GetFincaProfit();
        view.TotalProfitArea.LocalScale = new(profit > 0 ? 1 : 0);
        if (profit != curProfit) view.ProfitRoll.SetWillNum(curProfit = profit, RollTime, "f2", null);
        view.btn_Get.Available = profit > 0 && Deadline.Now >= Farm.profitOverTime;

        int seconds = (int)Model.GetFarmRewardBuffTime(e_camp_buff_type.CampBuffFinca, 0);
        if (seconds == shownBuffSeconds) return;
        shownBuffSeconds = seconds;
        view.buff.Node.Active = seconds > 0;
        view.buffTime.Text = NWorldUseDoubleUI.TimeText(seconds);
    }

    // ---- The seed bag ----

    void ShowBag(bool show)
    {
        if (show == view.bag.Active) return;
        view.bag.Active = show;
        view.tips.Node.Active = false;
        RefreshBag();
        if (show) Scroll(0);
    }

    void RefreshBag()
    {
        if (view.bag.Active) view.bagItemList.ShowList(_BagItemLis.Count);
    }

    void Scroll(int steps)
    {
        StandAt(_itemIndex + steps);
        view.bagItemList.JumpToIndex(_itemIndex, ScrollTime);
    }

    void StandAt(int first)
    {
        int last = Math.Max(0, _BagItemLis.Count - SeedsInSight);
        _itemIndex = Math.Clamp(first, 0, last);
        view.btn_left.Node.Active = _itemIndex > 0;
        view.btn_right.Node.Active = _itemIndex < last;
    }

    // ---- Work ----

    void Collect()
    {
        int wait = (int)(Farm.profitOverTime - Deadline.Now);
        Model.pFarmPiaoQianInitPos = view.btn_Get.Node.Middle;
        if (Model.GetFincaProfit() == 0) TipsUIManager.Instance.Show("当前没有可领取收益");
        else if (Deadline.Now >= Farm.profitOverTime || GMTools.Instance.pGMDebug) NWorldSystem.Instance.RequestFincaOneKeyGet();
        else TipsUIManager.Instance.Show($"距离下次领取时间还剩余{wait / 60}分{wait % 60}秒");
    }

    static void ClearWithered()
    {
        if (Farm.pCellList.Exists(static cell => cell.pFarmPlotVo.pState == PlotState.PlotDiscard))
            EventManager.TriggerEvent(EVENT_NWWORLD_FARM_CLEAR_ALL_DISCARD);
        else TipsUIManager.Instance.Show("没有枯萎的作物可铲除");
    }

    // ---- Leaving ----

    /// <param name="pageType">What the map's main page opens afterwards; 0 for nothing.</param>
    void Leave(int pageType)
    {
        _opPageType = pageType;
        SetFarming(false);
        var zoom = NWConfig.Instance.pBasicConfigVo.pCameraScaleInfo;
        Map.CameraScale(zoom.pDefaultScale, zoom.pFarmScaleTime);
        view.animator.Enter("NWorldFarmsUI_end");
    }

    void OnAnimationEnd(AnimationType type)
    {
        if (type != AnimationType.NWorldFarmsUI_End) return;
        UIManager.Instance.OpenPage(nameof(NWorldMainUI));
        UIManager.Instance.ClosePage(ID);
        EventManager.TriggerEvent(EVENT_NWORLD_GAMESTATE_OPPAGE, _opPageType, 0);
    }

    public override void OnClose()
    {
        SetFarming(false);
        Map.ResetCameraRange();
        Map.RevertAutoRequestServerCampMmeber(Farming);
        Map.RevertLineShowSetting(Farming);
        Map.pPlayerStayPos = false;
        Map.JumpToFarm(1);
    }

    // ---- The tutorial ----

    /// <summary>The hand drags the first seed that the player has to an empty plot.</summary>
    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        if (guideEnum != E_GuideEnum.NWorldFarmsUI_sow) return base.GetGuideTargetByGuideName(guideEnum);
        var seed = view.bagItemList.GetCell(_BagItemLis.FindIndex(static row => BagConfig.Instance.GetItemNum(row.id) > 0));
        var plot = Map.pMapHelper.pObj.GetAllInChildren<NWIslandCellItem>()
            .Find(static item => item.GetData() is { pIsSelf: true, pFarmPlotVo.pState: PlotState.PlotNone });
        if (!seed || !plot) return default;
        (seedToSow, plotToSow) = (seed, plot.Node);
        LeadToPlot();
        return new(seed, pDragHintVo: sowing);
    }

    /// <summary>The way grows and shrinks with the window.</summary>
    void LeadToPlot()
    {
        if (seedToSow is { ActiveInScene: true } && plotToSow is { ActiveInScene: true })
            sowing.pDragOffset = (GuideOverlay.OnPage(plotToSow) - GuideOverlay.OnPage(seedToSow)).AsVector2();
    }

    public override int GetInsideLogicalPosition() => view.bag.Active ? BagShownPosition : BagHiddenPosition;

    protected override Func<bool>[] GuideQuestions =>
        [Model.IsHasEmptyFarmPlot, BagConfig.Instance.IsHasCropSeed, Model.IsHasWaterFarmPlot, Model.IsAllFarmPlotEmpty];
}
