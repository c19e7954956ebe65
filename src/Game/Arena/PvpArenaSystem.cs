namespace Yunfan.Game;

/// <summary>Sends the arena's requests and takes its answers. The server decides every fight.</summary>
public class PvpArenaSystem : Proxy<PvpArenaSystem>
{
    const int FlyingCoins = 10;

    static PvpArenaConfig Arena => PvpArenaConfig.Instance;

    public override void OnInit()
    {
        Handle<sm_arena_base_info>(GAME.G_SMArenaBaseInfo, TakeBaseInfo, "竞技场基础信息");
        Handle<sm_arena_fight_list>(GAME.G_SMArenaFightList, TakeRooms, "竞技场可挑战列表返回");
        Handle<sm_arena_fight>(GAME.G_SMArenaFight, TakeFight, "竞技场开始挑战返回");
        Handle<sm_arena_quick_fight>(GAME.G_SMArenaQuickFight, TakeSweep, "竞技场开始扫荡返回");
        Handle<sm_arena_buy_fight_count>(GAME.G_SMArenaBuyFightCount, TakePurchase, "竞技场购买挑战次数返回");
        Handle<sm_arena_fight_record>(GAME.G_SMArenaFightRecordList, TakeRecords, "竞技场挑战记录返回");
        Handle<sm_arena_add_fight_record>(GAME.G_SMArenaAddFightRecord, TakeRecord, "竞技场添加战斗记录");
        Handle<sm_arena_getTimeReward>(GAME.G_SMArenaGetTimeReward, TakeCoins, "领取竞技场奖励返回");
        Handle<sm_arena_update_fight_count>(GAME.G_SMArenaUpdateFightCount, TakeCount, "更新竞技场挑战次数");
        Handle<sm_arena_update_fight_roomId>(GAME.G_SMArenaUpdateRoomPos, static data => Arena.curFightPos = data.FightPos, "更新竞技场房间位置");
    }

    // ---- Requests ----

    public void SendArenaFightList() => Send(GAME.G_CMArenaFightList, new cm_arena_fight_list());
    public void SendRefreshFightList(int level) => Send(GAME.G_CMArenaRefreshRoomList, new cm_arena_refresh_fight_list { ArenaLevel = level });

    /// <summary>Later somebody else may hold the room.</summary>
    public void SendArenaFight(int pos) => Send(GAME.G_CMArenaFight, new cm_arena_fight { FightPos = pos }, onlyNow: true);

    public void SendArenaQuickFight(int pos) => Send(GAME.G_CMArenaQuickFight, new cm_arena_quick_fight { FightPos = pos });
    public void SendArenaBuyFightCount() => Send(GAME.G_CMArenaBuyFightCount, new cm_arena_buy_fight_count());
    public void SendArenaFightRecord() => Send(GAME.G_CMArenaFightRecordList, new cm_arena_fight_record());
    public void SendGetReward() => Send(GAME.G_CMArenaGetTimeReward, new cm_arena_getTimeReward());

    // ---- Answers ----

    static void TakeBaseInfo(sm_arena_base_info data)
    {
        (Arena.curFightCount, Arena.dayBuyCount, Arena.curFightPos) = (data.CurFightCount, data.DayBuyCount, data.CurFightPos);
        Arena.SetReward(data.CurArenaReward, data.CurRewardOvertime);
        Arena.addFightCountTime.Milliseconds = data.AddFightCountTime;
        EventManager.TriggerEvent(EventName.EVENT_PVPARENA_BASEDATA_CALLBACK);
    }

    static void TakeRooms(sm_arena_fight_list data)
    {
        Arena.fightList.Clear();
        Arena.fightList.AddRange(data.FightList.Reverse().Select(static room => new PvpRoomVo(room)));
        EventManager.TriggerEvent(EventName.EVENT_PVPARENA_FIGHTLIST_CALLBACK);
    }

    static void TakeFight(sm_arena_fight data)
    {
        string refusal = data.Result switch
        {
            Arena_Result.ArenaFightNoStart => "开启战斗失败",
            Arena_Result.ArenaFightNoWaiter => "没有出战的勇士",
            Arena_Result.ArenaFightSelf => "不能挑战自己",
            Arena_Result.ArenaFightCantFight => "不可攻击的房间号",
            Arena_Result.ArenaFightNoCount => "没有挑战次数",
            _ => null,
        };
        if (refusal != null)
        {
            TipsUIManager.Instance.Show(refusal);
            return;
        }
        (Arena.curFightCount, Arena.curFightPos) = (data.CurFightCount, data.FightPos);
        EventManager.TriggerEvent(EventName.EVENT_PVPARENA_FIGHT_CALLBACK);
    }

    static void TakeSweep(sm_arena_quick_fight data)
    {
        Arena.curFightCount = data.CurFightCount;
        data.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_PVPARENA_FIGHT_CALLBACK);
    }

    static void TakePurchase(sm_arena_buy_fight_count data)
    {
        (Arena.curFightCount, Arena.dayBuyCount) = (data.CurFightCount, data.DayBuyCount);
        EventManager.TriggerEvent(EventName.EVENT_PVPARENA_BUYROOMNUM_CALLBACK);
    }

    static void TakeCount(sm_arena_update_fight_count data)
    {
        (Arena.curFightCount, Arena.addFightCountTime.Milliseconds) = (data.CurFightCount, data.AddFightCountTime);
        EventManager.TriggerEvent(EventName.EVENT_PVPARENA_BUYROOMNUM_CALLBACK);
    }

    static void TakeRecords(sm_arena_fight_record data)
    {
        Arena.fightRecordVo.Clear();
        Arena.fightRecordVo.AddRange(data.RecordList.Reverse().Select(static record => new PvpFightRecordVo(record)));
        EventManager.TriggerEvent(EventName.EVENT_PVPARENT_FIGHT_RECORD);
    }

    static void TakeRecord(sm_arena_add_fight_record data)
    {
        if (data.FightRecord != null) Arena.fightRecordVo.Insert(0, new(data.FightRecord));
        EventManager.TriggerEvent(EventName.EVENT_PVPARENT_FIGHT_RECORD);
    }

    static void TakeCoins(sm_arena_getTimeReward data)
    {
        Arena.SetReward(0, data.CurRewardOvertime);
        EventManager.TriggerEvent(EventName.EVENT_PVPARENA_GETREWARD_CALLBACK);
        UIItemFlyManager.FlyWind(ArenaRules.Coin, FlyingCoins, Arena._FlyAuctionCoinOriPos);
    }
}
