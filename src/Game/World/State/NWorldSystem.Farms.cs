using static Yunfan.Game.EventManager;
using static Yunfan.Game.EventName;

namespace Yunfan.Game;

// The answers about homes, the own farm, and raids on other farms.
public partial class NWorldSystem
{
    const int FlyingCoins = 10;

    /// <summary>By <see cref="CREAT_MASS_RESULT"/>; some refusals have no text.</summary>
    static readonly string[] massResults =
    [
        null, "勇士上阵过多！", "已经在其它队伍内！", "错误数据！", "不存在集结数据！", "异常的出战勇士！", "目标不存在！", "体力不足！",
        "没有找到队伍！", "队伍已满！", "已经加入队伍了！", null, null, "目标处于保护期间！", "不是队长！", "人员不足！",
    ];

    static CampMemberAllDataVo Home => Model.pSelfAllDataVo;

    static void RefreshWorld() => TriggerEvent(EVENT_NWORLD_REFRESH_WORLD);

    void HandleFarms()
    {
        Handle<sm_camp_user_finca_list_info>(GAME.G_SMCampUserFincaListInfo, TakeHomes, "请求家园数据");
        Handle<sm_camp_find_user_finca>(GAME.G_SMCampFindUserFinca, TakeFoundHome, "请求海外的家园位置");
        Handle<sm_camp_all_world_pos_list>(GAME.G_SMCampAllWorldPostList, TakeInhabitedPlaces, "请求全图的有人的点");
        Handle<sm_camp_update_finca_info>(GAME.G_SMCampFincaUpdateInfo, TakeFarm, "更新家园数据");
        Handle<sm_camp_finca_opr_info>(GAME.G_SMCampFincaOprInfo, TakePlot, "请求操作家园数据");
        Handle<sm_camp_finca_reward_info>(GAME.G_SMCampFincaRewardInfo, TakeIncome, "请求领取家园收益");
        Handle<sm_camp_use_object>(GAME.G_SMCampUseObject, TakeBuffs, "使用双倍道具返回");
    }

    void HandleRaids()
    {
        Handle<sm_camp_show_fight_system_list>(GAME.G_SMCampShowFightSystemList, TakeScan, "请求在线的掠夺数据");
        Handle<sm_camp_check_defense_info>(GAME.G_SMCampCheckDefenseInfo, TakeDefence, "查看目标防守信息");
        Handle<sm_camp_buy_finca_fight>(GAME.G_SMCampBuyFincaFight, TakeBoost, "请求购买战斗强化返回");
        Handle<sm_camp_finca_fight>(GAME.G_SMCampFincaFight, TakeRaid, "请求家园抢夺");
        Handle<sm_camp_finca_fight_log>(GAME.G_SMCampFincaFightLog, TakeRaidReports, "请求家园战报数据");
        Handle<sm_camp_finca_update_fight_log>(GAME.G_SMCampFindUpdataFightLog, TakeNewRaidReport, "家园战报有更新");
        Handle<sm_camp_finca_update_enemy_log>(GAME.G_SMCampFindUpdataEnemyLog, static _ => MarkEnemies(true), "家园仇敌有更新");
        Handle<sm_camp_show_fight_enemy_list>(GAME.G_SMCampShowFightEnemyList, TakeEnemies, "请求能够复仇的数据");
        Handle<sm_camp_show_fight_sort_list>(GAME.G_SMCampShowFightSortList,
            static data => ShowRanking(data.FightUsers.Select(static user => new FarmWarRankDataVo(user))), "请求危险度排行榜");

        Handle<sm_camp_mass_invite_info>(GAME.G_SMCampMassInviteInfo, TakeMassInvitation, "推送给被邀请人的邀请信息");
        Handle<sm_camp_mass_enter_team>(GAME.G_SMCampMassEnterTeam, TakeMassEntry, "请求加入集结队伍返回");
        Handle<sm_camp_mass_update_team>(GAME.G_SMCampMassUpdateTeam, static data => TakeMass(data.TeamInfo), "更新集结队伍数据");
        Handle<sm_camp_mass_change_waiter>(GAME.G_SMCampMassChangeWaiter, TakeMassHeroes, "请求修改集结勇士队伍返回");
        Handle<sm_camp_mass_online_member>(GAME.G_SMCampMassOnlineMember, TakeOnlineMembers, "请求在线阵营玩家返回");
        Handle<sm_camp_mass_invite>(GAME.G_SMCampMassInvite, TakeInvitedMember, "邀请他人加入集结返回");
        Handle<sm_camp_mass_team_start>(GAME.G_SMCampMassTeamStart, TakeMassStart, "请求集结开始出发返回");
        Handle<sm_camp_mass_exit_team>(GAME.G_SMCampMassExitTeam, static _ => ShowMass(null), "请求退出集结队伍返回");
    }

    // ---- Homes ----

    static void TakeHomes(sm_camp_user_finca_list_info data)
    {
        foreach (var home in data.FincaDatas) Model.UpdateCampMemberAllDataVo(home);
        RefreshWorld();
    }

    static void TakeFoundHome(sm_camp_find_user_finca data)
    {
        Model.UpdateCampMemberAllDataVo(data.FindUserInfo);
        if (data.FindUserInfo == null) TipsUIManager.Instance.Show("家园位置发生变化，跳转失败");
        else RefreshWorld();
    }

    static void TakeInhabitedPlaces(sm_camp_all_world_pos_list data)
    {
        Model.AllWorldPosList.Refill(data.WorldPosList);
        TriggerEvent(EVENT_NWORLD_MINIMAP_UPDATE_ALLPOS);
    }

    // ---- The own farm ----

    /// <summary>More plots than before, or more of them with a bonus, are the prize of a raid.</summary>
    static void TakeFarm(sm_camp_update_finca_info data)
    {
        if (data.FincaData is not { PlotDatas: var plots }) return;
        var known = Home.pIslandVo.pFarmVo.pCellList;
        if (plots.Count > known.Count) Model.FightResultPop = 1;
        if (plots.Count(static plot => plot.AddRewardEndTime > 0) > known.Count(static cell => cell.pFarmPlotVo.pAddRewardEndTime > Deadline.Now))
            Model.FightResultPop = 2;
        Home.FullData(data.FincaData, init: false);
        RefreshWorld();
    }

    static void TakePlot(sm_camp_finca_opr_info data)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.NWorld_Farm))
            ZOLogger.Log(E_ZOLogType.NWorld, "verbose. farm plot {0}: {1}", data.Index, data.PlotData);
        Home.FullPlotData(data.Index, data.PlotData);
        RefreshWorld();
    }

    static void TakeIncome(sm_camp_finca_reward_info data)
    {
        Home.FullData(data.FincaData, init: false);
        RefreshWorld();
        UIItemFlyManager.FlyWind(WorldRules.FarmIncomeItem, FlyingCoins, Model.pFarmPiaoQianInitPos);
    }

    static void TakeBuffs(sm_camp_use_object data)
    {
        Model.AddBuffs(data.BuffDatas);
        TriggerEvent(EVENT_NWORLD_USE_BUFF_ITEM);
    }

    // ---- Raids ----

    static void TakeScan(sm_camp_show_fight_system_list data)
    {
        Model.NWorldRobInfoVo = new(data);
        TriggerEvent(EVENT_NWORLD_ROB_INFO_UPDATE);
    }

    static void TakeDefence(sm_camp_check_defense_info data)
    {
        Model.NWorldFarmWarDefenseInfoVo = new(data.DefenseData ?? new());
        TriggerEvent(EVENT_NWORLD_FARMWAR_MASS_DEFENSEINFO);
    }

    static void TakeBoost(sm_camp_buy_finca_fight data)
    {
        if (Model.NWorldRobInfoVo is not { } scan) return;
        scan.search_buy_count = data.BuyFincaFightCount;
        TriggerEvent(EVENT_NWORLD_ROB_BUF_FIGHT);
    }

    static void TakeRaid(sm_camp_finca_fight data)
    {
        if (Model.NWorldRobInfoVo is { } scan) (scan.day_finca_rob_num, scan.search_buy_count) = (data.DayFincaRobNum, data.BuyFincaFightCount);
    }

    static void TakeRaidReports(sm_camp_finca_fight_log data)
    {
        Model.FarmWarFightLogList.Refill(data.FightLog.Select(static log => new FarmWarFightLogVo(log)));
        Model.FarmWarFightLogRedPoint = false;      // only the page that shows them asks for them
        TriggerEvent(EVENT_NWORLD_FARMWAR_FIGHTLOG);
        UpdateRedPoints();
    }

    static void TakeNewRaidReport(sm_camp_finca_update_fight_log data)
    {
        Model.FarmWarFightLogRedPoint = true;
        TriggerEvent(EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT);
        UpdateRedPoints();
    }

    static void MarkEnemies(bool unread)
    {
        Model.isHaveEnemyInfoRedPoint = unread;
        TriggerEvent(EVENT_NWORLD_FARMWAR_UPDATE_RANK_REDPOINT);
        UpdateRedPoints();
    }

    static void TakeEnemies(sm_camp_show_fight_enemy_list data)
    {
        MarkEnemies(false);
        ShowRanking(data.FightUsers.OrderByDescending(static user => user.LastTime).Select(static user => new FarmWarRankDataVo(user)));
    }

    static void ShowRanking(IEnumerable<FarmWarRankDataVo> rows) => TriggerEvent(EVENT_NWORLD_FARMWAR_UPDATE_RANKLISTINFO, 1, rows.ToList());

    // ---- Mass attacks ----

    /// <summary>True for success; a refusal is shown.</summary>
    public static bool MassOprResoult(CREAT_MASS_RESULT result)
    {
        Toast(massResults, (int)result);
        return result == CREAT_MASS_RESULT.MassSucc;
    }

    static void ShowMass(CampMassUpdateTeamInfo mass)
    {
        Model.CampMassUpdateTeamInfo = mass;
        TriggerEvent(EVENT_NWORLD_FARMWAR_MASS_UPDATETEAMINFO);
    }

    static void TakeMassInvitation(sm_camp_mass_invite_info data)
    {
        var invitations = Model.CampMassInviteInfoVoList;
        int place = invitations.FindIndex(known => known.char_id == data.CharId);
        if (place < 0) invitations.Add(new(data));
        else invitations[place] = new(data);
        TriggerEvent(EVENT_NWORLD_FARMWAR_MASS_INVITEINFO);
    }

    static void TakeMassEntry(sm_camp_mass_enter_team data)
    {
        if (MassOprResoult(data.Result)) TakeMass(data.TeamInfo);
        else if (data.Result == CREAT_MASS_RESULT.MassNoTeam)       // called off, set out, or its time is over
        {
            Model.CampMassInviteInfoVoList.RemoveAll(static invitation => invitation.team_id == Model.massToEnter);
            TriggerEvent(EVENT_NWORLD_FARMWAR_MASS_INVITEINFO);
        }
    }

    static void TakeMass(camp_mass_update_team_info team)
    {
        Model.CampMassInviteInfoVoList.Clear();
        ShowMass(new(team ?? new()));
    }

    static void TakeMassHeroes(sm_camp_mass_change_waiter data)
    {
        TipsUIManager.Instance.Show("设置成功！");
        ShowMass(Model.CampMassUpdateTeamInfo);
    }

    static void TakeOnlineMembers(sm_camp_mass_online_member data)
    {
        Model.CampMassOnlineMemberList.Refill(data.MemberList.Select(static member => new CampMassOnlineMemberVo(member)));
        TriggerEvent(EVENT_NWORLD_FARMWAR_MASS_ONLINEMEMBERLIST);
    }

    static void TakeInvitedMember(sm_camp_mass_invite data)
    {
        Model.CampMassOnlineMemberList.Find(member => member.charId == data.CharId)?.isInvited = true;
        TriggerEvent(EVENT_NWORLD_FARMWAR_MASS_ONLINEMEMBERLIST);
    }

    static void TakeMassStart(sm_camp_mass_team_start data)
    {
        if (MassOprResoult(data.Result)) ShowMass(null);
    }
}
