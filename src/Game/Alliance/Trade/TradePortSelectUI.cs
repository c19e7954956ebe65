namespace Yunfan.Game;

public class TradePortSelectUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnGo, btnAkeyFight;
    public Label TaskTips, goCost;
    public ItemCellRow RewardList;
    public VoyageCrew crew;
    public TradePortSelectPanel heroes;
}

/// <summary>The player picks the crew of a free voyage and sends it off. It takes the voyage's id.</summary>
public class TradePortSelectUI : UIPageRelateView<TradePortSelectUIView>
{
    TradePortVo _tradePortVo;

    static TradePortVo TaskOf(object[] args) => TradePortModel.Instance.GetTradePortByIndex(args.Arg<int>(0));

    public override bool IsCanOpen(object[] args) => TaskOf(args) is { HasSailed: false };

    protected override void BindView()
    {
        base.BindView();
        _tradePortVo = TaskOf(mArgs);
        CloseBy(view.btn_Close);
        view.btnGo.onClick = () => _tradePortVo.IsCanGoToSail(showTips: true, bSendProtoc: true);
        view.btnAkeyFight.onClick = OnBtnAkeyFight;
        Listen(EventName.EVENT_SEACHER_POWER, ShowCrew);
        // A restart of the server drops the crew that was picked.
        Listen(EventName.EVENT_TRADEPORT_UPDATA, ShowCrew);
        Listen(EventName.EVENT_TRADEPORT_GOUPDATA, () => UIManager.Instance.ClosePage(ID));
    }

    public override void OnShow(object[] args)
    {
        view.TaskTips.Text = $"本次任务伙伴们的出航时间为{_tradePortVo.table.taskTime}分钟";
        view.goCost.Text = $"{_tradePortVo.table.consumeNum}";
        TradePortRewardItem.ShowAll(view.RewardList, _tradePortVo);
        view.heroes.Open(_tradePortVo);
        ShowCrew();
    }

    public override void OnClose() => _tradePortVo.ClearFightPerson();

    void OnBtnAkeyFight()
    {
        _tradePortVo.SetAKeyFight();
        ShowCrew();
    }

    void ShowCrew()
    {
        view.crew.Show(_tradePortVo);
        view.heroes.UpdateTicks();
        view.btnGo.Available = _tradePortVo.IsCanGoToSail(showTips: false, bSendProtoc: false);
    }

    protected override Func<bool>[] GuideQuestions =>
        [() => _tradePortVo.IsCanGoToSail(showTips: false, bSendProtoc: false), _tradePortVo.IsGoConsumeEnough, () => _tradePortVo.WillBringAll];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.TradePortSelectUI_AKeyFight => new(view.btnAkeyFight.Node),
        E_GuideEnum.TradePortSelectUI_Go => new(view.btnGo.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
