namespace Yunfan.Game;

// Turns the server's records into actions, and sends an operation again when its reply does not come.
public partial class MTSystem
{
    readonly Queue<sm_fight_opr> _serverFightOprQueue = [];

    /// <summary>A record's happen time is its name: one that comes twice is played once.</summary>
    readonly HashSet<int> _alreadyParseHappenTimeSet = [];
    readonly Dictionary<int, List<fight_skill_damage_record>> _wtfLastDmgListDic = [];

    cm_fight_opr _awaitedOperation;

    /// <summary>The move that the server suggests next.</summary>
    public CellPos pServerHintPos { get; private set; }
    public E_DragDirection pServerHintDir { get; private set; } = E_DragDirection.None;

    /// <summary>A switch of the testers' panel.</summary>
    public bool pTestDontResendMoveProtoc { get; set; }

    /// <summary>For testers: the records of a unit's last skill, kept in diagnosis mode.</summary>
    public List<fight_skill_damage_record> GetWTFLastDmgList(int casterSMID) => _wtfLastDmgListDic.GetValueOrDefault(casterSMID);

    void ResetRecords(int nextRoundID)
    {
        _serverFightOprQueue.Clear();
        _replayFightOprList.Clear();
        _alreadyParseHappenTimeSet.Clear();
        pServerHintDir = E_DragDirection.None;
        (_willParseTotalRoundID, _firstSendExit) = (nextRoundID, null);
        EndWait();
    }

    void TakeRecords(sm_fight_opr batch)
    {
        if (batch.ErrorRecord == null && batch.FightResult != null)
        {
            pMTParam.GameWillEnd();
            if (FightTypes.IsRanked(Mgr.pFightType)) OnPvpWaitingRankInfoTimeUp(Ladder.pResultServerInfo.pFirstWaitingTime);
        }
        if (batch.TotalRoundId >= _waittingTotalRoundID) EndWait();
        _willParseTotalRoundID = Math.Max(_willParseTotalRoundID, batch.TotalRoundId + 1);
        _serverFightOprQueue.Enqueue(batch);
        TryParseFightOprQueue();
    }

    // ---- Reading ----

    /// <summary>Reads the waiting replies, unless the battle is still loading or a boss makes his entrance.</summary>
    public void TryParseFightOprQueue()
    {
        if (Mgr.pRunning && Now >= _tmpFightStartOprUnlockTIme)
        {
            while (_serverFightOprQueue.TryDequeue(out var batch)) Parse(batch);
            return;
        }
        bool mayFollow = MTMgr.IsCanQuickEntryGame() && MTFightTypeConfig.Of(GetFightType()).isReEnterWhenReceiveOprButNotInGame;
        if (mayFollow && _serverFightOprQueue.Count > 0) FollowRecordsIntoBattle();
    }

    /// <summary>Records come for a battle that is not on screen: the player is still in it.</summary>
    void FollowRecordsIntoBattle()
    {
        bool isPlayedOn = _serverFightOprQueue.Any(IsFightOprLegal);
        _serverFightOprQueue.Clear();
        if (!isPlayedOn) return;
        _alreadyParseHappenTimeSet.Clear();
        SendReEnter(GetFightType());
    }

    /// <summary>Whether a reply holds anything worth showing.</summary>
    public static bool IsFightOprLegal(sm_fight_opr batch)
    {
        if (batch is not { ErrorRecord: null }) return false;
        System.Collections.ICollection[] lists =
        [
            batch.FightRounds, batch.FightBodyRecord, batch.SkillDamage, batch.AddBuff, batch.RemoveBuff, batch.Dies, batch.EnegyRecord,
            batch.OneStoneEndRecord, batch.DestroyStonesRecord, batch.RefreshStones, batch.GravityMoveStones, batch.OwnerBuffEffects,
            batch.EnemyBuffEffects, batch.StoneAllRefreshs,
        ];
        return batch.FightResult != null || batch.BodyAttr != null || batch.StoneOprData != null || lists.Any(list => list.Count > 0);
    }

    void Parse(sm_fight_opr batch)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_Action))
            BattleLog.Info("解析smFightOpr【{0}】还剩【{1}】个在队列中, ActionList【{2}】",
                batch.TotalRoundId, _serverFightOprQueue.Count, Mgr.GetActionListDebugInfo());
        if (batch.ErrorRecord != null)
        {
            TakeRefusal(batch.ErrorRecord);
            return;
        }
        TakeHint(batch);
        bool isOwn = batch.OprCharId == UserDataModel.Instance.UID;
        var actions = MakeActions(batch, isOwn);
        if (actions.Count == 0) return;

        ReadAndPush(actions, isOwn, pServerActionFullDataVo);
        if (Mgr.pWTFMode) KeepLastSkills(actions);
        if (actions[^1] is not MTActionSyncInfoVo)
            Mgr.PushAction(new MTActionJustUpdateUI(actions[^1].pHappenTime + CLIENT_MOCK_HAPPENTIME_JUST_UPDATE_UI));
    }

    static void ReadAndPush(List<MTActionBasicVo> actions, bool isOwn, MTServerFullDataVo serverView)
    {
        SortActionList(actions);
        List<MTActionOutputInfoData> outputs = [];
        MTActionSkillDamageVo.SubSkillPreParse(actions, outputs);
        MTActionOutputInfoData.ParseListToAction(isOwn, outputs, actions);
        for (int i = 0; i < actions.Count; i++)
        {
            actions[i].Preprocess(actions, i, serverView);
            Mgr.PushAction(actions[i]);
        }
    }

    /// <summary>For testers: the monster shows its last attack again, or a made-up one. The server knows nothing of it.</summary>
    public void RepeatLastAttack(MTMonsterItem monster)
    {
        var records = GetWTFLastDmgList(monster.GetSMID()) ?? [MadeUpAttack(monster)];
        var serverView = new MTServerFullDataVo();
        serverView.CopyFrom(pServerActionFullDataVo);
        ReadAndPush([.. records.Select(record => new MTActionSkillDamageVo(false, record.Clone()))], false, serverView);
    }

    /// <summary>For testers: plays an action that the server has not sent.</summary>
    public void PushMadeUp(MTActionBasicVo action) => ReadAndPush([action], true, pServerActionFullDataVo);

    static fight_skill_damage_record MadeUpAttack(MTMonsterItem monster)
    {
        var hit = new damage_number { DamageType = DamageType.DamageNormal, ValueType = EDamageValueType.ValueHp, Damage = 122 };
        return MTServerMock.PhonySkillDamage(monster.GetSMID(), 0, monster.GetSkillID(), Mgr.pHeroMgr.GetTempTargetHero()?.GetSMID() ?? 0, hit);
    }

    /// <summary>Earliest first; actions of the same time keep their order.</summary>
    public static void SortActionList(List<MTActionBasicVo> actions)
    {
        MTActionBasicVo[] sorted = [.. actions.OrderBy(action => action.pHappenTime)];
        actions.Clear();
        actions.AddRange(sorted);
    }

    List<MTActionBasicVo> MakeActions(sm_fight_opr batch, bool isOwn)
    {
        List<MTActionBasicVo> actions = [];
        bool isOwner = Mgr.pSelfIsOwner;
        // A turn ends with a move, and only with one.
        foreach (var r in batch.FightRounds) Add(r.BaseRecord, () => new MTActionTurnVo(r, isRestated: batch.StoneOprData == null));
        foreach (var r in batch.FightBodyRecord) Add(r.BaseRecord, () => new MTActionRoundVo(r));
        foreach (var r in batch.SkillDamage) Add(r.BaseRecord, () => new MTActionSkillDamageVo(isOwn, r));
        foreach (var r in batch.AddBuff) Add(r.BaseRecord, () => new MTActionAddBuffVo(r));
        foreach (var r in batch.RemoveBuff) Add(r.BaseRecord, () => new MTActionRemoveBuffVo(r));
        foreach (var r in batch.Dies) Add(r.BaseRecord, () => new MTActionDieVo(r));
        foreach (var r in batch.EnegyRecord) Add(r.BaseRecord, () => new MTActionFullEnergyVo(r));
        if (IsNewResult(batch.FightResult)) actions.Add(new MTActionGameResultVo(batch.FightResult));
        Add(batch.BodyAttr?.BaseRecord, () => new MTActionSyncInfoVo(batch.BodyAttr));
        foreach (var r in batch.OneStoneEndRecord) Add(r.BaseRecord, () => new MTActionMatchOnceDoneVo(isOwn, r));
        Add(batch.StoneOprData?.BaseRecord, () => new MTActionDragStoneVo(isOwn, batch.StoneOprData));
        foreach (var r in batch.DestroyStonesRecord) Add(r.BaseRecord, () => new MTActionMatchDestroyStoneVo(isOwn, r));
        foreach (var r in batch.RefreshStones) Add(r.BaseRecord, () => new MTActionMatchNewStoneVo(isOwn, r));
        foreach (var r in batch.GravityMoveStones) Add(r.BaseRecord, () => new MTActionMatchGravityMoveVo(isOwn, r));
        foreach (var r in batch.OwnerBuffEffects) Add(r.BaseRecord, () => new MTActionPassiveSkillEffectVo(isOwner, r, null));
        foreach (var r in batch.EnemyBuffEffects) Add(r.BaseRecord, () => new MTActionPassiveSkillEffectVo(!isOwner, r, null));
        foreach (var r in batch.StoneAllRefreshs) Add(r.BaseRecord, () => new MTActionMatchRefreshStoneVo(isOwn, r));
        foreach (var r in batch.SummonFights) Add(r.BaseRecord, () => new MTActionSummonFighterVo(r));
        foreach (var r in batch.RefreshFights) Add(r.BaseRecord, () => new MTActionReplaceFighterVo(r));
        Add(batch.TalentRecord?.BaseRecord, () => new MTActionTalentRecordVo(batch.TalentRecord));
        foreach (var r in batch.AddBoardBuffs) Add(r.BaseRecord, () => new MTActionAddBuffVo(r));
        foreach (var r in batch.RemoveBoardBuffs) Add(r.BaseRecord, () => new MTActionRemoveBuffVo(r));
        return actions;

        void Add(fight_record record, Func<MTActionBasicVo> make)
        {
            if (record != null && _alreadyParseHappenTimeSet.Add(record.HappenTime)) actions.Add(make());
        }
    }

    /// <summary>A result is too important to drop for its missing time, and only the first one counts.</summary>
    bool IsNewResult(fight_result_record result)
    {
        if (result == null) return false;
        if (result.BaseRecord == null) BattleLog.Warn("数据异常, 战斗结果 opr 没有 happenTime!!!");
        else if (!_alreadyParseHappenTimeSet.Add(result.BaseRecord.HappenTime)) return false;
        return Mgr.GetWillResultType() == E_MTResultType.none;
    }

    void TakeHint(sm_fight_opr batch)
    {
        pServerHintDir = E_DragDirection.None;
        if (batch.NextUseStone is { } special) (pServerHintPos, pServerHintDir) = (special.ToCell(), E_DragDirection.SpecClick);
        else if (batch.NextMovePos is { Position: not null } move)
            (pServerHintPos, pServerHintDir) = (move.Position.ToCell(), MTHelper.ServerMoveDirToClientDragDir(move.MoveDir));
    }

    void KeepLastSkills(List<MTActionBasicVo> actions)
    {
        foreach (var skill in actions.OfType<MTActionSkillDamageVo>())
            if (!skill.pIsSubSkill) _wtfLastDmgListDic[skill.pID] = skill.GetChainRecords();
    }

    /// <summary>False for a gem without a place or a look.</summary>
    public static bool ServerStoneRefreshDataToClientStoneDataVo(stone_refresh data, out MTStoneDataVo stone)
    {
        stone = default;
        if (data is not { Position: { } position, Info: { } info }) return false;
        stone = new(position.ToCell(), new((int)info.StoneColor, info.EffectType, info.StoneEffectValue));
        return true;
    }

    // ---- Refusals ----

    void TakeRefusal(fight_error_record error)
    {
        // What is still awaited goes out again at the loop's next turn.
        _waittingBeginTime = float.MinValue;
        switch (error.ErrorCode)
        {
            case E_fight_opr_error.ResNoBattle or E_fight_opr_error.ResBattleEnd:
                EndWait();
                if (!pMTParam.pWillEnd) OnBattleLost();
                break;
            case E_fight_opr_error.ResErrorReq:
                if (error.TotalRoundId > 0) _willParseTotalRoundID = error.TotalRoundId + 1;
                TakeMoveBack();
                break;
            case E_fight_opr_error.ResErrorCantMove or E_fight_opr_error.ResErrorCantOpr:
                TakeMoveBack();
                RepairBoard(Mgr.pSelfIsOwner, error.OwnerAllStoneInfo.ToBoard());
                RepairBoard(!Mgr.pSelfIsOwner, error.EnemyAllStoneInfo.ToBoard());
                break;
            case E_fight_opr_error.ResErrorLessPower or E_fight_opr_error.ResErrorCantSkill:
                EndWait();
                EventManager.TriggerEvent(EventName.EVENT_MT_HIDE_DRAG_SKILL);
                Mgr.pControlContext.StateToNormal();
                break;
        }
    }

    /// <summary>A refused drag is undone, and the player may move again at once.</summary>
    void TakeMoveBack()
    {
        if (_awaitedOperation?.MovePos != null) EndWait();
        // While actions wait, the swap on screen may be one that the server has taken.
        if (!Mgr.pIsPlaying) Mgr.MTMatchCheckAndResetCellPos(true, null);
    }

    void RepairBoard(bool bSelfTurn, MTFullStoneDataVo server)
    {
        if (server.IsValid()) pServerActionFullDataVo.GetFullStoneDataVo(bSelfTurn).CopyFrom(server);
        // Records that are still to be played lead to the server's board by themselves, and would be played twice on it.
        if (!Mgr.pIsPlaying && !Mgr.MTMatchTryFixStoneData(bSelfTurn, server)) Mgr.MTMatchResetDataByServerData(bSelfTurn);
    }

    // ---- Waiting ----

    void EndWait()
    {
        if (pWaitingServer) Mgr.pUIMiscCtrl.CommonWaittingPlayWaittingOut();
        (_waittingTotalRoundID, _awaitedOperation) = (NoRound, null);
    }

    void OneSecLoop()
    {
        TryParseFightOprQueue();
        if (!Mgr.pRunning || !pWaitingServer) return;
        bool isStillShown = Mgr.MTMatchIsAlreadyDrag(true) || Mgr.pControlContext.GetState() == E_ControlState.dragSkilling;
        if (!isStillShown) EndWait();
        else if (Now - _waittingBeginTime > Basic.pTimeInfo.pServerReSendCD) SendAgain();
    }

    void SendAgain()
    {
        var overlays = Mgr.pUIMiscCtrl;
        if (overlays.CommonWaittingIsShowing()) overlays.CommonWaittingSetText("网络连接不稳定，重新请求中...");
        else overlays.CommonWaittingPlayWaittingIn();
        _waittingBeginTime = Now;
        if (pTestDontResendMoveProtoc) return;
        // The server may have corrected the numbering meanwhile.
        _awaitedOperation.TotalRoundId = _waittingTotalRoundID = GetSendTotalRoundID();
        SendOperation(_awaitedOperation);
    }
}
