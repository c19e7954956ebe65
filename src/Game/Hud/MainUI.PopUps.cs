using static Yunfan.Game.CityDefines;
using static Yunfan.Game.GuideDefines;
using static Yunfan.Game.GuideDefines.E_EventTriggerGuideId;

namespace Yunfan.Game;

// What the main screen brings up by itself: greetings, offers, the income of the time away, and the change of day and night.
public partial class MainUI
{
    const int Greeting = 31035, WorthTelling = 3600;
    const int MainGuide = 1019;

    static readonly Color morning = Color.Parse("#BFE9FF"), night = Color.Parse("#26305E");

    /// <summary>Guides that wait for the end of the main line, in the order in which they are offered.</summary>
    static readonly E_EventTriggerGuideId[] _willCheckGuideOnFocus =
    [
        CityHall_LevelUp3, CityHall_Revenue, Person_FirstUR, Person_FirstRebirth, LifeTree_Build, LifeTree_PosUp, Person_Equip, Ride_Build,
        Ride_CreateCar, Person_EquipCar, MileStone, OnlineReward, ActivityGIftList2022_Build, Person_Resolve, Waitan_PvpArena, CityStudy, KillsCity,
        WorldBoss, PersonalBoss,
    ];

    bool _bDaySwitchEffectPlaying, _yqmm_daySwitchEffectPlayed, _zhiLingFlyVirgin;
    Tween _seqFlyZhiLing;

    void ShowPopUps()
    {
        (_bDaySwitchEffectPlaying, _zhiLingFlyVirgin) = (false, true);
        view.objDaySwitchEffect.Active = false;
        view.animationDelegateDaySwitchEffect.animationDelegateEnum = OnDaySwitch;
        CheckDayMode();
        Greet();
        CheckYQMM();
        Tween.Call(.1f, CheckIncome);
    }

    void ShowOffers()
    {
        if (UserDataModel.Instance.Level == FIRST_CHARGE_POP_LEVEL && PrefsManager.Instance.GetInt(PrefsType.IsShowedFirstChargeUI, "", true) < 1)
            ActivityModel.Instance.isFirstChargeDue = true;
        // It comes between two tasks: a story would be told over it, and a lesson that leads on would be cut in two.
        bool isLed = GuideManager.Instance.IsPanelStroyShow() || GuideManager.Instance.GetDoingGuideTaskVo() is { isFinish: false };
        if (ActivityModel.Instance.isFirstChargeDue && !isLed) ActivityModel.Instance.OpenFirstCharge();
        CheckGifts();
        if (TaskModel.Instance.CurrentShowTask is { isFinish: true, config.pAutoFinish: TaskDefines.E_TaskAutoFinish.onMainUI } task)
            TaskSystem.Instance.SendTaskGetReward(task.taskId);
        if (!TaskModel.Instance.MainTaskEnd) return;
        if (GuideManager.Instance.GetDoingGuideID() == MainGuide) GuideManager.Instance.StopGuide();
        foreach (var guide in _willCheckGuideOnFocus)
            if (GuideManager.Instance.TriggerEventTriggerGuide((int)guide)) break;
    }

    static string LastShownKey => $"LAST_IN_GAME_TIME_{UserDataModel.Instance.UID}";

    static string LastPlayedKey => $"LAST_PLAYED_TIME_{UserDataModel.Instance.UID}";

    /// <summary>Asked at the login: income that he has left uncollected does not tell that he was away.</summary>
    public static bool WasAwayForLong => TimeHelper.GetTimeStampDouble() - Store.GetInt(LastPlayedKey) >= WorthTelling;

    /// <summary>While he plays, wherever he is. In whole minutes: each change writes the settings' file.</summary>
    public static void NotePresence() => Store.Set(LastPlayedKey, (int)(TimeHelper.GetTimeStampDouble() / 60) * 60);

    /// <summary>Once a day.</summary>
    static void Greet()
    {
        int now = (int)TimeHelper.GetTimeStampDouble();
        bool greeted = Store.Has(LastShownKey) && TimeHelper.Instance.IsSameDay(Store.GetInt(LastShownKey, 0), now);
        Store.Set(LastShownKey, now);
        if (!greeted) AudioManager.Instance.PlaySound(Greeting);
    }

    static void CheckGifts()
    {
        if (!IsInFront || !ActivityModel.Instance.isTanGiftList2) return;
        ActivityModel.Instance.isTanGiftList2 = false;
        // A city that is too young for the packs' button is not shown their page either.
        if (ActivityModel.Instance.isOpenActivityByLevelLimit((int)BusinessActivityType.GiftList2))
            UIManager.Instance.OpenPage(nameof(ActivityGiftList2));
    }

    static void CheckIncome()
    {
        var (sea, guides) = (SeaModel.Instance, GuideManager.Instance);
        // The rest of the hour comes in while he plays: that is no time away.
        if (sea.IdleSeconds < WorthTelling) sea.hangUp_Played = false;
        // Beneath new packs, a lesson that calls shows nothing either.
        bool isLed = guides.IsMainTaskGuide() && !(IsInFront && guides.IsMissing);
        if (Instance == null || !sea.hangUp_Played || isLed || !GuideManager.IsEventTriggerGuideSaved((int)CityHall_Revenue)) return;
        sea.hangUp_Played = false;
        UIManager.Instance.OpenPage(nameof(HangUpOutOnLineUI));
    }

    // ---- Day and night ----

    void CheckDayMode()
    {
        var city = CityMapModel.Instance;
        if (city.pDayMode != city.pWillDayMode) PlayDaySwitch(city.pWillDayMode);
    }

    void PlayDaySwitch(E_DayMode to)
    {
        if (_bDaySwitchEffectPlaying) return;
        _bDaySwitchEffectPlaying = view.objDaySwitchEffect.Active = true;
        bool day = to == E_DayMode.light;
        view.sky.Color = day ? morning : night;
        view.animatorDaySwitchEffect.Play(day ? "baitian_01" : "heiye_01");
    }

    void OnDaySwitch(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.PageIn)
        {
            CityMapModel.Instance.DayModeSwitchImpl();
            EventManager.TriggerEvent(EventName.EVENT_CITY_DAY_MODE_SWITCH_IMPL);
        }
        else if (type == AnimationDelegate.AnimationType.PageOut)
        {
            _bDaySwitchEffectPlaying = view.objDaySwitchEffect.Active = false;
            _yqmm_daySwitchEffectPlayed = true;
            CheckYQMM();
        }
    }

    /// <summary>A fight with full power is offered, after a sunrise.</summary>
    public void CheckYQMM()
    {
        if (IsLeaving || SeaModel.Instance.pIsFightFullPower != 1) return;
        if (GuideManager.Instance.IsCutOffGuiding()) SeaSystem.Instance.cm_island_use_full_power(false);
        else if (_yqmm_daySwitchEffectPlayed) UIManager.Instance.OpenPage(nameof(YQMMUI));
        else PlayDaySwitch(E_DayMode.light);
    }

    // ---- The token of the first payment ----

    void FlyToken()
    {
        const float FlightTime = 1.5f;
        _seqFlyZhiLing?.Kill();
        _zhiLingFlyVirgin = false;
        var token = view.tsfFlyZhiLing;
        token.Active = true;
        token.Position = view.tsfFlyZhiLingBegin.Position;
        _seqFlyZhiLing = token.MoveToWorld(view.tsfFlyZhiLingEnd.Middle, FlightTime).OnComplete(() =>
        {
            token.Active = false;
            _seqFlyZhiLing = null;
            GuideManager.Instance.NextGuide();
        });
        GuideManager.Instance.NextGuide();
    }
}
