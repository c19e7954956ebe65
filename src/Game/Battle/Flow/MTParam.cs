namespace Yunfan.Game;

/// <summary>
/// What the server said of the battle to enter. The battle proxy keeps one and fills it anew for a start, a re-entry or a replay.
/// A fill that fails leaves the state as it was, but not the other values.
/// </summary>
public sealed class MTParam
{
    public E_MTParamState pState { get; private set; }

    /// <summary>The server has sent the result.</summary>
    public bool pWillEnd { get; private set; }
    public bool pReplayMode { get; private set; }
    public bool pPhony { get; private set; }

    /// <summary>A re-entry into the battle that is on screen.</summary>
    public bool pResumed { get; private set; }
    public E_Fight_Type pFightType { get; private set; }
    public BattleState pBattleState { get; private set; }
    public MTDungeonConfigVo pDungeonConfig { get; private set; }
    public bool pDungeonIDError { get; private set; }

    /// <summary>Brings the first wave and the heroes.</summary>
    public MTActionRoundVo pActionRoundVo { get; private set; }
    public int pTeamID { get; private set; }
    public int pFixRound { get; private set; }
    public int pMaxRound { get; private set; }
    public int pTeamCount { get; private set; }

    /// <summary>Whose turn it is, and for how many more seconds.</summary>
    public long pAtkCharID { get; private set; }
    public long pAtkRemainSec { get; private set; }
    public long pServerVal { get; private set; }
    public bool pServerAutoMove { get; private set; }
    public bool pSelfIsOwner { get; private set; }

    /// <summary>The player's board and the enemy's.</summary>
    public MTFullStoneDataVo pOwnerFullStoneData { get; } = new();
    public MTFullStoneDataVo pEnemyFullStoneData { get; } = new();

    /// <summary>For how many seconds the loading page shows.</summary>
    public float pLoadingTime { get; private set; }
    public PvpRankMatchFightVo pSelfMatchVo { get; } = new();
    public PvpRankMatchFightVo pAnotherMatchVo { get; } = new();

    static long UID => UserDataModel.Instance.UID;

    public int GetBattleID() => pDungeonConfig?.pDungeonID ?? 0;
    public void SetLoadingData(float seconds) => pLoadingTime = seconds;
    public void SetAtkRemainSec(long seconds) => pAtkRemainSec = seconds;

    // ---- State ----

    public void ChangeStateFullDataSuccess()
    {
        pWillEnd = false;
        if (pState == E_MTParamState.none) pState = E_MTParamState.ready;
    }

    public void ChangeStateEnterGameSuccess() => pState = E_MTParamState.run;
    public void ChangeStateExitGame() => (pState, pWillEnd) = (E_MTParamState.none, false);
    public void GameWillEnd() => pWillEnd = true;

    // ---- Filling ----

    public bool FullData(sm_fight_start data)
    {
        var fighters = data.StartFight ?? new();
        Begin(data.FightType, data.BattleId, data.Value, BattleState.Prepare);
        pActionRoundVo = new(fighters);
        (pPhony, pTeamID, pServerAutoMove, pFixRound) = (data.PhonyMode > 0, data.FightTeamId, false, fighters.FixRound);
        (pAtkCharID, pAtkRemainSec, pSelfIsOwner) = (fighters.OwnerCharId, 0, fighters.OwnerCharId == UID);
        var (owners, enemies) = (fighters.OwnerBatchCount, fighters.EnmeyBatchCount);
        (pTeamCount, pMaxRound) = pSelfIsOwner ? (owners, enemies) : (enemies, owners);
        var (own, other) = data.Boards();
        pOwnerFullStoneData.FullData(own);
        pEnemyFullStoneData.FullData(other);
        return Finish(IsDungeonConfigValid() && IsOwnerFullStoneDataValid());
    }

    public bool FullData(sm_fight_reEnter data)
    {
        bool isKnown = !pReplayMode && (pFightType, GetBattleID()) == (data.FightType, data.BattleId);
        Begin(data.FightType, data.BattleId, data.Value, data.FightState);
        pResumed = isKnown && pState == E_MTParamState.run;
        pSelfIsOwner = data.OwnerCharId == UID;
        var (own, other) = pSelfIsOwner ? (data.Owners, data.Enemys) : (data.Enemys, data.Owners);
        pActionRoundVo = new(data);
        (pPhony, pTeamID, pServerAutoMove) = (false, 0, own.IsAutoFight);
        (pMaxRound, pTeamCount, pFixRound) = (other.MaxBatchCount, own.MaxBatchCount, isKnown ? pFixRound : 0);
        (pAtkCharID, pAtkRemainSec) = (data.NextOprUser, data.NextEndTime);
        pOwnerFullStoneData.FullData(own.StoneResult);
        pEnemyFullStoneData.FullData(other.StoneResult);

        bool hasPlayers = TakePlayers(data.MatchInfo);
        bool hasBoards = IsDungeonConfigValid() && IsOwnerFullStoneDataValid() && IsEnemyFullStoneDataValid();
        return Finish(hasPlayers && hasBoards);
    }

    public bool FullData(save_battle_fight_data data)
    {
        if (data?.StartCmd == null || data.FightOprs.Count == 0 || !FullData(data.StartCmd)) return false;
        pReplayMode = true;
        return true;
    }

    void Begin(E_Fight_Type fightType, int battleID, long serverValue, BattleState state)
    {
        (pFightType, pServerVal, pBattleState) = (fightType, serverValue, state);
        (pReplayMode, pResumed, pLoadingTime) = (false, false, 0);
        pDungeonConfig = MTConfig.Instance.GetDungeonConfig(battleID);
        pDungeonIDError = pDungeonConfig == null;
        pSelfMatchVo.Clear();
        pAnotherMatchVo.Clear();
    }

    bool Finish(bool isValid)
    {
        if (isValid) ChangeStateFullDataSuccess();
        return isValid;
    }

    bool TakePlayers(IList<ladder_match_fight_info> players)
    {
        string problem = players switch
        {
            [] => "匹配结果异常，没有匹配信息",
            not [_, _] => $"匹配结果异常，长度是【{players.Count}】不是 2",
            [var a, var b] when a.CharId == b.CharId => "匹配结果异常，返回的匹配结果 charID 相等",
            [var a, var b] when a.CharId != UID && b.CharId != UID => "匹配结果异常，返回的匹配结果 没有自己",
            _ => null,
        };
        if (problem != null)
        {
            ZOLogger.LogError(E_ZOLogType.PvpRank, problem);
            return false;
        }
        int own = players[0].CharId == UID ? 0 : 1;
        pSelfMatchVo.FullData(players[own]);
        pAnotherMatchVo.FullData(players[1 - own]);
        return true;
    }

    public bool IsDungeonConfigValid() => Check(pDungeonConfig != null, "进入战斗数据解析异常，未找到副本配置");
    public bool IsOwnerFullStoneDataValid() => Check(pOwnerFullStoneData.IsValid(), "进入战斗数据解析异常，己方棋盘异常");
    public bool IsEnemyFullStoneDataValid() => Check(pEnemyFullStoneData.IsValid(), "进入战斗数据解析异常，敌方棋盘异常");

    static bool Check(bool isValid, string problem)
    {
        if (!isValid) BattleLog.Error(problem);
        return isValid;
    }
}
