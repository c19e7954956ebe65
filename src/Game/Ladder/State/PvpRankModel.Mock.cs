namespace Yunfan.Game;

// For testers: with the switch on, the model makes up what the server would say.
public partial class PvpRankModel
{
    ladder_base_info _serverMockBaseInfoData;

    public bool pServerMock { get; set; }

    /// <summary>The testers' panel edits it before it is applied. Null while the switch is off.</summary>
    public ladder_base_info pServerMockBaseInfoData => !pServerMock ? null : _serverMockBaseInfoData ??= new()
    {
        GradeLevel = 1, SeasonId = 1, SeasonStartTime = 1, SeasonEndTime = 1, MeRank = 1, CityRank = 1,
        MaxGradeStar = new LadderStanding(3, 3).Packed, LadderRewardFlog = 1,
    };

    void ServerMockClear() => (pServerMock, _serverMockBaseInfoData) = (false, null);

    public void ServerMockUpdateBaseInfo()
    {
        if (!pServerMock) return;
        UpdatePlayerBaseInfo(pServerMockBaseInfoData.Clone());
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE);
    }

    /// <summary>The first team in the first formation. Formations that the model does not know stand in the plain order.</summary>
    public void ServerMockUpdateTeamFormation()
    {
        if (!pServerMock) return;
        _formationDic.Clear();
        UpdateUseFormation(0, FormationIDs[0]);
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_FORMATION_UPDATE);
    }

    public void ServerMockSetTeamFormation(int useIndex, List<MTFormationVo> formations)
    {
        if (!pServerMock) return;
        foreach (var formation in formations) UpdateMTFormation(formation.GetData());
        if (formations.ElementAtOrDefault(useIndex) is { } used) UpdateUseFormation(used.pTeamID, used.pFormationID);
    }

    /// <summary>It makes up no rows.</summary>
    public void ServerMockRequestSortList()
    {
        if (pServerMock) EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_BATTLE_LOG_UPDATE);
    }
}
