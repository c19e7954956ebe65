namespace Yunfan.Game;

// For testers: with the switch on, the model makes up what the server would say.
public partial class PvpRankModel
{
    public bool pServerMock { get; set; }

    /// <summary>The testers' panel edits it before it is applied. Null while the switch is off.</summary>
    public ladder_base_info pServerMockBaseInfoData => !pServerMock ? null : field ??= new()
    {
        GradeLevel = 1, SeasonId = 1, SeasonStartTime = 1, SeasonEndTime = 1, MeRank = 1, CityRank = 1,
        MaxGradeStar = new LadderStanding(3, 3).Packed, LadderRewardFlog = 1,
    };

    public void ServerMockUpdateBaseInfo()
    {
        if (!pServerMock) return;
        pBaseDataVo = new(pServerMockBaseInfoData.Clone());
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE);
    }

    /// <summary>Formations that nobody has arranged stand in the plain order by themselves.</summary>
    public void ServerMockUpdateTeamFormation()
    {
        if (pServerMock) EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_FORMATION_UPDATE);
    }

    public void ServerMockSetTeamFormation(int useIndex, List<MTFormationVo> formations)
    {
        if (!pServerMock) return;
        var used = formations.ElementAtOrDefault(useIndex) ?? GetFormationVoByFormationIndex(pCurFormationTeamID, pCurFormationFormationIndex);
        UpdateFormations(used.pTeamID, used.pFormationID, formations.ConvertAll(static formation => formation.GetData()));
    }
}
