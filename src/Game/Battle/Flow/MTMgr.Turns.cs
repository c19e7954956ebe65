namespace Yunfan.Game;

// Turns and waves, auto battle and speed-up, and the result.
public partial class MTMgr
{
    E_MTResultType _willResultType, _lastResultType;
    MTActionGameResultVo _willResultVo;

    public int pHeroTurn { get; private set; }
    public int pEnemyTurn { get; private set; }

    /// <summary>The player's turns since the wave began.</summary>
    public int pRoundTurn { get; private set; }

    /// <summary>The turns that a wave may take; 0 without a limit.</summary>
    public int pFixRound { get; private set; }

    /// <summary>The enemy's wave and the player's team, and how many there are.</summary>
    public int pRound { get; private set; }
    public int pMaxRound { get; private set; }
    public int pHeroRound { get; private set; }
    public int pMaxHeroRound { get; private set; }

    public int pMatchCombo { get; private set; } = 1;
    public E_PvpFightTurn pPvpFightTurn { get; private set; }
    public bool pIsAuto { get; private set; }
    public bool pIsAcc { get; private set; }

    /// <summary>The server plays the player's moves.</summary>
    public bool pServerAutoMove { get; private set; }
    public bool pAlreadyPlayResult { get; private set; }

    void ResetTurns()
    {
        pHeroTurn = pEnemyTurn = pRoundTurn = 0;
        pMatchCombo = 1;
        pIsAuto = pIsAcc = pAlreadyPlayResult = false;
        (_willResultType, _willResultVo) = (E_MTResultType.none, null);
    }

    // ---- Turns and waves ----

    public MTTurns pTurns => new(pHeroTurn, pEnemyTurn, pPvpFightTurn == E_PvpFightTurn.enemy);

    public void SetHeroTurn(int turn)
    {
        // After a cut connection more than one turn may have passed, or none.
        pRoundTurn += turn - pHeroTurn;
        pHeroTurn = turn;
    }

    internal void ResumeTurns(int heroTurn, int roundTurn) => (pHeroTurn, pRoundTurn) = (heroTurn, roundTurn);

    public void SetEnemyTurn(int turn) => pEnemyTurn = turn;
    public void SetHeroRound(int round) => pHeroRound = round;
    public void SetMatchCombo(int combo) => pMatchCombo = combo;

    public void SetRound(int round)
    {
        // A battle that is entered again tells of the new wave before it tells of the turn that ended the last one.
        if (round > pRound && pFixRound > 0) (pHeroTurn, pRoundTurn) = (TurnsTaken, 0);
        pRound = round;
        if (pDungeonConfig != null) PlayBGSound(pDungeonConfig.GetBGSoundIDByRound(round));
    }

    public void SetPvpFightTurn(E_PvpFightTurn turn, bool isRestated)
    {
        if (turn == pPvpFightTurn) return;
        pPvpFightTurn = turn;
        if (!isRestated) pTimeMgr.SetRemainTime(PvpRankConfig.Instance.pBasicConfig.pPvpInfo.pTurnTime);
    }

    // ---- Auto battle and speed-up: each kind of battle remembers the player's choice ----

    public void SetServerAutoMove(bool on) => (pServerAutoMove, pLastActionTime) = (on, 0);

    public void SetMTAuto(bool bAuto)
    {
        pIsAuto = bAuto;
        if (MTFightTypeConfig.Of(pFightType).isSaveAutoState) SaveChoice(PrefsType.SaveMTAutoState, bAuto);
    }

    public void SetAcc(bool bAcc, bool bSaveState)
    {
        pIsAcc = bAcc;
        if (bSaveState && MTFightTypeConfig.Of(pFightType).isSaveAccState) SaveChoice(PrefsType.SaveMTAccState, bAcc);
    }

    public bool GetSavedChoice(PrefsType choice) => PrefsManager.Instance.GetInt(choice, $"{(int)pFightType}", bindUID_: true) == 1;

    void SaveChoice(PrefsType choice, bool on) => PrefsManager.Instance.SaveInt(choice, on ? 1 : 0, $"{(int)pFightType}", bindUID_: true);

    // ---- Skills ----

    public bool IsCanCastSkill(bool bTipsReason, MTEntityVo entity, bool bExcludeClientAutoMove = false) =>
        Allow(ReasonNotToCast(entity, bExcludeClientAutoMove), bTipsReason);

    /// <summary>Null when the unit may cast; empty when the reason is plain to see.</summary>
    string ReasonNotToCast(MTEntityVo entity, bool isExcludeClientAuto)
    {
        if (entity == null || !entity.IsWillFullRage() || entity.IsDead() || entity.IsWillDead()) return "";
        if (pDungeonConfig?.GetTableData().disableFastRageCast == true && !IsFree(false, isExcludeClientAuto)) return "";
        if (entity.IsBuffSpecialEffect(E_BuffSpecialEffect.skillCastBanning))
            return WordConfig.GetText("MTSkillBanning", entity.GetSkillBanningReason());
        if (IsPlayedForHim(isExcludeClientAuto)) return AutoReason;

        var skill = MTSkillConfig.Instance.GetSkillConfigVoByID(entity.pSkillID);
        var board = MTMatchGetServerFullStoneDataVo(entity.pEntityType != E_EntityType.enemy);
        return skill == null || skill.IsCanCastByElementLimit(board) ? null : skill.GetCastLimitTipByElement();
    }

    // ---- The result ----

    public E_MTResultType GetWillResultType() => _willResultType;

    /// <summary>The result is known, whether it has been shown or not.</summary>
    public bool IsDecided => _willResultType != E_MTResultType.none || pAlreadyPlayResult;

    /// <summary>Outlives the battle: the page that the player returns to asks for it.</summary>
    public E_MTResultType GetLastResultType() => _lastResultType;
    public void SetAlreadyPlayResult(bool played) => pAlreadyPlayResult = played;
    public bool IsCanDisconnect() => pCurrentPlayAction == null && !pAlreadyPlayResult;

    /// <summary>Notes the result as soon as the server's record is read, long before it is shown.</summary>
    public void SetWillResult(E_MTResultType result, MTActionGameResultVo action)
    {
        bool isDecided = result != E_MTResultType.none;
        if (isDecided) _lastResultType = result;
        if (!isDecided || action != null) (_willResultType, _willResultVo) = (result, action);
    }

    /// <summary>Opens the result page when the result is known and, unless told otherwise, one side has fallen on screen.</summary>
    public bool TryFinish(bool ignoreCheckDead)
    {
        if (_willResultVo is not { } result) return false;
        bool isAlwaysWon = MTFightTypeConfig.Of(result.pFightType).isForceOpenSuccessUI;
        if (!isAlwaysWon && !ignoreCheckDead && !pBattleMgr.IsAllMonsterDead() && !pHeroMgr.IsAllHeroDead()) return false;
        var shown = isAlwaysWon ? E_MTResultType.victory : _willResultType;
        if (shown == E_MTResultType.none) return false;
        MatchThreeResultUI.TryOpenMTRetUI(result.MakePageParam(shown));
        return true;
    }
}
