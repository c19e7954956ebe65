namespace Yunfan.Game;

public class MatchThreeResultUIView : UIViewBase
{
    public MTRetUIMainCtrl mainCtrl;
    public ButtonScaler btnConfirm;
}

/// <summary>Victory or defeat. Its panels play one after another, and its confirm button ends the battle.</summary>
public class MatchThreeResultUI : UIPageRelateView<MatchThreeResultUIView>
{
    bool _bPlaying, _hasFailed;

    /// <summary>A result that waits for the last strike's slow motion or for a story; the battle page hands it back.</summary>
    public static MatchThreeResultUIParam pWillShowParam { get; private set; }

    static MTMgr Battle => MTMgr.Instance;

    public static void ForgetWaitingResult() => pWillShowParam = null;

    public static void TryOpenMTRetUI(MatchThreeResultUIParam param)
    {
        param.pDontShowRetUI |= Battle.pDungeonConfig?.GetTableData().dontShowRetUI == true;
        if (Battle.pMTUIKillTime || GuideManager.Instance.IsPanelStroyShow()) pWillShowParam = param;
        else if (!param.pDontShowRetUI) UIManager.Instance.OpenPage(nameof(MatchThreeResultUI), param);
        else
        {
            PreCloseMT();
            AfterCloseMT();
            FinalCloseMT();
        }
    }

    // ---- The three steps that end a battle ----

    public static void PreCloseMT()
    {
        GlobalManager.SetTimeScale(1);
        EventManager.TriggerEvent(EventName.EVENT_MT_UI_STOP_DST_POS);
        GuideManager.Instance.StopStory();
    }

    public static void AfterCloseMT()
    {
        // Not every way on leads over the confirm button: a replay begins here, and so do the jumps to what makes the player stronger.
        SettingProxy.Instance.SendMTGuideSetting();
        Battle.SetWillResult(E_MTResultType.none, null);
        Battle.SetAlreadyPlayResult(true);
        if (MTConfig.Instance.pBasicConfig.pBasicInfo.pClearActionWhenResult) Battle.ClearActionList();
    }

    public static void FinalCloseMT() => Battle.GameEnd();

    // ---- The page ----

    public override void OnShow(object[] args)
    {
        Battle.AddDungeonDone(Battle.pDungeonID);
        ForgetWaitingResult();
        PreCloseMT();
        if (!_bPlaying) Play(args.Arg(0, new MatchThreeResultUIParam()));
        if (Battle.pFightType == E_Fight_Type.FightTowerChallengeFight) GuideManager.Instance.TriggerEventTriggerGuide(GuideManager.SecondHallLevel);
    }

    void Play(MatchThreeResultUIParam result)
    {
        result.pDepth = depth;
        _bPlaying = view.mainCtrl.Init(result);
        _hasFailed = !_bPlaying;
        if (_hasFailed)
        {
            BattleLog.Error("战斗胜利 面板异常, 初始化失败");
            return;
        }
        AfterCloseMT();
        if (Battle.pDungeonConfig is not { } dungeon) return;
        BattleSounds.Play(result.pRetType == E_MTResultType.victory ? dungeon.GetVictorySoundID() : dungeon.GetFailSoundID());
    }

    public override void OnFrame()
    {
        // A page cannot close while it opens.
        if (_hasFailed) UIManager.Instance.ClosePage(ID);
    }

    public override void OnClose() => view.mainCtrl.DeInit();

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.MatchThreeResultUI_Confirm ? new(view.btnConfirm.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
