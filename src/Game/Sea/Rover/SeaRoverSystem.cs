namespace Yunfan.Game;

public class SeaRoverSystem : Proxy<SeaRoverSystem>
{
    static SeaRoverModel Model => SeaRoverModel.Instance;

    public override void OnInit()
    {
        Handle<clear_sea_side_info>(GAME.G_SMClearSeaSideData, static data => Model.pClearSeaSideInfoVo = new(data), "肃清海域基础数据");
        Handle<sm_clear_sea_side_stage_data>(GAME.G_SMClearSeaSideStageData, TakeFleet, "肃清海域轮次数据");
        Handle<sm_clear_sea_side_stage_challenge>(GAME.G_SMClearSeaSideChallenge, static _ => { }, "请求战斗");
        Handle<sm_clear_sea_side_stage_landmark>(GAME.G_SMClearSeaSideLandmarkData, TakeLandmarks, "请求里程碑数据");
        Handle<sm_clear_sea_side_collect_landmark_reward>(GAME.G_SMClearSeaSideCollectLandmarkReward, TakeReward, "领取里程碑奖励");
        Handle<sm_clear_sea_side_unlock_landmark>(GAME.G_SMClearSeaSideUnlockLandmark, TakeUnlocked, "解锁里程碑");
    }

    public void cm_searover_grade_info(int grade) => Send(GAME.G_CMClearSeaSideStageData, new cm_clear_sea_side_stage_data { StageId = (uint)grade });

    public void cm_searover_fight(int shipID) => Send(GAME.G_CMClearSeaSideChallenge,
        new cm_clear_sea_side_stage_challenge { StageId = (uint)(Model.pClearSeaSideInfoVo?.stage_id ?? 0), MonsterIndex = (uint)shipID },
        onlyNow: true);

    /// <summary>Asks for the milestones.</summary>
    public void cm_searover_rank_list() => Send(GAME.G_CMClearSeaSideLandmarkData, new cm_clear_sea_side_stage_landmark());

    public void cm_searover_get_milepost(int id) =>
        Send(GAME.G_CMClearSeaSideCollectLandmarkReward, new cm_clear_sea_side_collect_landmark_reward { Id = (uint)id });

    static void TakeFleet(sm_clear_sea_side_stage_data data)
    {
        Model.pClearSeaSideInfoVo = new(data.Info ?? new());
        EventManager.TriggerEvent(EventName.EVENT_SEAROVER_GRADE_INFO_UPDATE);
    }

    static void TakeLandmarks(sm_clear_sea_side_stage_landmark data)
    {
        Model.pLandmarkList.Clear();
        Model.pLandmarkList.AddRange(data.List.Select(static landmark => new ClearSeaSideLandmarkInfoVo(landmark.Id, landmark.Collected)));
    }

    static void TakeUnlocked(sm_clear_sea_side_unlock_landmark data)
    {
        foreach (uint id in data.Ids) Reach(id);
    }

    static ClearSeaSideLandmarkInfoVo Reach(uint id)
    {
        if (Model.GetLandmarkVoById((int)id) == null) Model.pLandmarkList.Add(new(id));
        return Model.GetLandmarkVoById((int)id);
    }

    static void TakeReward(sm_clear_sea_side_collect_landmark_reward data)
    {
        Reach(data.Id).collected = true;
        TipsUIManager.Instance.ShowAwardPageUI(data.Items.ToItemInfos());
        EventManager.TriggerEvent(EventName.EVENT_SEAROVER_MILEPOST_UPDATE);
    }
}
