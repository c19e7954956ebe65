namespace Yunfan.Game;

/// <summary>Sends the world map's requests and takes their answers. The callers check; every effect comes with the answer.</summary>
public partial class NWorldSystem : Proxy<NWorldSystem>
{
    const int PlunderPage = 2, TeamBossPage = 4, NoAllianceWord = 31100000;

    public override void OnInit()
    {
        HandleMarches();
        HandleFarms();
        HandleTeams();
        HandleRaids();
        listeners.On(EventName.EVENT_NWORLD_GAMESTATE, OnGameStateChange);
        listeners.On(EventName.EVENT_NWORLD_REQUEST_CAMPBOSS_HURTLIST, SendCampBossHurtRank);
    }

    public override int GetPoint(object about = null) => -1;

    /// <summary>For the team bosses the second number is their level.</summary>
    static void OnGameStateChange(int pageType, int tabIndex)
    {
        if (!CampModel.Instance.HasCamp) TipsUIManager.Instance.ShowWordsById(NoAllianceWord);
        else if (pageType == PlunderPage && !OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaRob))
            OpenFuncSystem.Instance.ShowOpenFunTips((int)TableOpenFuncEnum.SeaRob);
        else if (pageType == TeamBossPage) Pages.OpenPage(nameof(NWorldSearchUI), NWorldSearchUI.BossTab, tabIndex);
        else EventManager.TriggerEvent(EventName.EVENT_CAMP_OPENUI);
    }

    /// <summary>Empty places of a team are left out.</summary>
    static IEnumerable<int> Ids(IEnumerable<PersonVo> heroes) => heroes.Where(static hero => hero != null).Select(static hero => hero.id);

    // ---- The map ----

    /// <summary>The box is in cells.</summary>
    public void SendCampMoveLineList(GridBox screenPos, IEnumerable<long> charIDList) => Send(GAME.G_CMCampMoveLineList, new cm_camp_move_line_list
    {
        Pos = new() { X = screenPos.Min.x, Y = screenPos.Min.y, Wide = screenPos.Max.x - screenPos.Min.x, High = screenPos.Max.y - screenPos.Min.y },
        CharIds = { charIDList ?? [] },
    });

    public void SendCampMemberAllDataList(IEnumerable<int> worldPosList) =>
        Send(GAME.G_CMCampUserFincaListInfo, new cm_camp_user_finca_list_info { WorldPos = { worldPosList } });

    public void RequestCampAllDataByCharID(long charid) => Send(GAME.G_CMCampFindUserFinca, new cm_camp_find_user_finca { CharId = charid });
    public void cm_camp_all_world_pos_list() => Send(GAME.G_CMCampAllWorldPostList, new cm_camp_all_world_pos_list());
    public void SendCampManyResData(IEnumerable<int> resIds) => Send(GAME.G_CMCampManyResData, new cm_camp_many_res_data { ResId = { resIds } });
    public void SendCampBossInfo() => Send(GAME.G_CMCampBossData, new cm_camp_boss_data());
    public void SendCampBossHurtRank() => Send(GAME.G_CMCampBossRankList, new cm_camp_boss_person_rank_list());

    // ---- Marches: teams count from 0 here and from 1 on the wire ----

    public void SendCampCheckLineInfo(Line_move_type moveType, int resId) =>
        Send(GAME.G_CMCampCheckLineInfo, new cm_camp_check_line_info { MoveType = moveType, ResId = resId }, onlyNow: true);

    public void SendCampStartMoveLine(int resId, Line_move_type resType, int teamId, IEnumerable<PersonVo> personList)
    {
        var request = new cm_camp_start_move_line { ResId = resId, LineType = resType, Pos = teamId + 1, WaiterIds = { Ids(personList) } };
        Send(GAME.G_CMCampStartMoveLine, request, onlyNow: resType == Line_move_type.MoveBoss);      // he is fought at once
    }

    public void SendCampMoveLineQuickFinish(long lineId, int itemId) =>
        Send(GAME.G_CMCampMoveLineQuickFinish, new cm_camp_move_line_quick_finish { LineId = lineId, ItemId = itemId });

    public void SendCampMoveLineBack(long lineId) => Send(GAME.G_CMCampMoveLineBack, new cm_camp_move_line_back { LineId = lineId });
    public void SendCampGetLineReward(long line_id) => Send(GAME.G_CMCampGetLineReward, new cm_camp_get_line_reward { LineId = line_id });

    // ---- Reports ----

    public void SendCampFightLog() => Send(GAME.G_CMCampFightLog, new cm_camp_user_fight_log());
    public void SendCampSeekFightLog() => Send(GAME.G_CMCampSeekFightLog, new cm_camp_user_seek_fight_log());
    public void SendCampDeleteAllFightLog() => Send(GAME.G_CMCampDeleteAllFightLog, new cm_camp_delete_all_fight_log());
    public void cm_camp_finca_fight_log() => Send(GAME.G_CMCampFincaFightLog, new cm_camp_finca_fight_log());

    // ---- The farm ----

    public void SendOprFinca(int index, PlotOpr opr, int value) =>
        Send(GAME.G_CMCampFincaOprInfo, new cm_camp_finca_opr_info { Index = index, Opr = opr, Value = value });

    public void RequestFincaOneKeyGet() => Send(GAME.G_CMCampFincaRewardInfo, new cm_camp_finca_reward_info());
    public void cm_camp_use_object(int itemId, long value) => Send(GAME.G_CMCampUseObject, new cm_camp_use_object { ItemId = itemId, Value = value });

    // ---- Team bosses ----

    public void cm_camp_team_boss_info() => Send(GAME.G_CMCampTeamBossInfo, new cm_camp_team_boss_info());
    public void cm_camp_get_level_boss_reward() => Send(GAME.G_CMCampGetLevelBossReward, new cm_camp_get_level_boss_reward());
    public void SendCampExitTeam(int pos) => Send(GAME.G_CMCampExitTeam, new cm_camp_exit_team { Pos = pos });

    public void SendCampSimpleTeamList(Line_move_type team_type) =>
        Send(GAME.G_CMCampSimpleTeamList, new cm_camp_simple_team_list { TeamType = team_type });

    public void SendCampCreateTeam(int teamId, Line_move_type team_type, long target_id, bool is_limit_power, IEnumerable<PersonVo> personList,
        int level) => Send(GAME.G_CMCampCreatTeam, new cm_camp_creat_team
        {
            Pos = teamId + 1, TeamType = team_type, TargetId = target_id, IsLimitPower = is_limit_power, TeamLevel = level,
            WaiterIds = { Ids(personList) },
        });

    public void SendCampEnterTeam(long teamId, int personFightTeamId, IEnumerable<PersonVo> personList) =>
        Send(GAME.G_CMCampEnterTeam, new cm_camp_enter_team
        {
            TeamId = teamId, MoveType = Line_move_type.MoveTeamBoss, Pos = personFightTeamId + 1, WaiterIds = { Ids(personList) },
        });

    public void SendCampSetAutoEnterTeam(int auto_enter_team_id) =>
        Send(GAME.G_CMCampSetAutoEnterTeam, new cm_camp_set_auto_enter_team { AutoEnterTeamId = auto_enter_team_id });

    // ---- Raids ----

    public void RequestSystemRecomm(bool refresh) =>
        Send(GAME.G_CMCampShowFightSystemList, new cm_camp_show_fight_system_list { IsRefresh = refresh });
    public void RequestEnemyList() => Send(GAME.G_CMCampShowFightEnemyList, new cm_camp_show_fight_enemy_list());
    public void RequestDangerRankList() => Send(GAME.G_CMCampShowFightSortList, new cm_camp_show_fight_sort_list());
    public void cm_camp_check_defense_info(long targetId) =>
        Send(GAME.G_CMCampCheckDefenseInfo, new cm_camp_check_defense_info { CharId = targetId });
    public void cm_camp_buy_finca_fight() => Send(GAME.G_CMCampBuyFincaFight, new cm_camp_buy_finca_fight());
    public void cm_camp_finca_fight(long charId) => Send(GAME.G_CMCampFincaFight, new cm_camp_finca_fight { CharId = charId }, onlyNow: true);

    // ---- Mass attacks ----

    public void cm_camp_mass_online_member() => Send(GAME.G_CMCampMassOnlineMember, new cm_camp_mass_online_member());
    public void cm_camp_mass_invite(long targetId) => Send(GAME.G_CMCampMassInvite, new cm_camp_mass_invite { CharId = targetId });
    public void cm_camp_mass_team_start() => Send(GAME.G_CMCampMassTeamStart, new cm_camp_mass_team_start());
    public void cm_camp_mass_exit_team() => Send(GAME.G_CMCampMassExitTeam, new cm_camp_mass_exit_team());

    public void cm_camp_mass_enter_team(long teamId, IEnumerable<PersonVo> personList)
    {
        Model.massToEnter = teamId;
        Send(GAME.G_CMCampMassEnterTeam, new cm_camp_mass_enter_team { TeamId = teamId, WaiterIds = { Ids(personList) } });
    }

    public void cm_camp_mass_change_waiter(IEnumerable<PersonVo> personList) =>
        Send(GAME.G_CMCampMassChangeWaiter, new cm_camp_mass_change_waiter { WaiterIds = { Ids(personList) } });
}
