using static Yunfan.Game.EventManager;
using static Yunfan.Game.EventName;

namespace Yunfan.Game;

// The answers about teams against a boss.
public partial class NWorldSystem
{
    const int Joined = 1;

    static readonly string[] joinResults =
        ["失败", "加入队伍成功", "战力不足", "房间不存在", "房间已满", "不可用的位置", "次数不足", "队伍被占用", "体力不足", "出阵勇士不能为空"];

    static CampUserInfoVo Member => CampModel.Instance.CampUserInfo;

    void HandleTeams()
    {
        Handle<sm_camp_team_boss_info>(GAME.G_SMCampTeamBossInfo, TakeTeamBosses, "请求组队boss信息");
        Handle<sm_camp_invite_boss_team>(GAME.G_SMCampTeamBossInviteInfo, TakeTeamInvitation, "新的boss开启");
        Handle<sm_camp_simple_team_list>(GAME.G_SMCampSimpleTeamList, TakeTeams, "请求简单的队伍列表");
        Handle<sm_camp_creat_team>(GAME.G_SMCampCreatTeam, TakeNewTeam, "请求创建队伍");
        Handle<sm_camp_enter_team>(GAME.G_SMCampEnterTeam, TakeEntry, "请求进入队伍");
        Handle<sm_camp_update_team_data>(GAME.G_SMCampUpDateTeamData, static data => TakeTeam(data.TeamData), "主动更新队伍内数据");
        Handle<sm_camp_exit_team>(GAME.G_SMCampExitTeam, TakeExit, "请求退出队伍");
        Handle<sm_camp_set_auto_enter_team>(GAME.G_SMCampSetAutoEnterTeam, TakeAutoEntry, "请求设置自动加入其他人队伍");
        Handle<sm_camp_auto_enter_team>(GAME.G_SMCampAutoEnterTeam,
            static data => CountTeams(data.DayOpenTeamNum, data.DayHelpTeamNum, Member.day_team_boss_num), "被自动拉入队伍");
        Handle<sm_camp_update_level_boss_data>(GAME.G_SMCampUpdateLevelBossData, TakeTeamResult, "更新等级boss数据");
        Handle<sm_camp_get_level_boss_reward>(GAME.G_SMCampGetLevelBossReward, TakeTeamReward, "请求领取等级boss奖励返回");
    }

    static void CountTeams(int opened, int helped, int bosses) =>
        (Member.day_open_team_num, Member.day_help_team_num, Member.day_team_boss_num) = (opened, helped, bosses);

    /// <summary>The fleets' listeners also show the team: they get the number 0 and no fleet.</summary>
    static void TeamChanged() => TriggerEvent(EVENT_NWORLD_UPDATE_MY_LINE_DATA, 0, null);

    static void TakeTeamBosses(sm_camp_team_boss_info data)
    {
        foreach (var boss in data.Infos) Model.NworldTeamBossInfoVoDic[boss.Level] = new(boss);
        TriggerEvent(EVENT_NWORLD_UPDATE_TEAMBOSS_INFOVO);
    }

    static void TakeTeamInvitation(sm_camp_invite_boss_team data)
    {
        Model.NWorldTeamBossInvite = new(data);
        TriggerEvent(EVENT_NWORLD_UPDATE_TEAMBOSS_INVITE);
    }

    static void TakeTeams(sm_camp_simple_team_list data)
    {
        Model.CampSimpleTeamDataVoList.Refill(data.TeamDatas.Select(static team => new CampSimpleTeamDataVo(team)));
        TriggerEvent(EVENT_NWORLD_UPDATE_TEAMHELPLIST);
    }

    /// <summary>Null for none. A team takes one of the player's fleets until it has fought.</summary>
    static void StoreTeam(camp_team_data data)
    {
        var team = Model.pTeamData = data == null ? null : new(data);
        if (team == null) return;
        if (team.items.Count == 0) Model.UpdateMyTeam(team);
        else Model.ExitMyTeam(team.team_id);
    }

    static void TakeTeam(camp_team_data team)
    {
        StoreTeam(team);
        TriggerEvent(EVENT_NWORLD_UPDATE_MYTEAM);
    }

    static void TakeNewTeam(sm_camp_creat_team data)
    {
        CountTeams(data.DayOpenTeamNum, data.DayHelpTeamNum, data.DayTeamBossNum);
        TakeTeam(data.TeamData);
        Pages.ClosePage(nameof(NWorldSearchUI));
        Pages.OpenPage(nameof(NWorldTeamWarInfoUI));
    }

    static void TakeEntry(sm_camp_enter_team data)
    {
        Toast(joinResults, data.Result);
        if (data.Result != Joined)
        {
            Instance.SendCampSimpleTeamList(Line_move_type.MoveTeamBoss);       // the team may have gone since it was listed
            return;
        }
        CountTeams(data.DayOpenTeamNum, data.DayHelpTeamNum, data.DayTeamBossNum);
        TakeTeam(data.TeamData);
        Pages.ClosePage(nameof(NWorldTeamHelpUI));
        Pages.OpenPage(nameof(NWorldTeamWarInfoUI));
    }

    static void TakeExit(sm_camp_exit_team data)
    {
        Model.ExitMyTeam(data.TeamId);
        Pages.ClosePage(nameof(NWorldTeamWarInfoUI));
        Model.pTeamData = null;
        CountTeams(data.DayOpenTeamNum, data.DayHelpTeamNum, data.DayTeamBossNum);
        TeamChanged();
    }

    static void TakeAutoEntry(sm_camp_set_auto_enter_team data)
    {
        Member.is_auto_enter_team = data.AutoEnterTeamId;
        TriggerEvent(EVENT_NWORLD_UPDATE_AUTOENTERTEAM);
    }

    static void TakeTeamResult(sm_camp_update_level_boss_data data)
    {
        TakeTeam(data.LevelBossData);
        TeamChanged();
    }

    static void TakeTeamReward(sm_camp_get_level_boss_reward data)
    {
        if (data.Items.Count == 0) return;
        TipsUIManager.Instance.ShowAwardPageUI(data.Items.ToItemInfos());
        Model.pTeamData = null;
        TeamChanged();
    }
}
