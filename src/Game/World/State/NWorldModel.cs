using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// What the server has told of the world map. <see cref="NWorldSystem"/> writes it. The lines on the map are in <see cref="NWModel"/>.
/// </summary>
public partial class NWorldModel : Proxy<NWorldModel>
{
    const int TeamWarsADay = 3;

    readonly Dictionary<long, CampMemberAllDataVo> _campMemberAllDataVoDic = [];
    readonly Dictionary<int, CampMemberAllDataVo> _worldPosAllDataVoDic = [];

    // Homes and the own farm
    public CampMemberAllDataVo pSelfAllDataVo { get; private set; } = new(bSelf: true);
    public readonly List<int> AllWorldPosList = [];
    public readonly Dictionary<(e_camp_buff_type Type, long Value), NWorldFarmRewardBuffVo> NWorldFarmRewardBuffDic = [];

    /// <summary>What the main page has yet to announce: 1 the farm has won plots, 2 plots have won a bonus; 0 for nothing.</summary>
    public int FightResultPop;

    /// <summary>Collected coins fly from here.</summary>
    public Vector3 pFarmPiaoQianInitPos;

    // Targets
    public int TradeWarMaxLevel;
    public readonly Dictionary<int, CampResDataVo> CampResDataDic = [];
    public CampBossDataVo CampBossDataVo;
    public readonly List<UserRankDataVo> CampBossHurtRankList = [];
    public long CampBossHurtRank_MyHurt;
    public int CampBossHurtRank_MyRank;

    // Teams
    public CampTeamDataVo pTeamData;
    public readonly List<CampSimpleTeamDataVo> CampSimpleTeamDataVoList = [];
    public readonly Dictionary<int, NWorldTeamBossInfoVo> NworldTeamBossInfoVoDic = [];
    public NWorldTeamBossInvite NWorldTeamBossInvite;

    // Reports
    public readonly List<CampFightLogVo> CampFightLogVoList = [];
    public long CampFightLogLastSeetTime;
    public readonly List<FarmWarFightLogVo> FarmWarFightLogList = [];
    public bool FarmWarFightLogRedPoint, isHaveEnemyInfoRedPoint;

    // Raids
    public NWorldRobInfoVo NWorldRobInfoVo;
    public NWorldFarmWarDefenseInfoVo NWorldFarmWarDefenseInfoVo;
    public CampMassUpdateTeamInfo CampMassUpdateTeamInfo;
    public readonly List<CampMassOnlineMemberVo> CampMassOnlineMemberList = [];
    public readonly List<CampMassInviteInfoVo> CampMassInviteInfoVoList = [];
    /// <summary>The one that the player has asked to join last: the answer does not name it.</summary>
    public long massToEnter;

    public override void OnInit() => TimerManager.Instance.Every(1, UpdateTimer);

    public override void OnReset()
    {
        System.Collections.IList[] lists =
        [
            AllWorldPosList, CampBossHurtRankList, CampSimpleTeamDataVoList, CampFightLogVoList, FarmWarFightLogList, CampMassOnlineMemberList,
            CampMassInviteInfoVoList,
        ];
        System.Collections.IDictionary[] maps =
            [_campMemberAllDataVoDic, _worldPosAllDataVoDic, NWorldFarmRewardBuffDic, CampResDataDic, NworldTeamBossInfoVoDic];
        foreach (var list in lists) list.Clear();
        foreach (var map in maps) map.Clear();
        (pSelfAllDataVo, MeCampQueuePosDataList) = (new(bSelf: true), FreeFleets());
        (CampBossDataVo, pTeamData, NWorldTeamBossInvite) = (null, null, null);
        (NWorldRobInfoVo, NWorldFarmWarDefenseInfoVo, CampMassUpdateTeamInfo) = (null, null, null);
        CampBossHurtRank_MyHurt = CampFightLogLastSeetTime = FightResultPop = TradeWarMaxLevel = CampBossHurtRank_MyRank = 0;
        massToEnter = 0;
        FarmWarFightLogRedPoint = isHaveEnemyInfoRedPoint = false;
    }

    /// <summary>A point whose holder's time is over is asked for until the server names its next state.</summary>
    void UpdateTimer()
    {
        var over = CampResDataDic.Values.Where(static point => point.char_id != 0 && point.end_time.IsOver).ToList();
        if (over.Count > 0) NWorldSystem.Instance.SendCampManyResData(over.Select(static point => point.res_id));
    }

    // ---- Homes ----

    public CampMemberAllDataVo GetAllDataByWorldPos(int worldPos) => _worldPosAllDataVoDic.GetValueOrDefault(worldPos);

    public CampMemberAllDataVo GetMemberAllDataVoByID(long charID) =>
        charID == UserDataModel.Instance.UID ? pSelfAllDataVo : _campMemberAllDataVoDic.GetValueOrDefault(charID);

    public void UpdateCampMemberAllDataVo(camp_user_finca_data data)
    {
        if (data is not { BaseInfo.CharId: > 0 and var id, FincaData: not null }) return;
        CampModel.Instance.UpdateCampMemberInfoVo(data.BaseInfo);
        var member = GetMemberAllDataVoByID(id) ?? (_campMemberAllDataVoDic[id] = new(bSelf: false));
        int oldWorldPos = member.pWorldPos;
        member.FullData(data);
        UpdateWorldPosCache(oldWorldPos, member);
    }

    /// <summary>Somebody else may have moved into his old place already.</summary>
    void UpdateWorldPosCache(int oldWorldPos, CampMemberAllDataVo member)
    {
        if (GetAllDataByWorldPos(oldWorldPos) == member) _worldPosAllDataVoDic.Remove(oldWorldPos);
        if (member.pWorldPos != 0) _worldPosAllDataVoDic[member.pWorldPos] = member;
    }

    /// <summary>The id of the player's home in the point table, also before the server has sent his farm; 0 without an alliance.</summary>
    public int GetSelfWorldPos()
    {
        var camp = CampModel.Instance;
        if (pSelfAllDataVo.pWorldPos == 0 && camp.HasCamp) pSelfAllDataVo.SetWorldPos(WorldRules.HomeId(camp.pSelfCampID,
            camp.pSelfPowerRank > 0 ? camp.pSelfPowerRank : NWConfig.Instance.pBasicConfigVo.pOutRankID));
        return pSelfAllDataVo.pWorldPos;
    }

    // ---- The own farm ----

    List<NWIslandCellVo> Plots => pSelfAllDataVo.pIslandVo.pFarmVo.pCellList;

    public bool IsHasEmptyFarmPlot() => Plots.Exists(static cell => cell.pFarmPlotVo.pState == PlotState.PlotNone);
    public bool IsHasWaterFarmPlot() => Plots.Exists(static cell => cell.pFarmPlotVo is { pState: PlotState.PlotGrow, is_watering: false });
    public bool IsAllFarmPlotEmpty() => Plots.Count > 0 && Plots.TrueForAll(static cell => cell.pFarmPlotVo.pState == PlotState.PlotNone);

    public long GetServerSavedFinacaProfit() => pSelfAllDataVo.pIslandVo.pFarmVo.total_reward;
    public long GetFincaProfit() => GetServerSavedFinacaProfit() + (long)pSelfAllDataVo.pIslandVo.GetClientMockFincaProfit();

    /// <summary>-1 without such a buff.</summary>
    public float GetFarmRewardBuffEndTime(e_camp_buff_type addType, long value) =>
        NWorldFarmRewardBuffDic.GetValueOrDefault((addType, value))?.pEndTime ?? -1;

    /// <summary>Seconds left.</summary>
    public float GetFarmRewardBuffTime(e_camp_buff_type addType, long value) => MathF.Max(0, GetFarmRewardBuffEndTime(addType, value) - Deadline.Now);

    public void AddBuffs(IEnumerable<camp_reward_buff_time> buffs)
    {
        foreach (var buff in buffs.Where(static buff => buff.BuffEndTime > 0).Select(static buff => new NWorldFarmRewardBuffVo(buff)))
            NWorldFarmRewardBuffDic[(buff.buff_type, buff.value)] = buff;
        pSelfAllDataVo.pIslandVo.RefreshRewardBonus();
    }

    /// <summary>The highest grade that a danger reaches; null below all.</summary>
    public TableNWFarmWarDangerous GetFarmWarDangerousTable(int value) =>
        TableDataManager.GetAll<TableNWFarmWarDangerous>().Find(row => row.dangerous <= value);

    // ---- Bosses and reports ----

    /// <summary>How many team wars, and how many team bosses, are left today.</summary>
    public int GetTeamWarState() => TeamWarsADay - CampModel.Instance.CampUserInfo.day_open_team_num;
    public int GetTeamBossState() => TableNWorldBase.TeamBossDayMaxCount - CampModel.Instance.CampUserInfo.day_team_boss_num;

    public int GetCampBossID() => CampBossDataVo?.boss_search_id ?? 0;

    /// <summary>0 nothing is known of the beast, 1 the player has not hurt it yet, 2 he has.</summary>
    public int GetBossWarState() => CampBossDataVo == null ? 0 : CampBossHurtRank_MyHurt < 1 ? 1 : 2;

    public bool HasUnseenFightLog => CampFightLogVoList.Exists(log => log.fight_time > CampFightLogLastSeetTime);

    public bool HasLoadWaiting => MeCampQueuePosDataList.Exists(static fleet => fleet.line_data.pLineState == Line_State.LineReward);
    public bool GetMainUINworldRedPoint() => HasUnseenFightLog || HasLoadWaiting;
}
