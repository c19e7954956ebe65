using static Yunfan.Game.EventManager;
using static Yunfan.Game.EventName;

namespace Yunfan.Game;

// The answers about marches, their targets and their reports.
public partial class NWorldSystem
{
    const float FollowSpeed = 30, FollowAcceleration = 20;

    /// <summary>By <see cref="camp_move_line_result"/>.</summary>
    static readonly string[] moveResults =
    [
        "外派成功！", "外派失败！出战勇士数过多", "外派失败！没有加入联盟", "外派失败！错误的联盟", "外派失败！错误的外派类型",
        "外派失败！不存在的触发队伍编号", "外派失败！这是vip月卡才能使用的队伍", "外派失败！位置已经被占用", "外派失败！不存在的资源编号",
        "外派失败！体力不足", "外派失败！勇士不可用", "外派失败！没有找到出发坐标", "外派失败！boss已经消失", "外派失败！已经挑战过boss了",
        "外派失败！boss信息异常", "外派失败！等级不足", "外派失败！队伍战力不足", "外派失败！消耗货币不足", "外派失败！已有队伍前往该目标！",
        "采集队伍数已满",
    ];

    static NWorldModel Model => NWorldModel.Instance;
    static UIManager Pages => UIManager.Instance;

    void HandleMarches()
    {
        Handle<sm_camp_move_line_list>(GAME.G_SMCampMoveLineList, TakeLinesInView, "请求屏幕内的行军路线");
        Handle<sm_camp_check_line_info>(GAME.G_SMCampCheckLineInfo,
            static data => TriggerEvent(EVENT_NWORLD_CHECK_LINE_INFO_BACK, new CampCheckLineInfoVo(data)), "请求查看特定目标的行军");
        Handle<sm_camp_start_move_line>(GAME.G_SMCampStartMoveLine, TakeStart, "请求开始行军");
        Handle<sm_camp_update_line_data>(GAME.G_SMCampLineDataUpData, TakeLine, "更新行军路线数据");
        Handle<sm_camp_move_line_quick_finish>(GAME.G_SMCampMoveLineQuickFinish,
            static data => TriggerEvent(EVENT_NWORLD_MOVELINE_ADDSPEED_BACK, data.LineId), "请求快速完成行军");
        Handle<sm_camp_move_line_back>(GAME.G_SMCampMoveLineBack, static _ => { }, "请求行军返航");
        Handle<sm_camp_get_line_reward>(GAME.G_SMCampGetLineReward, TakeLoad, "请求领取行军奖励");

        Handle<sm_camp_res_list>(GAME.G_SMCampResList, static _ => { }, "请求资源点列表");
        Handle<sm_camp_many_res_data>(GAME.G_SMCampManyResData, TakePoints, "请求单个资源点数据");
        Handle<sm_camp_update_base_info>(GAME.G_SMCampUpdataBaseInfo, static data => Model.TradeWarMaxLevel = data.MaxPersionTradeLevel, "更新阵营基础数据");
        Handle<sm_camp_boss_data>(GAME.G_SMCampBossData, TakeBoss, "请求阵营boss数据");
        Handle<sm_camp_boss_person_rank_list>(GAME.G_SMCampBossRankList, TakeBossRanking, "请求阵营boss个人伤害排行榜");

        Handle<sm_camp_user_fight_log>(GAME.G_SMCampFightLog, TakeReports, "请求阵营战报列表");
        Handle<sm_camp_add_new_fight_log>(GAME.G_SMCampAddNewFightLog, TakeNewReport, "新增战斗报文数据");
        Handle<sm_camp_user_seek_fight_log>(GAME.G_SMCampSeekFightLog, static data => ReportsSeenUntil(data.LastSeekTime), "请求更新查看战报日志时间");
        Handle<sm_camp_delete_all_fight_log>(GAME.G_SMCampDeleteAllFightLog, TakeDeletion, "请求一键删除战斗日志");
    }

    /// <summary>The alliance's tab is the door to the map, and shows its points too.</summary>
    public static void UpdateRedPoints()
    {
        TriggerEvent(EVENT_RED_POINT_UPDATE, E_SystemID.NWorld);
        CampSystem.UpdateRedPoints();
    }

    static void Toast(string[] texts, int code)
    {
        if (texts.ElementAtOrDefault(code) is { } text) TipsUIManager.Instance.Show(text);
    }

    /// <summary>The world map's share of the state that the alliance gets at login: marches, farm, rally, boosts and team.</summary>
    public void TakeSnapshot(sm_camp_user_info data)
    {
        foreach (var fleet in data.LineDatas)
        {
            NWModel.Instance.UpdateSelfCampLineData(fleet.Pos, fleet.LineData);
            Model.UpdateMeCampQueuePosData(new(fleet));
        }
        Model.TradeWarMaxLevel = data.MaxPersionTradeLevel;
        Model.pSelfAllDataVo.FullData(data.FincaData, init: true);
        Model.NWorldFarmRewardBuffDic.Clear();
        Model.AddBuffs(data.BuffInfos);
        TakeTeam(data.BossTeamData);
        ShowMass(data.MassTeamInfo == null ? null : new(data.MassTeamInfo));
        SendCampFightLog();     // red points tell of fights that the player has missed
        RefreshWorld();
    }

    // ---- Marches: each is known twice, to the map and to the pages ----

    public static void PrintMoveResult(camp_move_line_result moveRet) => Toast(moveResults, (int)moveRet);

    static void StoreLine(int pos, camp_line_data line)
    {
        NWModel.Instance.UpdateSelfCampLineData(pos, line);
        Model.UpdateCampLineData(pos, line);
    }

    static void TakeLinesInView(sm_camp_move_line_list data)
    {
        NWModel.Instance.ForgetLinesMissingIn(data);
        NWModel.Instance.UpdateLineDataList(data.LineDatas);
    }

    static void TakeStart(sm_camp_start_move_line data)
    {
        PrintMoveResult(data.MoveResult);
        if (data is not { MoveResult: camp_move_line_result.OprSucc, Pos: > 0, LineData: not null }) return;
        StoreLine(data.Pos, data.LineData);
        NWMgr.Instance.FollowLineShip(data.LineData.LineId, FollowSpeed, FollowAcceleration);
    }

    static void TakeLine(sm_camp_update_line_data data)
    {
        if (data.LineData == null) return;
        StoreLine(data.LineData.Pos, data.LineData.LineData);
        Pages.ClosePage(nameof(NWorldMoveLineInfoUI));
        UpdateRedPoints();
    }

    static void TakeLoad(sm_camp_get_line_reward data)
    {
        data.Items.ToItemInfos().ShowAsAward();
        Model.OnMeCampLineRewarded(data.LineId);
        UpdateRedPoints();
    }

    // ---- Targets ----

    static void TakePoints(sm_camp_many_res_data data)
    {
        foreach (var point in data.ResData) Model.CampResDataDic[point.ResId] = new(point);
        TriggerEvent(EVENT_NWORLD_UPDATE_RESDATALIST);
    }

    static void TakeBoss(sm_camp_boss_data data)
    {
        Model.CampBossDataVo = new(data);
        TriggerEvent(EVENT_NWORLD_UPDATE_CAMPBOSS);
        if (data is { BossSearchId: > 0, EndTime: > 0 }) return;
        Pages.ClosePage(nameof(NWorldBossHurtRankUI));
        Pages.ClosePage(nameof(NWorldBossInfoDescUI));
        Pages.ClosePage(nameof(NWorldBossInfoUI));
    }

    static void TakeBossRanking(sm_camp_boss_person_rank_list data)
    {
        Model.CampBossHurtRankList.Refill(data.Datas.Select(static (row, index) => new UserRankDataVo(row, index + 1)));
        (Model.CampBossHurtRank_MyHurt, Model.CampBossHurtRank_MyRank) = (data.MeDmg, data.MeRank);
        TriggerEvent(EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST);
    }

    // ---- Reports ----

    static void TakeReports(sm_camp_user_fight_log data)
    {
        var fights = data.FightLogs.Where(static log => log is { FightLog: not null, LineType: Line_move_type.MoveRes });
        Model.CampFightLogVoList.Refill(fights.Select(static log => new CampFightLogVo(log)));
        ReportsSeenUntil(data.LastSeekTime);
    }

    static void TakeNewReport(sm_camp_add_new_fight_log data)
    {
        if (data.FightLog != null) Model.CampFightLogVoList.Insert(0, new(data.FightLog));
        ReportsChanged();
    }

    static void TakeDeletion(sm_camp_delete_all_fight_log data)
    {
        Model.CampFightLogVoList.Clear();
        ReportsChanged();
    }

    static void ReportsSeenUntil(long time)
    {
        Model.CampFightLogLastSeetTime = time;
        ReportsChanged();
    }

    static void ReportsChanged()
    {
        TriggerEvent(EVENT_NWORLD_UPDATE_FIGHTLOG);
        UpdateRedPoints();
    }
}
