namespace Yunfan.Game;

// Plays the actions one at a time, earliest first, and says when the player may act.
public partial class MTMgr
{
    const string AutoReason = "自动消除中";
    const float TipGap = .5f;

    readonly Queue<MTActionBasicVo> _willAddActionQueue = [];

    /// <summary>Latest first: the next action to play is the last one.</summary>
    readonly List<MTActionBasicVo> _willPlayActionList = [];

    bool _bWillClearActionList, _hasPauseMTActionStory, _isEmptyAction = true;
    float _lastNotFreeReasonTips;

    /// <summary>Seconds that the player has been idle; -1 while it is not his move.</summary>
    float _hintLocalTime = -1;

    public MTActionBasicVo pCurrentPlayAction { get; private set; }
    public float pCurActionRunningTime { get; private set; }
    public float pLastActionTime { get; private set; }

    /// <summary>Something plays, or waits to be played.</summary>
    public bool pIsPlaying => HasAction || _willAddActionQueue.Count > 0;

    /// <summary>The player's turns, with those whose last blows are still to be shown: the result page may open before.</summary>
    public int TurnsTaken => _willPlayActionList.Concat(_willAddActionQueue).OfType<MTActionTurnVo>()
        .Where(static turn => turn.pEntityType == E_EntityType.hero).Select(static turn => turn.pTurn).Append(pHeroTurn).Max();

    bool HasAction => pCurrentPlayAction != null || _willPlayActionList.Count > 0;
    static bool IsActionVerbose => BattleLog.IsOn(E_SystemID.MatchThree_Action);

    public void PushAction(MTActionBasicVo action)
    {
        if (action != null) _willAddActionQueue.Enqueue(action);
    }

    /// <summary>Drops the waiting actions at the next tick. The one that plays, and those pushed since the last tick, stay.</summary>
    public void ClearActionList()
    {
        _bWillClearActionList = true;
        if (IsActionVerbose) BattleLog.Info("<color=#F47920>ActionVerbose</color> 清空 actionList");
    }

    public void SetPauseMTActionByStory(bool pause) => _hasPauseMTActionStory = pause;

    public bool IsCanPlayNewAction() => !_matchMgr.pIsDraging && !_matchPvpMgr.pIsDraging && !_hasPauseMTActionStory;

    public string GetActionListDebugInfo() =>
        (pCurrentPlayAction == null ? "" : $"当前运行【{pCurrentPlayAction.GetTitle()}】")
        + $"待运行【{_willPlayActionList.Count}】个，待加入【{_willAddActionQueue.Count}】个";

    // ---- Playing ----

    void TickActions()
    {
        if (_bWillClearActionList) DropWaitingActions();
        if (!pRunning) return;

        pCurActionRunningTime += Clock.Delta;
        while (_willAddActionQueue.TryDequeue(out var pushed)) InsertByTime(pushed);
        if (!HasAction && pReplayMode) MTSystem.Instance.TryReplayOneStep();
        if (!HasAction && !_isEmptyAction) BecomeFree();
        else if (HasAction && _isEmptyAction) BecomeBusy();

        while (HasAction)
        {
            if (pCurrentPlayAction == null)
            {
                if (!IsCanPlayNewAction()) return;
                StartNextAction();
            }
            if (!TryEndCurrentAction()) return;
        }
    }

    /// <summary>Actions of the same time play in the order in which they were pushed.</summary>
    void InsertByTime(MTActionBasicVo action)
    {
        int index = 0;
        while (index < _willPlayActionList.Count && _willPlayActionList[index].pHappenTime > action.pHappenTime) index++;
        _willPlayActionList.Insert(index, action);
    }

    void StartNextAction()
    {
        var action = pCurrentPlayAction = _willPlayActionList[^1];
        if (IsActionVerbose)
            BattleLog.Info("<color=#F47920>ActionVerbose</color>, [{0}] 运行新 Action: <color=#F47920>{1}</color>: ActionList【{2}】",
                action.pHappenTime, action.GetTitle(), GetActionListDebugInfo());
        _willPlayActionList.RemoveAt(_willPlayActionList.Count - 1);
        (pLastActionTime, pCurActionRunningTime) = (action.pCreateTime, 0);
        action.Play();
        if (_willPlayActionList is [.., var next] && action.IsSameAction(next)) action.SetNextSame(true);
        if (pDebugInfoCellInfo) pUIMiscCtrl.SetDebugGridInfoEnable(true);
    }

    bool TryEndCurrentAction()
    {
        if (pCurrentPlayAction is not { } action) return false;
        if (!action.IsEnd())
        {
            if (pCurActionRunningTime < action.GetMaxActionRunningTime()) return false;
            BattleLog.Warn("Action <{0}>{1} 超时，强制结束", action.pHappenTime, action.GetTitle());
        }
        action.OnEnd();
        action.Release();
        (pCurrentPlayAction, pCurActionRunningTime) = (null, 0);
        if (_willPlayActionList.Count == 0) MTSystem.Instance.TryParseFightOprQueue();
        return true;
    }

    void BecomeBusy()
    {
        _isEmptyAction = false;
        EventManager.TriggerEvent(EventName.EVENT_MT_BUSY);
        pUIMiscCtrl.SetNewTurnInfo(false);
        pTimeMgr.OnActionBegin();
    }

    void BecomeFree()
    {
        _isEmptyAction = true;
        pTimeMgr.OnActionAllEnd();
        if (MTFightTypeConfig.Of(pFightType).isSendUnlockProtocolWhenFree) MTSystem.Instance.SendUnlockTime();
        if (MTFightTypeConfig.Of(pFightType).isResetTimeScaleWhenFree) GlobalManager.SetTimeScale(MTConfig.Instance.GetAccTimeScale());
        EventManager.TriggerEvent(EventName.EVENT_MT_FREE);
        if (!IsEnemyTurn && !pUIMiscCtrl.IsMultiKillInfoRunning() && !pReplayMode) pUIMiscCtrl.SetNewTurnInfo(true);
        if (!IsDecided)
        {
            MTMatchCheckAndResetCellItemList(true);
            MTMatchCheckAndResetCellItemList(false);
        }
        if (pIsAuto) EventManager.TriggerEvent(EventName.EVENT_MT_AUTO_MOVE);
    }

    void DropWaitingActions()
    {
        _bWillClearActionList = false;
        foreach (var action in _willPlayActionList) action.Release();
        _willPlayActionList.Clear();
    }

    void DropAllActions()
    {
        while (_willAddActionQueue.TryDequeue(out var pushed)) pushed.Release();
        DropWaitingActions();
        pCurrentPlayAction?.Release();
        (pCurrentPlayAction, _isEmptyAction) = (null, true);
    }

    // ---- The player's turn ----

    bool IsEnemyTurn => MTFightTypeConfig.Of(pFightType).isHasEnemyTurn && pPvpFightTurn != E_PvpFightTurn.self;

    /// <summary>Whether the player may move now.</summary>
    /// <param name="bTipsReason">Tells him why not.</param>
    /// <param name="isExcludeClientAuto">Auto battle asks, and is no hindrance to itself.</param>
    public bool IsFree(bool bTipsReason = false, bool isExcludeClientAuto = false) => Allow(ReasonNotFree(isExcludeClientAuto), bTipsReason);

    /// <summary>Null when the battle is free; empty when the reason is plain to see.</summary>
    string ReasonNotFree(bool isExcludeClientAuto)
    {
        // The frame after the last action still resets the board, which would undo a drag.
        if (pIsPlaying || !_isEmptyAction || _matchMgr.pReOrder || _matchMgr.pIsDraging || _matchPvpMgr.pIsDraging) return "";
        if (IsPlayedForHim(isExcludeClientAuto)) return AutoReason;
        if (IsEnemyTurn) return "敌方回合";
        return MTSystem.Instance.pWaitingServer ? "等待服务器" : null;
    }

    bool IsPlayedForHim(bool isExcludeClientAuto) => pServerAutoMove || (pIsAuto && !isExcludeClientAuto);

    bool Allow(string refusal, bool bTipsReason)
    {
        if (refusal == null) return true;
        if (!bTipsReason || refusal == "" || Now - _lastNotFreeReasonTips <= TipGap) return false;
        _lastNotFreeReasonTips = Now;
        TipsUIManager.Instance.Show(refusal);
        return false;
    }

    void TickHint(float deltaTime)
    {
        if (!IsFree() || pControlContext.GetState() == E_ControlState.dragSkilling)
        {
            if (_hintLocalTime >= 0) HideHint();
            return;
        }
        if (_hintLocalTime < 0) _hintLocalTime = 0;
        if (_hintLocalTime < Basic.pTimeInfo.pMiscHintTime) _hintLocalTime += deltaTime;
        else if (_matchMgr.pHintDir == E_DragDirection.None) ShowHint();
    }

    void ShowHint()
    {
        if (!_matchMgr.CheckNextMoveWithGridData()) _hintLocalTime = 0;
        else if (!pReplayMode && !IsDecided)
            pUIMiscCtrl.SetHintDrag(_matchMgr.pHintPos, _matchMgr.pHintDir);
    }

    void HideHint()
    {
        _hintLocalTime = -1;
        _matchMgr.SetHintDir(E_DragDirection.None);
        pUIMiscCtrl.SetHintDrag(default, E_DragDirection.None);
    }
}
