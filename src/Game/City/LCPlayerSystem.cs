using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Builds, moves and pulls down: asks the server, and takes its answers into the player's city.</summary>
public class LCPlayerSystem : Proxy<LCPlayerSystem>
{
    const int BuiltSound = 60, LevelUpSound = 112, WindPieces = 15;

    static LCCityVo City => LCModel.Instance.pPlayerCityVo;

    public override void OnInit()
    {
        Handle<sm_build_list_info>(GAME.G_SMBuildListInfo, TakeCity, "城市建筑数据列表");
        Handle<sm_build_create>(GAME.G_SMBuildCreate, TakeNewBuilding, "建造建筑返回");
        Handle<sm_build_up_level>(GAME.G_SMBuildUpLevel, TakeLevel, "建筑升级返回");
        Handle<sm_build_move>(GAME.G_SMBuildMove, TakeMove, "移动建筑返回");
        Handle<sm_build_update_data_list>(GAME.G_SMBuildUpdateList, TakeBuildings, "批量更新建筑");
        Handle<sm_build_broken>(GAME.G_SMBuildBroken, TakeSale, "销毁建筑返回");
        Handle<sm_build_island_update_grid_list>(GAME.G_SMBuildIslandUpdateGrid, TakeGround, "更新岛屿的默认地块数据");
        Handle<sm_build_set_road>(GAME.G_SMBuildSetRoad, TakeRoads, "设置道路返回");
        Handle<sm_build_up_star>(GAME.G_SMBuildUpStar, TakeStar, "建筑升星");
        Handle<sm_build_show_reward>(GAME.G_SMBuildShowReward, TakeReady, "推送可以更新显示奖励了");
        Handle<sm_build_get_one_reward>(GAME.G_SMBuildGetOneReward, TakeReward, "请求领取单个建筑奖励");
        Handle<sm_build_product_ride>(GAME.G_SMBuildProductRide, TakeRideOrder, "请求生产座驾");
        Handle<sm_build_cancle_product>(GAME.G_SMBuildCancleProduct, TakeCancelledOrder, "请求取消生产");
    }

    // ---- Requests. Nothing changes here before the server has answered. ----

    public void SendBuildCreate(int buildId, int gridId, int dir)
    {
        Send(GAME.G_CMBuildCreate, new cm_build_create { BuildId = buildId, GridIndex = gridId, Dir = dir });
        if (GuideManager.BuildTriggers.TryGetValue(buildId, out int trigger)) GuideManager.Instance.SaveEventTriggerGuide(trigger);
    }

    public void SendBuildUpLevel(int buildObjId)
    {
        if (City.GetBuildingVoByObjID(buildObjId) is { pConfigID: BuildingID_201, pLevel: 2 })
            GuideManager.Instance.SaveEventTriggerGuide(GuideManager.SecondHallLevel);
        PersonModel.Instance.RefreshLastPower();
        Send(GAME.G_CMBuildUpLevel, new cm_build_up_level { BuildObjId = buildObjId });
    }

    public void SendBuildingMove(int buildObjId, int gridID) =>
        Send(GAME.G_CMBuildMove, new cm_build_move { BuildObjId = buildObjId, GridIndex = gridID, Dir = 1 });
    public void SendBuildBroken(int buildObjId) => Send(GAME.G_CMBuildBroken, new cm_build_broken { BuildObjId = buildObjId });
    public void PromoteBuildStar(int buildObjId) => Send(GAME.G_CMBuildUpStar, new cm_build_up_star { BuildObjId = buildObjId });
    public void SendGetOneBuildReward(int objid) => Send(GAME.G_CMBuildGetOneReward, new cm_build_get_one_reward { BuildObjId = objid });
    public void SendProduceRide(int rideId) => Send(GAME.G_CMBuildProductRide, new cm_build_product_ride { RideId = rideId });
    public void SendCancelProduceRide(int buildObjId) => Send(GAME.G_CMBuildCancleProduct, new cm_build_cancle_product { BuildObjId = buildObjId });

    /// <summary>All roads that were painted, at once.</summary>
    public void SendCitySetRoad()
    {
        var message = new cm_build_set_road();
        var roads = new List<byte>();
        foreach (var (coord, road) in LCMgr.Instance.GetMainModule<LCModuleRoadEdit>()?.GetEditRoadDataDic() ?? new Dictionary<Vector2Int, int>())
            if (City.TryGetGridIDByGridCoord(coord, out int grid))
            {
                message.Pos.Add(grid);
                roads.Add((byte)Math.Max(0, road));
            }
        if (roads.Count == 0) return;
        message.RoadList = ByteString.CopyFrom([.. roads]);
        Send(GAME.G_CMBuildSetRoad, message);
    }

    // ---- Answers ----

    /// <summary>Shows what has changed. With buildings come and go the things that they allow.</summary>
    static void Refresh(bool functions = false)
    {
        LCMgr.Instance.TestUpdateMainCity();
        if (functions) LCCityVo.UpdateBuildingFunctionData();
    }

    static void TakeCity(sm_build_list_info data)
    {
        City.SetCityMapVersion(data.WorldVersion);
        City.SetGridNum(NoteGround(data.GridNum));
        City.ReplaceBuildingData(data.BuildList);
        City.InitRoadData(data.RoadList.Span);
        LoginModel.Instance.RecvCityMapDataFinish();
        Refresh(functions: true);
    }

    /// <summary>The server doesn't count the grids that the map gives to every city.</summary>
    static int NoteGround(int count) => LootModel.Instance.pRealPlayerGridNum = count + City.GetMapSo().GetOffsetGridNum();

    static void TakeGround(sm_build_island_update_grid_list data)
    {
        int count = NoteGround(data.GridNum);
        // Floor that was won at sea has to fly in first.
        if (LootMgr.IsNeedAbsorb()) return;
        City.SetGridNum(count);
        Refresh();
    }

    static void TakeNewBuilding(sm_build_create data)
    {
        City.UpdateBuildingData(data.BuildInfo);
        Refresh();
        AudioManager.Instance.PlaySound(BuiltSound);
        GuideManager.Instance.ReTryStep();
    }

    static void TakeBuildings(sm_build_update_data_list data)
    {
        City.UpdateBuildingData(data.BuildInfo);
        Refresh(functions: true);
        GuideManager.Instance.ReTryStep();
    }

    static void TakeLevel(sm_build_up_level data)
    {
        City.UpdateBuildingData(data.BuildInfo);
        Refresh(functions: true);
        if (City.GetBuildingVoByObjID(data.BuildInfo.BuildObjId) is not { } building) return;
        // A garage's new level is news only when it opens a new mount. The hall has a page of its own.
        bool quiet = building.pConfigID == BuildingID_206 && building.GetBuildingLevelConfigVo()?.pTableData.UnLockCarID == 0;
        if (!quiet && building.pConfigID != BuildingID_201) UIManager.Instance.OpenPage(nameof(BuildingUpLevelSuccess2022), building);
        if (!quiet) AudioManager.Instance.PlaySound(LevelUpSound);
        PersonModel.Instance.ShowPowerChangeTips();
        EventManager.TriggerEvent(EventName.EVENT_BUILD_UP_LEVEL, building);
    }

    static void TakeMove(sm_build_move data)
    {
        City.UpdateBuildingData(data);
        EventManager.TriggerEvent(EventName.EVENT_BUILD_MOVE, data.BuildObjId);
        Refresh();
    }

    static void TakeSale(sm_build_broken data)
    {
        City.RemoveBuildingData(data.BuildObjId);
        data.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_BUILD_BROKEN, data.BuildObjId);
        Refresh(functions: true);
    }

    static void TakeRoads(sm_build_set_road data)
    {
        City.UpdateRoadData(data.RoadList.Span, data.Pos);
        LCMgr.Instance.GetMainModule<LCModuleRoadEdit>()?.ClearEditRoadCache();
        Refresh();
    }

    static void TakeStar(sm_build_up_star data)
    {
        if (City.UpdateBuildingStarNum(data.BuildObjId, data.Star) is { } building)
            EventManager.TriggerEvent(EventName.EVEVT_BUILD_UP_STAR, building);
        Refresh(functions: true);
    }

    static void TakeReady(sm_build_show_reward data)
    {
        foreach (var reward in data.BuildShowDatas) City.UpdateBuildingShowRewardState(reward);
        Refresh();
    }

    static void TakeReward(sm_build_get_one_reward data)
    {
        // The label knows where the things lie; they fly from there.
        var model = LCModel.Instance;
        if (LCMgr.Instance.GetMainModule<LCModuleBuildingUI>()?.GetItem(data.BuildObjId) is { } label)
            model._ProduceFlyInitPos = label.GetRewardPos();
        City.UpdateBuildingHadRewardState(data.BuildObjId, false);
        var others = new Dictionary<int, long>();
        foreach (var item in data.Items)
            if (BagConfig.Instance.GetConfig(item.ItemId)?.type == TableItemTypeEnum.currency)
                UIItemFlyManager.FlyWind(item.ItemId, WindPieces, model._ProduceFlyInitPos);
            else others[item.ItemId] = others.GetValueOrDefault(item.ItemId) + item.Num;
        if (others.Count > 0) UIItemFlyManager.FlyBezier(others, model._ProduceFlyInitPos);
        Refresh();
    }

    static void TakeRideOrder(sm_build_product_ride data)
    {
        if (LCModel.Instance.GetPlayerFirstBuildingByBuildingID(BuildingID_206, false) is not { } garage) return;
        City.UpdateBuildingProduceItemLis(garage.pObjID, data.RideId, data.NextRewardTime);
        EventManager.TriggerEvent(EventName.EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE, garage);
        Refresh();
    }

    static void TakeCancelledOrder(sm_build_cancle_product data)
    {
        if (City.UpdateBuildingProduceCancel(data.BuildObjId) is { } garage)
            EventManager.TriggerEvent(EventName.EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE, garage);
        Refresh();
    }

    /// <summary>Buildings that the server has set back, and what came out of them.</summary>
    public void HandleBuildingReset(IEnumerable<int> buildObjIds, IEnumerable<build_item> items, IEnumerable<int> waiterObjIDs)
    {
        foreach (var hero in waiterObjIDs.Select(PersonModel.Instance.GetPerson).OfType<PersonVo>()) hero.buildingObjId = 0;
        foreach (int id in buildObjIds)
            if (City.ResetBuildingData(id) is { } building) EventManager.TriggerEvent(EventName.EVENT_RESET_BUILING, building);
        var rewards = items.ToItemInfos();
        TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(rewards);
        Refresh(functions: true);
    }
}
