using static Yunfan.Game.LCMgr;

namespace Yunfan.Game;

/// <summary>
/// The player's own city and the sea around it. As long as this stage lasts the main page comes back by itself, shortly after the last other
/// page has gone.
/// </summary>
public class MainCityStage : FsmStateBase<EGameState>
{
    public const string SeaPage = nameof(SeaMainUI), SeaBattlePage = nameof(SeaBattleUI);
    const float CheckDelay = .2f, HomeZoomTime = 1;
    const int SeaMusic = 61;

    public enum E_EntryType { auto, mainCity, buildingBag, sea, seaShowTime }

    /// <summary>How to begin; handed over as the stage's only argument.</summary>
    public record struct MainCityStageParam(
        E_EntryType pEntryType = E_EntryType.auto, int pInitBuildingBagBuildingType = MainUI.AnyTab, int pSoughtBuilding = 0);

    /// <summary>What was open when the stage was left last.</summary>
    class LastLeaveStageData
    {
        public bool pVirgin = true, pIsUIOpen_MainUI, pIsUIOpen_SeaMainUI;
    }

    LastLeaveStageData _lastData = new();
    readonly EventListeners listeners = new();
    TimerManager.Timer _mainUICheckTimer;

    public static MainCityStage Instance { get; private set; }

    public MainCityStage(EGameState state) : base(state) => Instance = this;

    /// <summary>Somebody keeps the main page away.</summary>
    public bool pIsDisableMainUICheck { get; private set; }

    public override void Enter(object[] args)
    {
        if (GameNode.m_CityRoot is { } city) city.Active = true;
        EventManager.TriggerEvent(EventName.EVENT_PLAYROLEDONE_VIDEO);
        // Whoever kept the page away is gone with the last city.
        StopDisableMainUICheckTimer();
        // Whoever has just logged in begins at home, wherever the last account was.
        if (GameStageManager.PreGameState is EGameState.Login or EGameState.SelectServer) _lastData = new();

        var param = ReadParam(args);
        bool returns = GameStageManager.PreGameState == EGameState.MatchThree && TaskModel.Instance.GetTaskCityStage().autoReturnMainCityAfterMT;
        if (returns) ReturnFromBattle();
        else Open(param.pEntryType == E_EntryType.auto ? LastEntry() : param.pEntryType, param);

        ChooseMusic();
        AudioManager.Instance.PlayBGMusic();
        listeners.On(EventName.EVENT_LAKECITY_CHANGE_STAGE, ChooseMusic);
        listeners.On(EventName.EVENT_UIPAGE_CLOSEUI_DONE, OnPageClosed);
        listeners.On(EventName.EVENT_DISABLE_MAINUI_CHECK, OnDisableMainUICheck);
        ScheduleCheck();
        LCMgr.Instance.ShowMap(E_SystemID.MainCityStage);
    }

    static void ChooseMusic() => AudioManager.Instance.PlaySound(IsSeaStage(LCMgr.Instance.pLCStage) ? SeaMusic : AudioBGID_MainCity);

    static MainCityStageParam ReadParam(object[] args)
    {
        if (args is [MainCityStageParam param, ..]) return param;
        if (args.Length > 0) ZOLogger.LogError(E_ZOLogType.City, "切换到 主城市场景，如果需要传递参数，必须通过结构体 MainCityStageParam 传递!");
        return new();
    }

    E_EntryType LastEntry() => _lastData switch
    {
        { pVirgin: true } => E_EntryType.mainCity,
        { pIsUIOpen_SeaMainUI: true } => E_EntryType.sea,
        { pIsUIOpen_MainUI: true } => E_EntryType.mainCity,
        _ => E_EntryType.auto,
    };

    static void Open(E_EntryType entry, MainCityStageParam param)
    {
        switch (entry)
        {
            case E_EntryType.sea or E_EntryType.seaShowTime:
                LCMgr.Instance.ChangeStage(entry == E_EntryType.sea ? E_LCStage.sea : E_LCStage.seaShowTime);
                UIManager.Instance.OpenPage(SeaPage);
                break;
            case E_EntryType.buildingBag:
                UIManager.Instance.OpenPage(nameof(MainUIBuildingUI), param.pInitBuildingBagBuildingType, param.pSoughtBuilding);
                break;
        }
    }

    /// <summary>The island may have grown in the battle.</summary>
    static void ReturnFromBattle()
    {
        LCMgr.Instance.GrowToRealSize();
        MainCityDragCtrl.Instance?.SetPosXZExceptLimit(LCMgr.Instance.GetMainCityPos());
    }

    public override void Leave(object[] args)
    {
        AudioManager.Instance.StopBGMusic(false);
        if (GameNode.m_CityRoot is { } city) city.Active = false;
        var ui = UIManager.Instance;
        (_lastData.pVirgin, _lastData.pIsUIOpen_MainUI, _lastData.pIsUIOpen_SeaMainUI) =
            (false, ui.isOpenPage(nameof(MainUI)), ui.isOpenPage(SeaPage) || ui.isOpenPage(SeaBattlePage));
        foreach (var page in new[] { nameof(MainUI), SeaPage, SeaBattlePage }) ui.ClosePage(page);
        CityMapModel.Instance.KillEffectInSequence();
        StopMainUICheckTimer();
        listeners.Clear();
        LCMgr.Instance.HideMap(E_SystemID.MainCityStage);
    }

    // ---- The main page comes back ----

    void OnPageClosed(string page) => ScheduleCheck();

    void ScheduleCheck()
    {
        if (UIManager.Instance.GetCurrentFocusPage() != null) return;
        StopMainUICheckTimer();
        _mainUICheckTimer = TimerManager.Instance.After(CheckDelay, CheckMainUI);
    }

    void CheckMainUI()
    {
        if (UIManager.Instance.GetCurrentFocusPage() != null || !GameStageManager.CheckStage(EGameState.MainCity) || pIsDisableMainUICheck) return;
        if (MainCityDragCtrl.Instance is not { pWillOpenBuildingPage: false } camera) return;
        StopMainUICheckTimer();
        MainUI.OpenMainUIWithAnim();
        if (!camera.IsZooming()) camera.CameraScale(0, HomeZoomTime);
    }

    /// <summary>Keeps the main page away until told otherwise, however long that takes; 0 lets it come at once.</summary>
    void OnDisableMainUICheck(float seconds)
    {
        pIsDisableMainUICheck = seconds > 0;
        if (!pIsDisableMainUICheck) ScheduleCheck();
    }

    public void StopDisableMainUICheckTimer() => pIsDisableMainUICheck = false;

    public void StopMainUICheckTimer()
    {
        _mainUICheckTimer?.Stop();
        _mainUICheckTimer = null;
    }
}

/// <summary>Which clip the main page plays when it comes, and whether backwards.</summary>
public record struct MainUIParam(bool pAnimationPlayOnShowed = false, string pAnimationName = "", bool pAnimationOrder = true)
{
    /// <summary>As if the sea page gave way.</summary>
    public static readonly MainUIParam SlideIn = new(true, "MainUISea", false);
}
