using System.Numerics;
using static Yunfan.Game.MTFightTypeConfig;

namespace Yunfan.Game;

/// <summary>The battle page: the scenery, the top bar, and the places where <see cref="MTMgr"/> puts boards and units.</summary>
public partial class MatchThreeUI : UIPageRelateView<MatchThreeUIView>
{
    /// <summary>A zoom on a place of the page. Its curves give the page's scale and the game's speed over its time.</summary>
    public readonly record struct MatchThreeUIPosScaleInfo(Vector3 pDstPos, int pPosScaleCurveID, int pTimeScaleCurveID, float pTotalTime);

    const int DefaultBackground = 1;

    readonly MTBuffTinyListHelper _buffListHelper = new();
    readonly Dictionary<string, Node> _uiTargetSavedCache = [];
    Node _objBGCtrl;
    Curve _timeScaleCurve, _posScaleCurve;
    float _scaleLocalTime, _scaleTotalTime;
    int _shownCountDown = -1;

    /// <summary>The page's sorting order, from which those of the whole battle count.</summary>
    public static int pBasicDepth { get; private set; }

    /// <summary>Null while the page is closed.</summary>
    public static MatchThreeUICtrl pUICtrl { get; private set; }

    static MTMgr Battle => MTMgr.Instance;
    static MTBasicConfigVo Basic => MTConfig.Instance.pBasicConfig;
    static TableMTFightType FightType => Of(Battle.pFightType);
    static E_UITopScoreMode TopMode => (E_UITopScoreMode)FightType.uiTopScoreMode;

    public override void OnShow(object[] args)
    {
        (pBasicDepth, pUICtrl) = (depth, view.uiCtrl);
        pUICtrl.SetMTUI(this);
        SortLayers();
        BindButtons();
        ListenToBattle();
        OnResetUI();
        OnBoardBuffListUpdate();
        BattleSounds.Play(Basic.pSoundInfo.pBasicShowTime);
    }

    void SortLayers()
    {
        var orders = Basic.pSortingOrderInfo;
        view.canvasTopPanel.SortAt(depth + orders.pUITopPanel);
        view.btnReturn.Node.SortAt(depth + orders.pUIBtnReturn);
        view.btnBoardBuffList.Node.SortAt(depth + orders.pUIHPChange - 1);      // damage flies over it
        view.canvasPvpGroundArea.SortAt(depth + orders.pBasicPlateEnemy);
        view.canvasHeroUpInfoArea.SortAt(depth + orders.pHeroCardPanelBasic);
        view.canvasPanelCell.SortAt(depth + orders.pElementCell);
        view.stoneSkillAreaCtrl.Node.SortAt(depth + orders.pBasicSkillEffect);
        view.dragSkillCtrl.SetSortingOrder(depth + orders.pBasicSkillEffect + 1);
    }

    void ListenToBattle()
    {
        Listen(EventName.EVENT_MT_NEW_TURN, OnNewTurn);
        Listen(EventName.EVENT_MT_NEW_ROUND, OnNewRound);
        Listen(EventName.EVENT_MT_RESET_UI, OnResetUI);
        Listen(EventName.EVENT_MT_PLAY_BG_ANIM, OnPlayBG);
        Listen(EventName.EVENT_MT_DISCONNECT, OnMTDisconnect);
        Listen(EventName.EVENT_MT_BOARD_BUFF_LIST_UPDATE, OnBoardBuffListUpdate);
        Listen(EventName.EVENT_MT_HIDE_DRAG_SKILL, DragSkillHideSkill);
        Listen(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS_HP, OnUpdateCampBossHP);
        Listen(EventName.EVENT_MT_UI_SET_DST_POS, OnSetDstPos);
        Listen(EventName.EVENT_MT_UI_STOP_DST_POS, OnStopDstPos);
        Listen(EventName.EVENT_MT_AUTO_MOVE, OnAutoMove);
        Listen(EventName.EVENT_MT_SERVER_AUTO_MOVE_UPDATE, OnServerAutoMoveUpdate);
        Listen(EventName.EVENT_MT_AUTO_BATTLE_PAUSE, OnAutoBattlePause);
        Listen(EventName.EVENT_MT_AUTO_BATTLE_PAUSE_REVERT, OnAutoBattlePauseRevert);
    }

    public override void OnFrame()
    {
        TickAuto();
        if (view.objPvpTurnInfo.Active && !Battle.pAlreadyPlayResult) UpdatePvpCountDown();
        Battle.pMTUIKillTime = IsZooming;
        if (IsZooming) StepZoom();
        else ShowWaitingResult();
        _buffListHelper.OnTick();
    }

    public override void OnClose()
    {
        view.uiCtrl.SetMTUI(null);
        pUICtrl = null;
        Battle.pMTUIKillTime = false;
        _buffListHelper.Clear();
        ForgetWhatWaits();
        GlobalManager.SetTimeScale(1);
        ZOLogger.Log(E_ZOLogType.wordConfig, "速度恢复为 1");
    }

    /// <summary>Nothing of a battle that was left early may show in the next one.</summary>
    static void ForgetWhatWaits()
    {
        MatchThreeResultUI.ForgetWaitingResult();
        MatchThreeBossShowTimeUI.ClearQueue();
        HPChangeMgr.Instance.Clear();
    }

    static void ShowWaitingResult()
    {
        if (MatchThreeResultUI.pWillShowParam is not { } result || GuideManager.Instance.IsPanelStroyShow()) return;
        MatchThreeResultUI.ForgetWaitingResult();
        MatchThreeResultUI.TryOpenMTRetUI(result);
        MTGuideMgr.Instance.StopGuide();
    }

    /// <summary>At the start, when a battle is entered again after a lost connection, and when another one follows on this page.</summary>
    void OnResetUI()
    {
        ForgetWhatWaits();
        InitBG();
        view.objPvpTurnInfo.Active = TopMode == E_UITopScoreMode.pvpRemainTime;
        view.objMainTurnInfo.Active = !view.objPvpTurnInfo.Active;
        view.canvasPvpGroundArea.Active = FightType.isHasEnemyStonePlate;
        view.btnElementEdgePanel.Node.Active = FightType.isShowElementEdgeTipsPanel && !Battle.IsAutoHideUI(E_MTUI_ItemType.elementEdge);
        OnNewRound();
        OnNewTurn();
        view.bag.Active = false;
        if (!MTSystem.Instance.pMTParam.pResumed) RemoveGifts();
        OnStopDstPos();
        Battle.pUIMiscCtrl.CommonWaittingTurnOff();
        DragSkillHideSkill();
        ResetControls();
    }

    void OnBoardBuffListUpdate()
    {
        var column = view.btnBoardBuffList;
        _buffListHelper.SetData(true, 0, false, column.Node, true);
        column.Enabled = view.boardBuffGround.Active = _buffListHelper.pCount > 0;
        column.Box.Height = _buffListHelper.ColumnHeight;
    }

    // ---- Scenery ----

    void InitBG()
    {
        if (_objBGCtrl) _objBGCtrl.Destroy();
        var dungeon = Battle.pDungeonConfig?.GetTableData();
        _objBGCtrl = dungeon is { bgResID: > 0 } ? AssetSystem.Instance.LoadAndInstanceAsset<Node>(dungeon.bgResID) : null;
        view.imgBg.Node.Active = !_objBGCtrl;
        if (_objBGCtrl)
        {
            _objBGCtrl.SetParent(view.tsfBgParent);
            _objBGCtrl.Box?.Stretch();
            return;
        }
        view.imgBg.Sprite = (dungeon is { bgPngName: > 0 } ? SpriteManager.GetMTBG(dungeon.bgPngName) : null)
            ?? SpriteManager.GetMTBG(DefaultBackground);
    }

    void OnPlayBG()
    {
        var scenery = _objBGCtrl ? _objBGCtrl : view.imgBg.Node;
        if (scenery.GetInChildren<Animator>() is { } animator) animator.Play("MatchThreeBG");
    }

    // ---- Top bar ----

    static int TurnsLeft => Math.Max(Battle.pFixRound - Battle.pRoundTurn, 0);
    static string TurnsAndWave => $"剩余<color=red>{TurnsLeft}</color>回合\n第{Battle.pRound + 1}/{Battle.pMaxRound}波";

    void OnNewRound()
    {
        if (Battle.pFixRound > 0 && TopMode != E_UITopScoreMode.turnNumber) view.textRoundTitle.Text = TurnsAndWave;
        else if (TopMode == E_UITopScoreMode.mainRound) view.textRoundTitle.Text = $"波次 {Battle.pRound + 1}/{Battle.pMaxRound}";
        view.teamTabList.Node.Active = FightType.isEnableMultiTeamBattle && PersonModel.Instance.IsTeamUnlock(1);
        if (view.teamTabList.Node.Active) view.teamTabList.SetCurTeam(Battle.pHeroRound);
    }

    void OnNewTurn()
    {
        view.textRoundTitle.Text = TopMode switch
        {
            E_UITopScoreMode.mainTurn => Battle.pFixRound > 1 ? TurnsAndWave : $"{TurnsLeft}\n剩余回合",
            E_UITopScoreMode.turnNumber => $"回合 {Battle.pHeroTurn + 1}",
            _ => Battle.pFixRound > 0 ? TurnsAndWave : view.textRoundTitle.Text,
        };
        view.objScoreLv.Active = FightType.uiTopScoreLv && Battle.pScoreLvNeedTurnDic.Count > 0;
        if (view.objScoreLv.Active) ShowScoreLv(Battle.pScoreLvNeedTurnDic);
    }

    /// <summary>The grade of a win in this turn, and in how many turns it falls to the next one. The last grade stands alone.</summary>
    void ShowScoreLv(Dictionary<int, int> turnLimits)
    {
        int last = turnLimits.Keys.Max();
        int best = turnLimits.Keys.Where(grade => turnLimits[grade] > Battle.pHeroTurn).DefaultIfEmpty(last).Min();
        view.scoreLeft.Sprite = GradeSign(best);
        view.objScoreFall.Active = best < last;
        if (best == last) return;
        view.scoreRight.Sprite = GradeSign(best + 1);
        view.scoreTuen.Text = $"{turnLimits[best] - Battle.pHeroTurn}";
    }

    /// <summary>Grades count from 1, the best.</summary>
    static Sprite GradeSign(int grade) =>
        SpriteManager.GetPersonalBossUI("Font_Grade" + PersonalBossModel.pScoreLvTextArr.ElementAtOrDefault(grade - 1));

    void UpdatePvpCountDown()
    {
        var texts = MTConfig.Instance.pBasicConfig.pPvpInfo;
        (view.textTurnSide.Text, var color) = Battle.pPvpFightTurn switch
        {
            E_PvpFightTurn.self => (texts.pMyTurnTip, Color.White),
            E_PvpFightTurn.enemy => (texts.pEnemyTurnTip, UIColors.LossLight),
            _ => (texts.pDefaultTurnTip, view.textCountDown.Color),
        };
        view.textTurnSide.Color = view.textCountDown.Color = color;
        float turnTime = PvpRankConfig.Instance.pBasicConfig.pPvpInfo.pTurnTime;
        int seconds = (int)MathF.Ceiling(Math.Clamp(Battle.pTimeMgr.GetRemainTime(), 0, turnTime));
        if (seconds != _shownCountDown) view.textCountDown.Text = $"{_shownCountDown = seconds}";
    }

    // ---- The slow motion of the last strike ----

    bool IsZooming => _scaleTotalTime > 0 && _timeScaleCurve != null && _posScaleCurve != null;

    void OnSetDstPos(MatchThreeUIPosScaleInfo zoom)
    {
        _posScaleCurve = AnimationCurveConfig.Instance.GetAnimationCurve(zoom.pPosScaleCurveID);
        _timeScaleCurve = AnimationCurveConfig.Instance.GetAnimationCurve(zoom.pTimeScaleCurveID);
        (_scaleLocalTime, _scaleTotalTime) = (0, zoom.pTotalTime);
        // The result may arrive before this page's next frame.
        Battle.pMTUIKillTime = IsZooming;
        var stage = view.uiCtrl.Box;
        stage.Pivot = (stage.Node.ToLocal(zoom.pDstPos.AsVector2()) - stage.Min) / stage.Size;
        MTGuideMgr.Instance.StopGuide();
    }

    void StepZoom()
    {
        float progress = Math.Min(_scaleLocalTime / _scaleTotalTime, 1);
        GlobalManager.SetTimeScale(_timeScaleCurve.At(progress));
        SetStageScale(_posScaleCurve.At(progress));
        _scaleLocalTime += Clock.Delta;
        if (progress == 1) _scaleTotalTime = 0;
    }

    void OnStopDstPos()
    {
        _scaleTotalTime = 0;
        SetStageScale(1);
    }

    void SetStageScale(float scale)
    {
        view.uiCtrl.Node.LocalScale = new(scale);
        Battle.pBattleMgr.SetUIScaleEffectScale(new(scale));
    }

    // ---- Guides ----

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        EventManager.TriggerEvent(EventName.EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE, true);
    }

    public override int GetInsideLogicalPosition() => Battle.pSpecialGuidePos;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.MatchThreeReturn ? new(view.btnReturn.Node) : base.GetGuideTargetByGuideName(guideEnum);

    /// <summary>Null when the page has no node of this name now.</summary>
    public Node GetUITargetByName(string name)
    {
        if (!_uiTargetSavedCache.TryGetValue(name, out var target) || !target) _uiTargetSavedCache[name] = target = sceneNode.FindDeep(name);
        return target;
    }
}
