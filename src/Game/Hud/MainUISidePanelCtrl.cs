namespace Yunfan.Game;

public class MainUISidePanelCtrlView : UIViewBase
{
    public ButtonScaler btn, btnSet, btnFriend, btnMail, btnGM;
    public MainUISwipeCloseCtrl btnSwipeCloseCtrl, panelSwipeCloseCtrl;
    public Box btnTransform, panelTransform;
    public Node objRedPoint, pointFriend, pointMail;
}

/// <summary>A handle at the edge of the screen. Tapped or pulled it brings out settings, friends and mail for a few seconds.</summary>
public sealed class MainUISidePanelCtrl : HudWidget<MainUISidePanelCtrlView>
{
    enum SideState { Btn, Panel, Tweening }

    const float SlideTime = .3f, TOTAL_TIME = 5, FirstTime = 6, Held = 36_000;
    const float HandleAway = -53, PanelOut = 9, PanelHome = -117, PullLength = 100;

    SideState _state;
    float _localTime;

    protected override void OnCreated()
    {
        view.btn.onClick = () => ChangeState(SideState.Panel);
        (ButtonScaler Button, string Page)[] entries =
            [(view.btnSet, nameof(SetUI)), (view.btnFriend, nameof(FriendUI)), (view.btnMail, nameof(MailUI))];
        foreach (var (button, page) in entries)
            button.onClick = () =>
            {
                CloseSidePanel();
                UIManager.Instance.OpenPage(page);
            };
        // The tools are for testers only.
        (view.btnGM.Node.Active, view.btnGM.onClick) = (GMTools.IsOn, GMTools.Instance.ToggleGMPanel);

        view.btnSwipeCloseCtrl.onValueChange += way =>
        {
            if (_state == SideState.Btn) view.btn.Node.LocalScale = new(1 + MathF.Max(0, way), 1, 1);
        };
        view.btnSwipeCloseCtrl.onSwipeEnd += (done, _) => { if (done) ChangeState(SideState.Panel); };
        view.panelSwipeCloseCtrl.onValueChange += way =>
        {
            if (_state == SideState.Panel) view.panelTransform.AnchoredPosition = new(PanelOut - PullLength * way, 0);
        };
        view.panelSwipeCloseCtrl.onSwipeEnd += (done, _) => { if (done) CloseSidePanel(); };
        view.panelSwipeCloseCtrl.onBeginDrag += () => _localTime = Held;
        view.panelSwipeCloseCtrl.onEndDrag += () => _localTime = TOTAL_TIME;

        listeners.On(EventName.EVENT_MAIL_UPDATE, RefreshPoints).On(EventName.EVENT_FRIEND_REDPOINT_UPDATE, RefreshPoints);
        RefreshPoints();
    }

    void RefreshPoints()
    {
        view.pointMail.Active = MailSystem.Instance.IsNewMail();
        view.pointFriend.Active = FriendSystem.Instance.GetPoint() > 0;
        view.objRedPoint.Active = view.pointMail.Active || view.pointFriend.Active;
    }

    public void CloseSidePanel() => ChangeState(SideState.Btn);

    /// <summary>First the one goes, then the other comes. Meanwhile nothing else can begin.</summary>
    void ChangeState(SideState target)
    {
        if (_state == SideState.Tweening || _state == target) return;
        _state = SideState.Tweening;
        bool opens = target == SideState.Panel;
        if (opens) _localTime = FirstTime;
        var handle = view.btnTransform.SlideTo(new(opens ? HandleAway : 0, 0), SlideTime);
        var panel = view.panelTransform.SlideTo(new(opens ? PanelOut : PanelHome, 0), SlideTime);
        Tween.Sequence().Append(opens ? handle : panel).Join(view.btn.Node.ScaleTo(1, SlideTime)).Append(opens ? panel : handle)
            .OnComplete(() => _state = target);
    }

    protected override void OnFrame()
    {
        if (_localTime > 0) _localTime -= Clock.Delta;
        if (_state == SideState.Panel && _localTime <= 0) CloseSidePanel();
    }
}
