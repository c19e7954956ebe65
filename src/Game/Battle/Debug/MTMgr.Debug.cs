using System.Collections;

namespace Yunfan.Game;

// The log of the player's operations, and the testers' switches.
public partial class MTMgr
{
    static readonly string[] pagesInTheWay = [nameof(LCNewBuildingUI), nameof(CommonItemRewardUI), nameof(SeaBattleUI), MT_RESULT_PANEL_ID];

    readonly List<MTOprInfo> _oprList = [];
    Routine _GMContinueKillMTRoutine;

    /// <summary>A tester has changed the battle by hand.</summary>
    public bool bUsedGM { get; set; }

    /// <summary>The gem that a click puts on the board; null while clicks do what they always do.</summary>
    public MTCellInfo? pGMStone { get; set; }
    /// <summary>Above 0, the seed of the client's own chance in the next battle.</summary>
    public int gmDebugSeed { get; set; }

    public bool pTestDontSkillWhenAuto { get; set; }
    public bool pLastTestPanelToggle { get; set; }
    public bool pDebugInfoCellInfo { get; set; }
    public bool pDebugInfoMonsterGrid { get; set; }
    public bool pBuffRemainTurnDebug { get; set; }

    /// <summary>Diagnosis mode: a click on a monster plays its last skill again.</summary>
    public bool pWTFMode { get; set; }

    public void MTMatchTestRefreshCell(bool bSelfTurn, CellPos pos) => GetBoard(bSelfTurn)?.TestRefreshCell(pos);

    /// <summary>Of the player's moves in the running battle, or in the last one.</summary>
    public MatchStatistics pStatistics => _matchMgr.pStatistics;

    // ---- Operations ----

    public void PushOprInfo(CellPos pos, E_DragDirection dir) => PushOprInfo(new MTOprInfo(dir, pos));

    public void PushOprInfo(int smID, long uuid, string casterName, string targetNames) =>
        PushOprInfo(new MTOprInfo(E_DragDirection.SpecSkill, default, smID, uuid, casterName, targetNames));

    public void PushOprInfo(MTOprInfo operation)
    {
        pStatistics.BeginMove();
        _oprList.Add(operation);
        if (Basic.pLogInfo.pOprEveryTime) LogOperation(_oprList.Count - 1);
    }

    void LogOperation(int index) => BattleLog.Info("{0}. {1}", index + 1, _oprList[index].ToDebugString());

    void LogOperations()
    {
        BattleLog.Info(" -------- 操作 {0} --------", bUsedGM ? "(使用过GM)" : "");
        BattleLog.Info("客户端【{0}】服务器【{1}】", pRandom.pSeed, _serverValue);
        for (int i = 0; i < _oprList.Count; i++) LogOperation(i);
        BattleLog.Info(" -------- ---- --------");
    }

    // ---- Starting and skipping one battle after another ----

    public bool IsGMContinueKillMTRoutineRunning() => _GMContinueKillMTRoutine is { Done: false };
    public void StopGMContinueKillMTRoutine() => StopRoutine(_GMContinueKillMTRoutine);

    public void StartGMContinueKillMTRoutine()
    {
        StopGMContinueKillMTRoutine();
        _GMContinueKillMTRoutine = StartRoutine(ContinueKill());
    }

    IEnumerator ContinueKill()
    {
        const float Pause = .1f, KillGap = .5f;
        for (float lastKill = 0; ;)
        {
            string focused = UIManager.Instance.GetCurrentFocusPageName();
            if (Now - lastKill > KillGap)
            {
                lastKill = Now;
                StartOrSkipBattle(focused);
            }
            if (pagesInTheWay.Contains(focused)) UIManager.Instance.ClosePage(focused);
            yield return new Seconds(Pause);
        }
    }

    void StartOrSkipBattle(string focusedPage)
    {
        MTConfig.OpenSkipForTester();
        GMTools.Instance.Commands.Run("mtQuickFightStart");
        if (focusedPage != BattlePage) return;
        MTSystem.Instance.SendSkipBattle();
        GameEnd();
    }
}
