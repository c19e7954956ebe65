namespace Yunfan.Game;

public class SeaMainUIView : UIViewBase
{
    public Animator animatorCtrl, animatorIndicator, titleAnimatorCtrl, targetPopTextAnim, bossAnimator;
    public AnimationDelegate animationDelegate;
    public Node topArea, rightArea, btnTrade;
    public ButtonScaler btnReturn, btnWorldMap, btnEvent, btnSeaRover, btnRevenue, revenueBtnQuickFight, btnBoss, btnWeather, target;
    public Node objNextWordMapTip, chartRedPoint, btnEvent_RedPoint, roverRedPoint, revenueBtnQuickFightRedPoint;
    public MainUITaskWidgetCtrl mainUITaskWidget;

    // The chapter
    public Label textSeaChapterName, textSeaChapterNumber, textTitleName, textTitleNumber, textWeather, targetPopText;
    public SeaProgressStrip objMainProgress;
    public SeaUIMiniMap miniMap;
    public SeaChapterMainRankCtrl SeaChapterMainRankCtrl;
    public Image targetItemIcon, imgWeather;
    public Node WeatherBuffList, bossHightlightOutline1, targetRedPoint;
    public SeaUIBuffItem WeatherBuffTemp;
    public FigureStand bossModelParent;

    // The tax
    public RevenueBox revenueIncome;
    public Node revenueRedPoint, revenueRedPointFull;
    public ProgressBarAnimation revenueTimerBar;
    public Label revenueTimerText;

    // Hints
    public Node tsfIndicator, tsfIndicatorBg, objGuideMidPop, objCalmSea;
    public Image imgIndicator;
    public Label textMidGuidePop, textCalmSea;
    public GuideDragHint guideDragHint;
}
