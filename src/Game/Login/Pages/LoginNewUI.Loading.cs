using System.Collections;

namespace Yunfan.Game;

// From the server's yes to the city: the home scene loads, the city is built when its data has come, and the page gives way.
public partial class LoginNewUI
{
    const float smoothTime = .3f, ScenePart = .95f;

    float m_fProgress, yVelocity, _loadDoneWaitProgress, shown;
    bool _alreadyLoadHomeScene, _bCityPreInitializing, _bCityInitializing, _allSystemInitializeDone, _bLastInitializing, _dontUseSmoothProgress;

    /// <summary>The city is built and its data has come: only the bar may still have to arrive.</summary>
    public bool IsCityReady => _allSystemInitializeDone && (System.pIsNewFish || Model.pPlayerOnlineFinish);

    /// <summary>The next entry loads the scene and builds the city anew.</summary>
    internal void ResetLoading()
    {
        m_fProgress = yVelocity = _loadDoneWaitProgress = shown = 0;
        _alreadyLoadHomeScene = _bCityPreInitializing = _bCityInitializing = _allSystemInitializeDone = _bLastInitializing =
            _dontUseSmoothProgress = false;
    }

    /// <summary>While a new player chooses a name the bar behind the page needs no show.</summary>
    void OnCreateRoleNameUIOpen() => _dontUseSmoothProgress = true;

    void OnEnterGameSucc()
    {
        UserDataModel.Instance.CurServerName = Model.GetSelectUrlVo()?.Name ?? "";
        UIManager.Instance.ClosePage(nameof(LoginNoticeUI));
        LoadHomeScene();
        _bVirifyConnect = false;
    }

    void LoadHomeScene()
    {
        System.StartEnterGame();        // again after a connection that broke while the scene was loading
        if (_alreadyLoadHomeScene) return;
        _alreadyLoadHomeScene = true;
        UIManager.Instance.StartRoutine(Loading());
    }

    IEnumerator Loading()
    {
        LogModel.Instance.RecordGameLoadTime(LogModel.E_GameLoadTimeStage.loadHomeSceneBegin);
        m_fProgress = .2f;
        for (var scene = Assets.LoadSceneAsync(LCMgr.HomeScene + ".scene"); !scene.isDone;)
        {
            if (scene.progress > m_fProgress) (m_fProgress, yVelocity) = (scene.progress, 0);
            yield return null;
        }
        (m_fProgress, yVelocity) = (1, 0);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (System.State != LoginState.LoadRes || _bLastInitializing) return;
        float target = m_fProgress * ScenePart + _loadDoneWaitProgress * (1 - ScenePart);
        shown = _dontUseSmoothProgress ? 1 : MathKvo.SmoothDamp(shown, target, ref yVelocity, smoothTime, Clock.FullDelta);
        view.ProgressBarAnimation.SetPercentage(shown, 0, 0);
        view.Text_Progress.Text = $"{shown * 100:f0}%";
        if (m_fProgress >= 1) EnterCity();
    }

    void EnterCity()
    {
        var city = LCMgr.Instance;
        if (!_bCityPreInitializing && city.IsSceneReady)
        {
            _bCityPreInitializing = true;
            city.PreInitialize();
        }
        if (!_bCityInitializing && _bCityPreInitializing && Model.pCityMapDataFinish && Model.pSeaDataFinish && !city.pPreLoading)
        {
            _bCityInitializing = true;
            LogModel.Instance.RecordGameLoadTime(LogModel.E_GameLoadTimeStage.loadMainCityBegin);
            city.Initialize();
        }
        if (_bCityInitializing && !city.pLoading && !_allSystemInitializeDone)
        {
            _allSystemInitializeDone = true;
            LogModel.Instance.RecordGameLoadTime(LogModel.E_GameLoadTimeStage.loadSeaIslandEnd);
        }
        if (_allSystemInitializeDone) _loadDoneWaitProgress = Math.Min(1, _loadDoneWaitProgress + .5f);
        if (IsCityReady && shown >= .99f) Enter();
    }

    void Enter()
    {
        _bLastInitializing = true;
        foreach (var page in new[] { nameof(CreateRoleUI), nameof(CreateRoleSecretaryUI), nameof(CreateRoleNameUI), ID })
            UIManager.Instance.ClosePage(page);
        Scene.Active = LCMgr.HomeScene;
        var entry = TaskModel.Instance.GetTaskCityStage()?.loginEntryCityType switch
        {
            1 => MainCityStage.E_EntryType.mainCity,
            2 => MainCityStage.E_EntryType.sea,
            3 => MainCityStage.E_EntryType.seaShowTime,
            _ => MainCityStage.E_EntryType.auto,
        };
        GameStageManager.ChangeStage(EGameState.MainCity, new MainCityStage.MainCityStageParam(entry));
        Model.SetLoginGameState(LoginModel.E_LoginGameState.enterGame);
        ActivityModel.Instance.isFirstChargeDue = UserDataModel.Instance.GetPlayerCreateDayNum() <= 1;
    }
}
