namespace Yunfan.Game;

public class TrainDuelUIView : UIViewBase
{
    public ButtonScaler BtnClose;
    public TrainPanel pageTrainPanel;
    public ObtainPanel pageObtainPanel;
    public MoneyPanel pageMoneyPanel;
    public TabSwipeSelection tab;
}

/// <summary>The strength guide: where the player lags behind in power and wealth, and where important items come from.</summary>
public class TrainDuelUI : UIPageRelateView<TrainDuelUIView>
{
    TabSwipeBase[] _tabPageList;
    int _curPage = -1;

    protected override void BindView()
    {
        base.BindView();
        _tabPageList = [view.pageTrainPanel, view.pageObtainPanel, view.pageMoneyPanel];
        foreach (var (index, panel) in _tabPageList.Index())
        {
            panel.OnInit(index, []);
            panel.Node.Active = false;
        }
    }

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose);
        view.tab.onIndexChange = OnTabIndexChange;
        view.tab.SetTabIndex(0);
        OnTabIndexChange(0);
        Listen(EventName.EVENT_TRAIN_UPDATEDATA_CALLBACK, () => (_tabPageList[_curPage] as ComparisonPanel)?.UpdataDataCallBack());
    }

    void OnTabIndexChange(int index)
    {
        var panel = _tabPageList[index];
        if (index != _curPage) panel.SwipeIn(_tabPageList.ElementAtOrDefault(_curPage), isForward: index > _curPage);
        _curPage = index;
        (panel as ComparisonPanel)?.Ask(TrainDuelSystem.Instance.strongerType);
    }

    public override void OnClose()
    {
        foreach (var panel in _tabPageList) panel.OnUninit();
        TrainDuelSystem.Instance.strongerType = StrongerOrderType.Near;
    }
}
