namespace Yunfan.Game;

// The player's four fleets. Their numbers count from 1; others are ignored.
public partial class NWorldModel
{
    /// <summary>The words for heroes who are about to start, on their way, at work, fighting, coming back, and back with a reward.</summary>
    const int FirstBusyWord = 31200008;

    public List<MeCampQueuePosVo> MeCampQueuePosDataList { get; private set; } = FreeFleets();

    static List<MeCampQueuePosVo> FreeFleets() => [.. Enumerable.Range(1, WorldRules.Fleets).Select(static pos => new MeCampQueuePosVo(pos))];

    MeCampQueuePosVo Fleet(int pos) => MeCampQueuePosDataList.ElementAtOrDefault(pos - 1);

    static void Changed(MeCampQueuePosVo fleet) => EventManager.TriggerEvent(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, fleet.pos, fleet);

    public void UpdateMeCampQueuePosData(MeCampQueuePosVo fleet)
    {
        if (Fleet(fleet.pos) == null) return;
        MeCampQueuePosDataList[fleet.pos - 1] = fleet;
        if (fleet.line_data.pLineState == Line_State.LineRelease) fleet.line_data.Release();
        Changed(fleet);
    }

    public void UpdateCampLineData(int pos, camp_line_data data)
    {
        if (Fleet(pos) is not { } fleet) return;
        if (data is null or { LineState: Line_State.LineRelease }) fleet.line_data.Release();
        else fleet.line_data = new(data);
        fleet.team_data = null;
        UIManager.Instance.ClosePage(nameof(NWorldTeamHelpUI));
        UIManager.Instance.ClosePage(nameof(NWorldTeamWarInfoUI));
        Changed(fleet);
    }

    public void UpdateCampTeamData(int pos, CampTeamDataVo team)
    {
        if (Fleet(pos) is not { } fleet) return;
        fleet.team_data = team;
        Changed(fleet);
    }

    public void UpdateMyTeam(CampTeamDataVo team) => UpdateCampTeamData(team.Own?.pos ?? 0, team);
    public void ExitMyTeam(long teamId) =>
        UpdateCampTeamData(MeCampQueuePosDataList.Find(fleet => fleet.team_data?.team_id == teamId)?.pos ?? 0, null);

    public void OnMeCampLineRewarded(long lineId)
    {
        if (FleetOfLine(lineId) is not { } fleet) return;
        fleet.line_data.Release();
        UpdateCampTeamData(fleet.pos, null);
    }

    public MeCampQueuePosVo FleetOfLine(long lineId) => MeCampQueuePosDataList.Find(fleet => fleet.line_data.pLineID == lineId);
    public CampLineVo GetMyLineVoByLineId(long lineId) => FleetOfLine(lineId)?.line_data;

    /// <summary>The index counts from 0.</summary>
    public static bool IsFleetOpen(int index) =>
        WorldRules.IsFleetOpen(index, UserDataModel.Instance.Level, UserDataModel.Instance.serverHighData.OtherCampTeam != 0);

    public bool IsFleetFree(int index) => Fleet(index + 1) is { team_data: null, line_data.pLineState: Line_State.LineNone };

    /// <summary>The index, from 0, of the first fleet that is open and free; -1 for none.</summary>
    public int GetFreeLinePos() => Enumerable.Range(0, WorldRules.Fleets).FirstOrDefault(index => IsFleetOpen(index) && IsFleetFree(index), -1);

    public Line_State GetPersonLineState(int personObjId)
    {
        bool IsAmong(List<ArenaPersonVo> heroes) => heroes != null && heroes.Exists(hero => hero.pObjID == personObjId);

        foreach (var fleet in MeCampQueuePosDataList)
        {
            if (IsAmong(fleet.team_data?.Own?.att_waiters)) return Line_State.LineBeforStart;
            if (IsAmong(fleet.line_data.Own?.pFightPersonList)) return fleet.line_data.pLineState;
        }
        return Line_State.LineNone;
    }

    /// <summary>Why a hero cannot set out; null when he can.</summary>
    public string WhyBusy(int personObjId) =>
        GetPersonLineState(personObjId) is >= Line_State.LineBeforStart and <= Line_State.LineReward and var state
        ? WordConfig.GetText(FirstBusyWord + (state - Line_State.LineBeforStart)) : null;

    /// <summary>Tells the player why not.</summary>
    public bool GetPersonCanFightUp(int personObjId)
    {
        if (WhyBusy(personObjId) is not { } why) return true;
        TipsUIManager.Instance.Show(why);
        return false;
    }

    /// <summary>Of the marches for oil or steel: 2 when one is back with its load, 1 when one is on its way out, else 0.</summary>
    public int GetNWorld_Res_State(int type)
    {
        if (type is not (WorldRules.Oil or WorldRules.Steel)) return 0;
        var states = MeCampQueuePosDataList.Select(static fleet => fleet.line_data)
            .Where(line => WorldRules.Mine(line.pResID)?.type == type).Select(static line => line.pLineState).ToList();
        return states.Contains(Line_State.LineReward) ? 2 : states.Contains(Line_State.LineStart) ? 1 : 0;
    }
}
