namespace Yunfan.Game;

public class MainHangupInfoCtrlView : UIViewBase
{
    public ButtonScaler but;
    /// <summary>All that shows. The widget itself stays awake, or it would never see the next income.</summary>
    public Node content;
    public Node revenueRedPoint;
    public Label revenueTimerText;
    public ProgressBarAnimation revenueTimerBar;
    public RevenueBox revenueIncome;
}

/// <summary>The income that has come in while nobody looked. Every few seconds a piece of it pops up and flies into the chest.</summary>
public sealed class MainHangupInfoCtrl : HudWidget<MainHangupInfoCtrlView>
{
    const int Hour = 3600, WorthSeeing = Hour, BarLength = 6 * Hour;
    const float _popEffCd = 3;

    float _revenueLocalTime;

    public Node GetBtn() => view.but.Node;

    protected override void OnFirstFrame()
    {
        view.but.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterRevenueRewardUI));
        listeners.On(EventName.EVENT_OPEN_FUNC, id => { if (id == (int)TableOpenFuncEnum.SeaChapterRevenue) Refresh(); });
    }

    protected override void OnFrame() => Refresh();

    void Refresh()
    {
        int seconds = SeaModel.Instance.IdleSeconds;
        bool show = seconds >= WorthSeeing && IsOpen(TableOpenFuncEnum.SeaChapterRevenue);
        view.content.Active = show;
        if (!show) return;
        view.revenueRedPoint.Active = SeaModel.Instance.HasWaitedLong;
        if (view.revenueTimerText) view.revenueTimerText.Text = TimeHelper.FormatTimeDurationBySecond(seconds);
        if (view.revenueTimerBar) view.revenueTimerBar.SetPercentage((float)seconds / BarLength);
        if ((_revenueLocalTime += Clock.Delta) < _popEffCd) return;
        _revenueLocalTime = 0;
        var items = StrParser.ItemsOf(TableDataManager.GetById<TableMunicipalHallLevel>(1)?.items);
        view.revenueIncome.Pop(items, RevenueBox.NearTheBox());
    }
}
