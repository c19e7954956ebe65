namespace Yunfan.Game;

/// <summary>The widgets of the main screen that its page leads; the others run by themselves.</summary>
public class MainUIView : UIViewBase
{
    public Animator MainUIAnimator, animatorDaySwitchEffect;
    public AnimationDelegate animationDelegate, animationDelegateDaySwitchEffect;
    public CanvasGroup mainUICanvasGroup;
    public Image sky;
    public Node TopAreaParent, BottomAreaParent, objDaySwitchEffect;

    public ButtonScaler BtnBuild, BtnRoad, btnBag, Btn_RankList, btnCarnival, btnMainUIOnLine;
    public Node BtnMainUIActivity_2, MainUIOnLineObj, OnLineRedPoint, CanBuildNumObj;

    // How long a minor may still play.
    public Node fcm_timerObj;
    public Label fcm_timer;
    public ButtonScaler fcm_timerBtn;

    /// <summary>The token of the first payment, and its way.</summary>
    public Node tsfFlyZhiLing, tsfFlyZhiLingBegin, tsfFlyZhiLingEnd;

    public MainUIBottomAreaCtrl MainUIShortcutBar;
    public MainUIBottomArea BottomArea;
    public MainUIBusinessActivityCtrl MainUIBusinessActivityParent;
    public MainUITaskWidgetCtrl mainUITaskWidget;
    public MainUIChatWidgetCtrl chatWidgetCtrl;
    public MainHangupInfoCtrl MainHangupInfoCtrl;
    public MainUITaskDailyActivity btnTaskDaily;
}
