using static Yunfan.Game.PvpRankDefines;

namespace Yunfan.Game;

/// <summary>Sends the ladder's requests and takes its answers. The match itself is the battle's business.</summary>
public class PvpRankSystem : Proxy<PvpRankSystem>
{
    static PvpRankModel Model => PvpRankModel.Instance;

    public override void OnInit()
    {
        Handle<sm_waiter_use_formation>(GAME.G_SMWaiterUseTeamFormation, TakeAllFormations, "上线发送使用的阵型");
        Handle<sm_waiter_set_team_formation>(GAME.G_SMWaiterSetTeamFormation, TakeSavedFormations, "设置勇士队伍的匹配类型返回");
        Handle<sm_ladder_base_info>(GAME.G_SMLadderBaseInfo, TakeStanding, "我的天梯基本数据返回");
        Handle<sm_ladder_sort_list>(GAME.G_SMLadderSortList, TakeRanking, "请求天梯排行榜返回");
        Handle<sm_ladder_start_match>(GAME.G_SMLadderStartMatch, TakeSearchStart, "请求开始匹配返回");
        Handle<sm_ladder_exit_match>(GAME.G_SMLadderExitMatch, static _ => EndSearch(), "请求取消匹配返回");
        // The battle's own first message names both players again.
        Handle<sm_ladder_match_fight_info>(GAME.G_SMLadderMatchFightInfo, static _ => { }, "返回最终匹配结果");
        Handle<sm_ladder_get_grade_reward>(GAME.G_SMLadderGetGradeReward, TakeReward, "请求领取天梯阶段奖励返回");
        Handle<sm_ladder_fight_log_list>(GAME.G_SMLadderFightLogList, TakeLog, "请求查看战斗战报返回");
        Handle<sm_ladder_fight_update_is_open>(GAME.G_SMLadderUpdateIsOpen, TakeIsOpen, "更新天梯开启状态");
        listeners.On(EventName.EVENT_LOGIN_GAME_STATE_CHANGE, OnLoginGameStateChange);
    }

    void OnLoginGameStateChange()
    {
        if (LoginModel.Instance.pLoginGameState == LoginModel.E_LoginGameState.enterGame) RequestBaseInfo();
    }

    // ---- Requests ----

    public void RequestBaseInfo() => Send(GAME.G_CMLadderBaseInfo, new cm_ladder_base_info());
    public void RequestStartMatch(battle_match matchType) =>
        Send(GAME.G_CMLadderStartMatch, new cm_ladder_start_match { MatchType = matchType }, onlyNow: true);
    public void RequestExitMatch() => Send(GAME.G_CMLadderExitMatch, new cm_ladder_exit_match());

    /// <summary>Asks for the block of places after <paramref name="startRank"/>.</summary>
    public void RequestSortList(E_ZoneType zone, int startRank) =>
        Send(GAME.G_CMLadderSortList, new cm_ladder_sort_list { Zone = (int)zone, SortType = Ladder_Sort.LadderScore, StartRank = startRank });

    /// <summary>Rewards count from 1.</summary>
    public void RequestGetGradeReward(int index) => Send(GAME.G_CMLadderGetGradeReward, new cm_ladder_get_grade_reward { Index = index });

    public void RequestFightLogList(battle_match matchType) =>
        Send(GAME.G_CMLadderFightLogList, new cm_ladder_fight_log_list { MatchType = matchType });

    /// <param name="useIndex">Which of them is fought in from now on; -1 for no change.</param>
    public void SendSetTeamFormation(int useIndex, List<MTFormationVo> formationList)
    {
        if (formationList.Count == 0) return;
        var formations = formationList.Select(static formation => formation.GetData());
        Send(GAME.G_CMWaiterSetTeamFormation, new cm_waiter_set_team_formation { UseIndex = useIndex, Formations = { formations } });
    }

    // ---- Answers ----

    static void TakeAllFormations(sm_waiter_use_formation data)
    {
        if (data.AllData is not { } all) return;
        Model.UpdateUseFormation(all.TeamId, all.Formation);
        foreach (var formation in all.TeamFormation.SelectMany(static team => team.Formations)) Model.UpdateMTFormation(formation);
    }

    static void TakeSavedFormations(sm_waiter_set_team_formation data)
    {
        Model.UpdateUseFormation(data.UseTeamId, data.UseFormation);
        foreach (var formation in data.Formations) Model.UpdateMTFormation(formation);
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_FORMATION_UPDATE);
    }

    static void TakeStanding(sm_ladder_base_info data)
    {
        if (data.Info is not { } info) return;
        if (BattleLog.IsOn(E_SystemID.Ladder))
            ZOLogger.Log(E_ZOLogType.PvpRank, "更新基础信息：段位【{0}】星星【{1}】经验【{2}】赛季最高【{3}】生涯最高【{4}】胜场【{5}】败场【{6}】",
                info.GradeLevel, info.StarLevel, info.Exp, info.CurMaxGradeStar, info.MaxGradeStar, info.TotalWinCount, info.TotalLoseCount);
        Model.UpdatePlayerBaseInfo(info);
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.Ladder);
    }

    static void TakeRanking(sm_ladder_sort_list data)
    {
        Model.GetRanking((E_ZoneType)data.Zone).Take(data);
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_RANK_LIST_UPDATE);
    }

    static void TakeSearchStart(sm_ladder_start_match data)
    {
        if (data.Result is not (Ladder_Match_Result.MatchSucc or Ladder_Match_Result.MatchIng)) EndSearch();
    }

    static void EndSearch() => UIManager.Instance.GetUIPage<PvpRankSearchUI>()?.EndSearch();

    static void TakeReward(sm_ladder_get_grade_reward data)
    {
        data.Items.ToItemInfos().ShowAsAward();
        Model.pBaseDataVo.SetLadderRewardGetted(data.Index);
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_GET_GRADE_AWARD);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.Ladder);
    }

    static void TakeLog(sm_ladder_fight_log_list data)
    {
        Model.UpdateBattleLogList(data.MatchType, data.FightInfo);
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_BATTLE_LOG_UPDATE);
    }

    static void TakeIsOpen(sm_ladder_fight_update_is_open data)
    {
        ZOLogger.Log(E_ZOLogType.PvpRank, "更新开启状态【{0}】", data.IsStart);
        Model.SetLadderTimeOpenUpdate(data.IsStart);
        EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_TIME_OPEN_UPDATE);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.FuBen);      // the hub's arena shows it
    }
}
