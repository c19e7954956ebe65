using static Yunfan.Game.PvpRankDefines;

namespace Yunfan.Game;

/// <summary>What the server has said of the ladder, and the formations with the player's unsaved changes.</summary>
public partial class PvpRankModel : Proxy<PvpRankModel>
{
    readonly Dictionary<E_ZoneType, PvpRankSortListVo> rankings = [];
    readonly Dictionary<battle_match, List<PvpRankBattleLogVo>> _battleLogDic = [];
    readonly Dictionary<(int Team, int Formation), MTFormationVo> _formationDic = [];

    public bool pLadderTimeOpen { get; private set; }
    public PvpRankPlayerDataVo pBaseDataVo { get; private set; } = Beginner;

    /// <summary>The team that fights, and the tab of its formation.</summary>
    public int pCurFormationTeamID { get; private set; }
    public int pCurFormationFormationIndex { get; private set; }

    static PvpRankPlayerDataVo Beginner => new(new() { GradeLevel = 1 });
    static List<int> FormationIDs => PvpRankConfig.Instance.pBasicConfig.pFormationList;

    public override void OnReset()
    {
        ServerMockClear();
        rankings.Clear();
        _battleLogDic.Clear();
        _formationDic.Clear();
        (pLadderTimeOpen, pBaseDataVo, pCurFormationTeamID, pCurFormationFormationIndex) = (false, Beginner, 0, 0);
    }

    /// <summary>A match or a new season has changed it, and the rankings with it.</summary>
    public void UpdatePlayerBaseInfo(ladder_base_info data)
    {
        pBaseDataVo = new(data);
        RankListVersionIncrement();
    }

    public void SetLadderTimeOpenUpdate(bool isOpen) => pLadderTimeOpen = isOpen;
    public void ExitPvpRank() => UIManager.Instance.ClosePage(nameof(PvpRankUI));

    /// <summary>A reward for a grade waits.</summary>
    public bool IsSuggestSeasonAward() =>
        PvpRankConfig.Instance.GetSeasonAwardConfigListByType(E_SeasonAwardType.rank).Exists(pBaseDataVo.CanClaim);

    // ---- Rankings and logs ----

    public PvpRankSortListVo GetRanking(E_ZoneType zone) => rankings.GetValueOrDefault(zone) ?? (rankings[zone] = new());

    /// <summary>All rows become stale, and are fetched again when they show.</summary>
    public void RankListVersionIncrement()
    {
        foreach (var ranking in rankings.Values) ranking.MakeStale();
    }

    /// <summary>The newest first.</summary>
    public List<PvpRankBattleLogVo> GetBattleLogDataList(battle_match matchType) => _battleLogDic.GetValueOrDefault(matchType) ?? [];

    public void UpdateBattleLogList(battle_match matchType, IEnumerable<ladder_fight_log> logs) =>
        _battleLogDic[matchType] = [.. logs.Select(static log => new PvpRankBattleLogVo(log))];

    // ---- Formations ----

    /// <summary>A formation that the editor does not offer leaves the chosen tab as it is.</summary>
    public void UpdateUseFormation(int teamID, int formationID)
    {
        pCurFormationTeamID = teamID;
        if (FormationIDs.Contains(formationID)) pCurFormationFormationIndex = FormationIDs.IndexOf(formationID);
    }

    public void UpdateMTFormation(team_formation_data data) => GetFormationVoByFormationID(data.TeamId, data.Formation).FullData(data);

    public MTFormationVo GetFormationVoByFormationIndex(int teamID, int formationIndex) =>
        GetFormationVoByFormationID(teamID, FormationIDs.ElementAtOrDefault(formationIndex));

    public MTFormationVo GetFormationVoByFormationID(int teamID, int formationID) =>
        _formationDic.GetValueOrDefault((teamID, formationID)) ?? (_formationDic[(teamID, formationID)] = new(teamID, formationID));

    public bool IsFormationDirty() => _formationDic.Values.Any(static formation => formation.pDirty);
    public List<MTFormationVo> GetDirtyFormationCacheList() => [.. _formationDic.Values.Where(static formation => formation.pDirty)];
}
