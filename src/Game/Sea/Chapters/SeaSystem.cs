namespace Yunfan.Game;

/// <summary>The requests and answers of the sea's chapters: islands, chests, targets and fog events.</summary>
public partial class SeaSystem : Proxy<SeaSystem>
{
    const float _sendIslandEventOprTimeInterval = 1;

    float _lastSendIslandEventOprTime = float.MinValue;
    Tween _heldIslandEventOpr;
    /// <summary>The chapter whose entry page opens when its islands have come; 0 for none.</summary>
    int _entryChapter;

    static SeaModel Model => SeaModel.Instance;

    public override void OnInit()
    {
        Handle<sm_island_data>(GAME.G_SMIslandInfoList, TakeSea, "岛屿数据列表");
        Handle<sm_island_event_data_opr>(GAME.G_SMIslandEventOpr, TakeIslandAnswer, "操作岛屿返回");
        Handle<sm_island_show_chapter_event>(GAME.G_SMIslandShowChapterInfo, TakeAskedChapter, "查看章节数据返回");
        Handle<sm_island_event_update_data>(GAME.G_SMIslandEventUpdata, TakeIslands, "更新事件列表");
        Handle<sm_island_chapter_update_data>(GAME.G_SMIslandChapterUpdata, TakeChapter, "更新章节全岛屿数据");
        Handle<sm_island_get_chapter_reward>(GAME.G_SMIslandGetChapterReward, TakeChests, "领取章宝箱返回");
        Handle<sm_island_quick_chapter_reward>(GAME.G_SMIslandQuickChapterReward, TakeSweep, "请求章节扫荡");
        Handle<sm_island_get_chapter_first_reward>(GAME.G_SMIslandGetChapterFirstReward, TakeFirstReward, "领取首通奖励返回");
        Handle<sm_island_base_info_list>(GAME.G_SMIslandChapterBaseInfoList, TakeOverview, "上线推送章节基本数据");
        Handle<sm_island_update_next_fight>(GAME.G_SMIslandChapterUpdateNextFight, static _ => { }, "岛屿战斗推送完成进度");
        Handle<sm_island_update_next_time>(GAME.G_SMIslandUpdateNextTime, TakeNextCoin, "更新下次恢复时间");
        Handle<sm_island_get_goal_reward>(GAME.G_SMIslandGetGoalReward, TakeTarget, "请求领取目标奖励");
        Handle<sm_island_open_chapter>(GAME.G_SMIslandOpenChapter, static _ => { }, "开启章节返回");
        Handle<sm_island_fog_event>(GAME.G_SMIslandFogEventOpr, TakeFogAnswer, "岛屿迷雾事件操作返回");
        Handle<sm_island_update_fog_event>(GAME.G_SMIslandUpdateFogEvent, TakeFogEvents, "更新迷雾事件数据");
        Handle<sm_island_update_full_power>(GAME.G_SMIslandUpdateFullPower, TakeFullPower, "推送元气满满状态");
        HandleTax();
    }

    public override void OnReset()
    {
        _heldIslandEventOpr?.Kill();
        taxTimer?.Stop();
        _entryChapter = 0;
    }

    // ---- Requests ----

    /// <summary>At most one a second. One that comes too early goes out when the second is over, unless a newer one takes its place.</summary>
    public void SendIslandEventOpr(int islandID, int val)
    {
        _heldIslandEventOpr?.Kill();
        float wait = _lastSendIslandEventOprTime + _sendIslandEventOprTimeInterval - TimeHelper.Instance.GetTime();
        if (wait > 0) _heldIslandEventOpr = Tween.Call(wait, () => StrikeIsland(islandID, val), unscaled: true);
        else StrikeIsland(islandID, val);
    }

    /// <summary>The battle is offered: a strike that still waits would offer it again after a retreat.</summary>
    public void DropHeldIslandEventOpr() => _heldIslandEventOpr?.Kill();

    void StrikeIsland(int islandID, int val)
    {
        _lastSendIslandEventOprTime = TimeHelper.Instance.GetTime();
        Send(GAME.G_CMIslandEventOpr, new cm_island_event_data_opr { IslandEventId = islandID, Value = val });
        ZOLogger.Log(E_ZOLogType.SeaIsland, "请求操作岛屿，岛屿编号【{0}】, 参数【{1}】", islandID, val);
        var island = Model.GetSeaIslandVo(islandID);
        Model.SetLastSPAwardInfo(island?.GetSPFirstItemID() ?? 0, island?.GetSPFirstItemNum() ?? 0);
    }

    public void SendIslandShowChapterInfo(int chapter, bool isOpenSeaChapterEntryUI)
    {
        if (isOpenSeaChapterEntryUI) _entryChapter = chapter;
        ZOLogger.Log(E_ZOLogType.SeaIsland, "请求岛屿数据，章节【{0}】", chapter);
        Send(GAME.G_CMIslandShowChapterInfo, new cm_island_show_chapter_event { ChapterId = chapter });
    }

    public void DropEntryChapter() => _entryChapter = 0;

    public void SendIslandGetChapterReward(int chapterID, params IEnumerable<int> boxIndexList) =>
        Send(GAME.G_CMIslandGetChapterReward, new cm_island_get_chapter_reward { ChapterId = chapterID, BoxIndexs = { boxIndexList } });

    public void SendIslandWipeDown(int chapterID) =>
        Send(GAME.G_CMIslandQuickChapterReward, new cm_island_quick_chapter_reward { ChapterId = chapterID });

    public void SendIslandGetFirstAward(int chapterID) =>
        Send(GAME.G_CMIslandGetChapterFirstReward, new cm_island_get_chapter_first_reward { ChapterId = chapterID });

    /// <summary>Collects a target's reward; the index is its id less 1.</summary>
    public void cm_island_get_goal_reward(int index) =>
        Send(GAME.G_CMIslandGetGoalReward, new cm_island_get_goal_reward { IslandNumIndex = index });

    public void cm_island_open_chapter(bool isCostGold) => Send(GAME.G_CMIslandOpenChapter, new cm_island_open_chapter { IsCostGold = isCostGold });

    public void cm_island_fog_event(int chapterEventId, int value) =>
        Send(GAME.G_CMIslandFogEventOpr, new cm_island_fog_event { FogEventId = chapterEventId, Value = value }, onlyNow: true);

    /// <summary>Takes or refuses the fight with full power.</summary>
    public void cm_island_use_full_power(bool isUse) => Send(GAME.G_CMIslandUseFullPower, new cm_island_use_full_power { IsUse = isUse });

    // ---- Chapters and islands ----

    static void TakeSea(sm_island_data data)
    {
        Model.AddOrUpdateSeaIslandChapter(data.ChapterData);
        var (chapter, islands) = (data.ChapterData?.ChapterId ?? 0, data.ChapterData?.EventDatas.Count ?? 0);
        if (chapter < 1) ZOLogger.LogError(E_ZOLogType.SeaIsland, "上线 更新海岛数据异常，章【{0}】 数量【{1}】", chapter, islands);
        else ZOLogger.Log(E_ZOLogType.SeaIsland, "上线 更新海岛数据，章【{0}】 数量【{1}】", chapter, islands);
        Model.SetCurChapter(Math.Max(1, chapter));
        Model.pChapterEventDic.Clear();
        foreach (var fog in data.FogDatas) StoreFogEvent(new(fog));
        foreach (var drops in data.ChapterDrops) LootModel.Instance.UpdateLootData(drops);
        LootSystem.Instance.SendIslandGetAllDropItem();
        LoginModel.Instance.RecvSeaDataFinish();
    }

    static void TakeOverview(sm_island_base_info_list data)
    {
        foreach (var entry in data.InfoList)
        {
            var info = Model.GetOrAddSeaChapterBasicInfo(entry.ChapterId);
            (info.pIsFirstReward, info.pHasEvent) = (entry.IsFristReward, entry.HadEvent);
            info.SetRewardGetData(entry.BoxReward);
        }
        (Model.pIsland_num_flag, Model.pIsFightFullPower) = ([.. data.IslandNumFlag], data.IsFightFullPower);
    }

    void TakeAskedChapter(sm_island_show_chapter_event data)
    {
        if (data.ChapterData is not { ChapterId: var chapter }) return;
        Model.AddOrUpdateSeaIslandChapter(data.ChapterData);
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_UPDATE, chapter);
        if (chapter != _entryChapter) return;
        _entryChapter = 0;
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_DATA_READY, chapter);
    }

    static void TakeChapter(sm_island_chapter_update_data data)
    {
        if (data.ChapterData is not { } chapter) return;
        Model.AddOrUpdateSeaIslandChapter(chapter);
        if (Model.pCurChapter >= chapter.ChapterId) return;
        ZOLogger.Log(E_ZOLogType.SeaIsland, "开启新章节，章【{0}】 数量【{1}】", chapter.ChapterId, chapter.EventDatas.Count);
        Model.SetCurChapter(chapter.ChapterId);
    }

    static void TakeIslandAnswer(sm_island_event_data_opr data)
    {
        if (Model.UpdateSeaIsland(data.EventDatas) == null) return;
        EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_EVENT_OPR_DONE, data.IslandEventId, data.Items.ToItemInfos());
    }

    static void TakeIslands(sm_island_event_update_data data)
    {
        bool keyFound = false;
        foreach (var record in data.EventData)
        {
            var before = Model.GetSeaIslandVo(record.IslandEventId)?.pEventVo;
            bool isTreasure = before?.pEventType == IslandEventType.IslandTreasure;
            if (isTreasure && record.EventType != before.pEventType)
                ZOLogger.LogError(E_ZOLogType.SeaIsland, "服务器数据异常，岛【{0}】客户端保存的事件类型是【{1}】，服务器更新的是【{2}】",
                    record.IslandEventId, before.pEventType, record.EventType);
            var island = Model.UpdateSeaIsland(record);
            keyFound |= isTreasure && !before.pTreasureIsOpen && island.pEventVo.pTreasureIsOpen;
        }
        if (keyFound) EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_NEW_TREASURE_KEY);
    }

    // ---- Rewards ----

    static void ShowAward(List<ItemInfo> items, bool showExp = false) => items.ShowAsAward(showExp);

    static void TakeChests(sm_island_get_chapter_reward data)
    {
        foreach (int box in data.BoxIndexs) Model.GetOrAddSeaChapterBasicInfo(data.ChapterId).SetChapterRewardIsGetted(box);
        ShowAward(data.Items.ToItemInfos());
        EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_GET_REWARD, data.ChapterId, 0);
    }

    static void TakeSweep(sm_island_quick_chapter_reward data)
    {
        ShowAward(data.Items.ToItemInfos());
        EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_WIPE_DOWN_DONE, data.ChapterId);
    }

    static void TakeFirstReward(sm_island_get_chapter_first_reward data)
    {
        Model.GetOrAddSeaChapterBasicInfo(data.ChapterId).pIsFirstReward = true;
        ShowAward(data.Items.ToItemInfos());
        EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_GET_FIRST_AWARD_DONE, data.ChapterId);
    }

    static void TakeTarget(sm_island_get_goal_reward data)
    {
        Model.pIsland_num_flag = [.. data.IslandNumFlag];
        ShowAward(SeaModel.Merge(data.Items.ToItemInfos()));
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_TARGET_UPDATE);
    }

    static void TakeNextCoin(sm_island_update_next_time data) =>
        Model.pNextAutoGetIslandWipeDownCoinTime = TimeHelper.Instance.GetTime() + data.NextIslandQuickTime / 1000f;

    static void TakeFullPower(sm_island_update_full_power data)
    {
        Model.pIsFightFullPower = data.IsFightFullPower;
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_YQMM);
    }

    // ---- Fog events ----

    static void StoreFogEvent(SeaChapterEventVo fog)
    {
        if (fog.is_finish) Model.pChapterEventDic.Remove(fog.fog_event_id);
        else Model.pChapterEventDic[fog.fog_event_id] = fog;
    }

    static void TakeFogAnswer(sm_island_fog_event data)
    {
        if (data.EventDatas != null) StoreFogEvent(new(data.EventDatas));
        ShowAward(SeaModel.Merge(data.Items.ToItemInfos()));
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_EVENT_OPR_BACK);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.SeaIsland);
    }

    static void TakeFogEvents(sm_island_update_fog_event data)
    {
        foreach (var record in data.EventDatas)
        {
            var fog = new SeaChapterEventVo(record);
            if (fog.is_finish || fog.event_type == fog_eventType.FogEventBoss) StoreFogEvent(fog);
            else ReplaceItsKind(fog);
        }
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_EVENT_UPDATE);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.SeaIsland);
    }

    /// <summary>There may be many bosses, but only one robber, one box and one challenger.</summary>
    static void ReplaceItsKind(SeaChapterEventVo fog)
    {
        var held = Model.pChapterEventDic;
        foreach (var old in held.Values.Where(e => e.event_type == fog.event_type).ToList()) held.Remove(old.fog_event_id);
        if (held.TryAdd(fog.fog_event_id, fog)) return;
        ZOLogger.LogError(E_ZOLogType.SeaIsland, "主线事件, 数据异常，新收到的事件ID【{0}】类型【{1}】与 旧的类型【{2}】冲突",
            fog.fog_event_id, fog.event_type, held[fog.fog_event_id].event_type);
    }
}
