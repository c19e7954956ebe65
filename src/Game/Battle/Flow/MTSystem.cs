using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>The only part of the client that talks to the server about a battle. This file holds its requests.</summary>
public partial class MTSystem : Proxy<MTSystem>
{
    const int NoRound = -1, FirstRound = 2;

    /// <summary>Seconds that the server has to answer an exit before the player may leave without its answer.</summary>
    const float ExitPatience = 2;

    /// <summary>One more than the number of the last reply.</summary>
    int _willParseTotalRoundID = 1;

    /// <summary>The operation whose reply is awaited, and when it was last sent.</summary>
    int _waittingTotalRoundID = NoRound;
    float _waittingBeginTime;

    /// <summary>When the player first gave this battle up; null while he has not.</summary>
    float? _firstSendExit;

    static MTMgr Mgr => MTMgr.Instance;
    static MTFightTypeConfig FightTypes => MTFightTypeConfig.Instance;
    static MTBasicConfigVo Basic => MTConfig.Instance.pBasicConfig;
    static float Now => TimeHelper.Instance.GetTime();

    public bool pWaitingServer => _waittingTotalRoundID > 0;

    public int GetSendTotalRoundID() => Math.Max(FirstRound, _willParseTotalRoundID);
    public E_Fight_Type GetFightType() => pMTParam.pFightType != 0 ? pMTParam.pFightType : Mgr.pFightType;

    public static E_Stone_Effect GetRandomClientSpecStoneType(RandomHelper random = null) =>
        (E_Stone_Effect)Draw(random, (int)E_Stone_Effect.TypeMax);
    public static int GetRandomElementID(RandomHelper random = null) => Draw(random, (int)E_ElementTypeID.End);
    static int Draw(RandomHelper random, int end) => random?.RangeInt(1, end) ?? SharedRandom.Range(1, end);

    // ---- Operations; those that return a number return the one under which they were sent ----

    /// <summary>Drags a gem, or with any other direction uses a special gem where it lies.</summary>
    /// <param name="bJustSend">Starts no wait for the reply.</param>
    public int SendMoveStone(CellPos pos, E_DragDirection dir, bool bJustSend)
    {
        var operation = NewOperation();
        if (MTHelper.IsSwap(dir))
        {
            operation.MovePos = new() { Position = pos.ToMessage(), MoveDir = MTHelper.ClientDragDirToServerMoveDir(dir) };
            if (!bJustSend) Await(operation);
        }
        else operation.UseStone = pos.ToMessage();

        if (Basic.pLogInfo.pBasicSendOpr)
            BattleLog.Info("-> ({0}) <color=#7EF7FF>发送宝石</color>【{1}】移动【{2}】", operation.TotalRoundId, pos, dir);
        return SendOperation(operation);
    }

    /// <summary>Casts a unit's skill. The server chooses the targets that the player has not.</summary>
    public int SendFightOpr(int smID, IReadOnlyList<int> targetSMIDList = null, CellPos? centerCellCoord = null)
    {
        var operation = NewOperation();
        operation.SkillUser = smID;
        operation.LockObjId.Add(targetSMIDList ?? []);
        if (centerCellCoord is { } cell) operation.LockStoneInfo = ByteString.CopyFrom(checked((byte)(cell.x << 4 | cell.y)));
        if (Mgr.pControlContext.GetState() == E_ControlState.dragSkilling) Await(operation);

        if (Basic.pLogInfo.pBasicSendOpr)
            BattleLog.Info("-> ({0}) <color=#FF7D93>发送技能释放</color> 释放者【{1}】. 目标【{2}】{3}", operation.TotalRoundId, smID,
                string.Concat(operation.LockObjId.Select(id => $"{id}, ")), centerCellCoord == null ? "" : $"宝石【{centerCellCoord}】");
        return SendOperation(operation);
    }

    /// <summary>For testers: an operation that does nothing.</summary>
    public int SendEmptyFightOpr()
    {
        if (!Mgr.pPhony) Send(GAME.G_CMFightOpr, new cm_fight_opr { TotalRoundId = GetSendTotalRoundID() }, onlyNow: true);
        return GetSendTotalRoundID();
    }

    /// <summary>The offers count from 1.</summary>
    public void SendChooseTalent(int talentIndex)
    {
        var operation = NewOperation();
        operation.TalentIndex = talentIndex;
        SendInBattle(GAME.G_CMFightOpr, operation);
    }

    cm_fight_opr NewOperation() => new() { TotalRoundId = GetSendTotalRoundID(), FightType = Mgr.pFightType };

    void Await(cm_fight_opr operation) => (_waittingTotalRoundID, _waittingBeginTime, _awaitedOperation) = (operation.TotalRoundId, Now, operation);

    static int SendOperation(cm_fight_opr operation)
    {
        SendInBattle(GAME.G_CMFightOpr, operation);
        EventManager.TriggerEvent(EventName.EVENT_MT_SEND_FIGHT_OPR);
        return operation.TotalRoundId;
    }

    /// <summary>A phony battle is answered inside the client.</summary>
    static void SendInBattle(GAME command, IMessage request)
    {
        if (Mgr.pPhony) MTServerMock.Instance.Answer(command, request);
        else Send(command, request, onlyNow: true);
    }

    // ---- Other requests ----

    public void SendFightStart(int fightTeamID = TEMP_FIGHT_TEAM_ID, bool onlyNow = false) =>
        Send(GAME.G_CMFightStart, new cm_fight_start { FightTeamId = fightTeamID }, onlyNow);

    public void SendSetAuto(bool bAuto) => SendInBattle(GAME.G_CMFightSetAuto, new cm_fight_set_auto { IsAuto = bAuto, FightType = Mgr.pFightType });
    public void SendReadyOK() => SendInBattle(GAME.G_CMFightReadyOk, new cm_fight_ready_ok { FightType = Mgr.pFightType });
    public void SendSkipBattle() => SendInBattle(GAME.G_CMFightQuickFinish, new cm_fight_quick_finish { FightType = Mgr.pFightType });
    public void SendRequestRecordList() => Send(GAME.G_CMFightRecordList, new cm_fight_record_datas());

    public void SendUnlockTime() =>
        SendInBattle(GAME.G_CMFightUnlockTime, new cm_fight_unlock_time { LockIndex = _willParseTotalRoundID - 1, FightType = Mgr.pFightType });

    /// <summary>Gives the battle up. True when the server was told so a while ago already: the caller may then leave by himself.</summary>
    public bool SendMTExit()
    {
        _firstSendExit ??= Now;
        if (Basic.pLogInfo.pBasicBasic) BattleLog.Info("主动退出三消战斗");
        SendInBattle(GAME.G_CMFightExit, new cm_fight_exit { FightType = Mgr.pFightType });
        return Now - _firstSendExit > ExitPatience;
    }

    /// <summary>The server begins no other battle while it waits for a move in this one.</summary>
    public void GiveUpIfUndecided()
    {
        bool isOpen = pMTParamState == E_MTParamState.run && !pMTParam.pWillEnd && !Mgr.pReplayMode;
        if (isOpen && NetManager.Instance.Socket is { IsOpen: true }) SendMTExit();
    }

    public void SendReEnter(E_Fight_Type fightType)
    {
        bool isOver = Mgr.pRunning && Mgr.pAlreadyPlayResult;
        if (!isOver) Send(GAME.G_CMFightReEnter, new cm_fight_reEnter { FightType = fightType }, onlyNow: true);
    }
}
