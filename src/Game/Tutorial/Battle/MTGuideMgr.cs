using System.Numerics;

namespace Yunfan.Game;

/// <summary>Runs the lessons inside battles: when the battle waits for the player, the first that fits shows, and his next move ends it.</summary>
public class MTGuideMgr : Proxy<MTGuideMgr>
{
    const int GRID_ONE_CELL_RES_ID = 400035, GRID_TWO_CELL_RES_ID = 400034, TellsMainGuide = 1;
    const float FadeTime = .5f, HeadPopX = 30;
    const E_SystemID Owner = E_SystemID.MatchThree;

    bool _bGameStart, isShown;
    long _highlightEffectUUID;
    StoryDialogVo _inStoryDialogVo;

    public MTGuideVo pActiveGuide { get; private set; }

    static MTMgr Battle => MTMgr.Instance;
    static MTGuideModel Model => MTGuideModel.Instance;
    static bool IsInFront => UIManager.Instance.GetCurrentFocusPage() is MatchThreeUI;
    bool MayTeach => _bGameStart && IsInFront && !Battle.pReplayMode && !Battle.IsDecided && MTFightTypeConfig.Of(Battle.pFightType).isCanGuide;

    public override void OnInit() => listeners
        .On(EventName.EVENT_MT_LOADING_STAGE_CHANGE, OnBattleStage)
        .On(EventName.EVENT_MT_FREE, OnFree)
        .On(EventName.EVENT_MT_BUSY, Complete)
        .On(EventName.EVENT_MT_RESET_UI, Interrupt)
        .On(EventName.EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE, OnTextClosed)
        .On(EventName.EVENT_UIPAGE_FOCUS_CHANGE, () =>
        {
            if (Battle.IsFree()) Pick();
        })
        .On(EventName.EVENT_SCREEN_RESIZED, PointOut)
        .On(EventName.EVENT_CHANGE_STAGED, (_, stage) =>
        {
            if (stage != EGameState.MatchThree) Complete();
        });

    public override void OnReset() => (_bGameStart, pActiveGuide) = (false, null);

    public static void Note(string text)
    {
        if (BattleLog.IsOn(E_SystemID.Guide)) ZOLogger.Log(E_ZOLogType.guide, text);
    }

    /// <summary>The lesson points at something other than a gem.</summary>
    public bool IsGuideTargetButNotElement() => pActiveGuide?.pConfig.IsHasTargetButElement() ?? false;

    /// <summary>A lesson that forces its move allows only that, from either end.</summary>
    public bool CheckMTDragValidGuide(CellPos pos, E_DragDirection dir)
    {
        if (pActiveGuide?.IsElementTargetForce() != true || !Battle.pUIMiscCtrl.GetHintDrag(out var cell, out var hinted)) return true;
        return pos == cell && dir == hinted
            || MTHelper.IsSwap(dir) && MTHelper.IsSwap(hinted) && pos == MTHelper.Step(cell, hinted) && MTHelper.Step(pos, dir) == cell;
    }

    // ---- Beginning and ending lessons ----

    /// <summary>Ends the lesson that runs and begins this one, if it is one, whatever its conditions say.</summary>
    public void ForcePlayGuide(MTGuideVo guide)
    {
        Complete();
        pActiveGuide = guide;
        Show();
    }

    /// <summary>Takes the lesson away; it does not count as had.</summary>
    public void StopGuide()
    {
        pActiveGuide = null;
        Hide();
    }

    /// <summary>Its story is part of it: one that a quick move has cut short is told after the move.</summary>
    void Complete()
    {
        if (_inStoryDialogVo is not { pFisished: false }) pActiveGuide?.StopGuide();
        StopGuide();
    }

    /// <summary>Another page covers it, or the battle is loaded anew after a cut: it comes back, but not a story that was told to its end.</summary>
    void Interrupt()
    {
        if (_inStoryDialogVo is { pFisished: true }) Complete();
        else StopGuide();
    }

    void OnBattleStage(MTMgr.E_Stage stage)
    {
        if (stage is not (MTMgr.E_Stage.running or MTMgr.E_Stage.releaseUIing)) return;
        StopGuide();
        if (!(_bGameStart = stage == MTMgr.E_Stage.running)) return;
        foreach (var guide in Model.pGuideDic.Values) guide.OnGameStart();
        Model.SetSettingInfo("");
    }

    void OnFree()
    {
        if (MayTeach && pActiveGuide?.CheckCondition(Battle.pGuideGameCtx) == false) Complete();
        Pick();
    }

    void OnTextClosed(bool isForced)
    {
        // A buff's warning comes on the same panel, and no lesson's end would take it away.
        if (pActiveGuide == null && _bGameStart) Battle.pUIMiscCtrl.SetHintText(false, default, "");
        if (pActiveGuide is not { } guide || !isForced && guide.pConfig.pHandleTextInfo is { pEnable: true, pClickTurnOff: false }) return;
        if (IsInFront) Complete();
        else Interrupt();
        if (guide.pID != TEMP_MONSTER_BOSS_FULL_RAGE_GUIDE_ID) Pick();
    }

    void Pick()
    {
        if (!MayTeach || Battle.pIsAuto || pActiveGuide != null) return;
        pActiveGuide = Model.pGuideDic.Values.Where(guide => guide.IsCanGuide()).OrderByDescending(guide =>
            guide.pPriority).ThenBy(guide => guide.pID)
            .FirstOrDefault(guide => guide.CheckCondition(Battle.pGuideGameCtx));
        Show();
    }

    // ---- On the screen ----

    void Show()
    {
        if (pActiveGuide is not { pConfig: var config } guide || Battle.pReplayMode) return;
        isShown = true;
        PointOut();
        if (config.pHandleTextInfo is { pEnable: true } text) Battle.pUIMiscCtrl.SetHintText(true, text.pOffset, text.pContent);
        if (config.pHeadPopInfo is { pEnable: true } head)
            GuideManager.Instance.headPop.Show(Owner, new(head.pHeadId, head.pText, new(HeadPopX, head.pPosY), Guide_HeadPopVo.UsualSize));
        if (config.pStoryInfo.pEnable && (_inStoryDialogVo = StoryConfig.Instance.GetStoryDialogVo(config.pStoryInfo.pID)) != null)
        {
            _inStoryDialogVo.pFisished = false;      // an earlier battle may have had it
            EventManager.TriggerEvent(EventName.EVENT_STORY_SHOW, _inStoryDialogVo.id);
        }
        if (config.pSpecialGuideInfo != (true, TellsMainGuide)) return;
        Battle.pSpecialGuidePos = TellsMainGuide;
        guide.StopGuide();
    }

    /// <summary>Once more when the window gets another shape: all that the lesson points at then lies elsewhere.</summary>
    void PointOut()
    {
        if (!isShown || pActiveGuide is not { pConfig: var config } guide) return;
        ZOEffectMgr.Instance.RemoveEffect(_highlightEffectUUID);
        var (first, second) = guide.GetElementTarget(out var cell, out var direction)
            ? ShowMove(cell, direction) : (guide.GetHeroTarget() ?? guide.GetUITarget(), null);
        if (!first) Note("三消引导 未能找到target");

        if (config.pHandleHighLightInfo is { pEnable: true } light)
        {
            if (light.pSortingOrder >= 0) ScreenHighlightHelper.Instance.SetSortingOrder(Battle.pBasicSortingOrder + light.pSortingOrder);
            ScreenHighlightHelper.Instance.TurnOn(Owner, first, second, light.pBlackAlpha, light.pAlphaTime, light.pScaleTime);
        }
        if (config.pHandleCutoffInfo is { pEnable: true } cutoff && first)
        {
            if (cutoff.pSortingOrder >= 0) ScreenCutoffHelper.Instance.SetSortingOrder(Battle.pBasicSortingOrder + cutoff.pSortingOrder);
            ScreenCutoffHelper.Instance.TurnOn(Owner, first, second);
        }
        if (config.pHandleArrowInfo is { pEnable: true } arrow && first)
            Battle.pUIMiscCtrl.SetHintArrow(true, arrow.pHandMode, first.Position + new Vector3(arrow.pOffset, 0));
    }

    /// <summary>Puts hand and frame on a move, and gives its one or two cells.</summary>
    (Node, Node) ShowMove(CellPos cell, E_DragDirection direction)
    {
        Battle.SetHintDir(direction);
        Battle.pUIMiscCtrl.SetHintDrag(cell, direction);
        var (first, second) = (Battle.GetGrid(cell)?.Node, MTHelper.IsSwap(direction) ? Battle.GetGrid(MTHelper.Step(cell, direction))?.Node : null);
        if (!first) return default;
        var frame = ZOEffectContext.Get().SetDataByResID(second ? GRID_TWO_CELL_RES_ID : GRID_ONE_CELL_RES_ID,
            initPos: (first.Position + (second ?? first).Position) / 2,
            initEulerAngle: new(0, 0, direction is E_DragDirection.Up or E_DragDirection.Down ? 90 : 0));
        frame.SetSortingOrder(Battle.pBasicSortingOrder + MTConfig.Instance.pBasicConfig.pSortingOrderInfo.pUIHintFrameEffect);
        _highlightEffectUUID = ZOEffectMgr.Instance.CreateEffect(frame);
        return (first, second);
    }

    void Hide()
    {
        if (!isShown) return;
        ZOEffectMgr.Instance.RemoveEffect(_highlightEffectUUID);
        ScreenHighlightHelper.Instance.TurnOff(Owner, FadeTime, FadeTime);
        ScreenCutoffHelper.Instance.TurnOff(Owner);
        Battle.pUIMiscCtrl.SetHintText(false, default, "");
        Battle.pUIMiscCtrl.SetHintArrow(false, GuideHandJob.E_HandMode.Hide, default);
        GuideManager.Instance.headPop.Hide(Owner);
        if (_inStoryDialogVo != null) GuideManager.Instance.StopStory(force: true);
        (isShown, _highlightEffectUUID, _inStoryDialogVo) = (false, 0, null);
    }
}

/// <summary>The unseen ground of a lesson's text: it takes every touch but those on the lesson's targets.</summary>
public sealed class MTGuideUIBgReturnCtrl : Graphic
{
    public override bool Hit(Vector2 local) => !ScreenCutoffHelper.Instance.LetsThrough(Node.ToWorld(local));
    public override void Draw(Brush brush) { }
}
