namespace Yunfan.Game;

public enum BusinessActivityType
{
    Null = 0, ActivityFirstCharge = 1, ActivityListOne = 2, GiftList = 3, GiftList2 = 4, SevenLogin = 5, KaiFuRank = 6, DiamondReturn = 7,
    PerDayFirstCharge = 8, MonthCard = 9, KaifuHappy = 10, Integral = 11, DayFirstCharge = 12, LimitedGifts = 13, Vip = 14,
}

/// <summary>The button of one offer or activity.</summary>
public sealed class MainUIBusinessActivityBtn : HudWidget
{
    public BusinessActivityType _type;
    public Node _RedPoint, _TimeBar;
    public TextStretch _RemainTime;
    public Image _Icon;

    public ButtonScaler _btn => Get<ButtonScaler>();
    public bool isShowRedPoint { get; private set; }

    static ActivityModel Model => ActivityModel.Instance;

    protected override void OnCreated() => listeners
        .On(EventName.EVENT_UPDATE_DAYACTIVITY_INFO, SetRedPointShow)
        .On(EventName.EVENT_LEVEL_UPDATE_ACTIVITY, SetRedPointShow)
        .On(EventName.EVENT_USERDATA_COMBATPOWER, SetRedPointShow)
        .On(EventName.EVENT_UPDATE_DIAMONDISLAND, SetRedPointShow)
        .On(EventName.EVENT_UPDATE_NEW_LIMITACTIVITY, SetRedPointShow)
        .On(EventName.EVENT_UPDATE_SEVENDAYSDATA, SetRedPointShow)
        .On(EventName.EVENT_NEW_UPDATE_VIPINFO, SetRedPointShow)
        .On(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => SetRedPointShow())
        .On(EventName.EVENT_RED_POINT_UPDATE, id => { if (id is E_SystemID.COUNT or E_SystemID.Activity) SetRedPointShow(); })
        .On(EventName.EVENT_OPEN_FUNC, id => { if (id == (int)TableOpenFuncEnum.SevenLogin) SetRedPointShow(); });

    protected override void OnActivated() => SetRedPointShow();

    public void SetRedPointShow()
    {
        bool wasShown = isShowRedPoint;
        _RedPoint.Active = isShowRedPoint = IsWaiting();
        if (isShowRedPoint != wasShown) EventManager.TriggerEvent(EventName.EVENT_UPDATE_CLICKAREA_REDPOINT);
    }

    bool IsWaiting() => _type switch
    {
        BusinessActivityType.ActivityFirstCharge => Model.HasRedPoint(ActivityId.FirstRechargeSix),
        BusinessActivityType.ActivityListOne => Model.isHaveSignInRedPoint() || Model.isMonthCardRedPoint() || Model.IsHaveDayChargeRedPoint()
            || Model.IsHaveSevenDayConstantChargeRedPoint() || Model.IsHaveSpecialCardRedPoint() || Model.isGrowthFundRedPoint()
            || Model.IsHaveIslandLingRedPoint() || Model.IsHaveHaveFunRedPoint() || Model.isTotalChargeRedPoint() || Model.IsHaveLing3RedPoint(),
        BusinessActivityType.GiftList => Model.isHave2022WeekGiftRedPoint() || Model.isHave2022MonthGiftRedPoint(),
        BusinessActivityType.SevenLogin => IsOpen(TableOpenFuncEnum.SevenLogin) && Model.IsSevenDayValid() && Model.isHavaRecive(),
        BusinessActivityType.KaiFuRank => Model.IsHaveKaifuRankRedPoint(),
        BusinessActivityType.DiamondReturn => Model.IsHaveDiamondReturnRedPoint(),
        BusinessActivityType.PerDayFirstCharge => Model.IsHaveDayChargeRedPoint(),
        BusinessActivityType.MonthCard => Model.isMonthCardRedPoint(),
        BusinessActivityType.KaifuHappy => Model.isHaveKaiFuHappyRedPoint(),
        BusinessActivityType.Integral => Model.IsHaveIntegralTargetRedPoint(),
        BusinessActivityType.LimitedGifts => Model.IsHaveLevelGiftRedPoint() || Model.isOneYuanRedPoint(),
        BusinessActivityType.Vip => VipSystem.Instance.HasGiftWaiting,
        _ => false,
    };

    /// <summary>The time that the offer still lasts.</summary>
    public void SetTime(string time, bool isShow)
    {
        _TimeBar.Active = isShow;
        if (isShow) _RemainTime.SetText(time);
    }

    public void SetIconShow(bool isShow) => Node.Active = isShow;
    public bool GetIconShow() => Node.Active;

    public void SetIcon(int id)
    {
        if (_Icon) _Icon.Sprite = SpriteManager.GetMainUINew2HotSaleActivityIcon(id);
    }
}
