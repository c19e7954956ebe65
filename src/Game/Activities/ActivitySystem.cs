using static Yunfan.Rules.ActivityId;

namespace Yunfan.Game;

/// <summary>
/// Takes the server's list of activities and their records. Every claim, purchase and draw is one request: <see cref="SendReceive"/>.
/// </summary>
public class ActivitySystem : Proxy<ActivitySystem>
{
    const int FlyingDiamonds = 15;
    const float AfterJump = .5f;

    static ActivityModel Model => ActivityModel.Instance;

    public override void OnInit()
    {
        Model.InitConfig();
        Handle<sm_activity_list>(GAME.G_SMActivityList, TakeList, "活动列表");
        Handle<sm_activity_info>(GAME.G_SMActivityInfo, TakeRecord, "单个活动返回");
        Handle<sm_activity_get_reward>(GAME.G_SMActivityGetReward, TakeReward, "领取活动奖励返回");
        Handle<sm_activity_open>(GAME.G_SMActivityOpen, static _ => { }, "商业化的开启返回");
        Handle<sm_activity_reward>(GAME.G_SMActivityReward, TakeSpecialReward, "商业化奖励获得(特殊弹框使用的)");
        Handle<sm_activity_update_list>(GAME.G_SMActivityUpdateList, TakeUpdates, "批量更新活动数据");
        Handle<sm_activity_delete_list>(GAME.G_SMActivityDeleteList, static _ => { }, "批量删除活动数据");
        Handle<sm_gold_island_info>(GAME.G_SMGoldIslandInfo, TakeIsland, "钻石岛数据");
        Handle<sm_gold_island_get_reward>(GAME.G_SMGoldIslandGetReward, TakeIslandReward, "钻石岛领奖");
        Handle<sm_activity_data>(GAME.G_SMActivityData, TakeRanking, "活动数据返回");
        Handle<sm_item_convert>(GAME.G_SMItemConvert, TakeExchangedHeroes, "兑换道具");
        listeners.On(EventName.EVENT_CLOSE_BATTLEFAILUI, FailOpenFirstCharge);
    }

    public override void OnReset() => Model.Reset();

    /// <summary>Most ways out of a lost battle are jumps, which close all that is open when they arrive.</summary>
    static void FailOpenFirstCharge()
    {
        if (Model.isOpenBattleFailFirstCharge) Tween.Call(AfterJump, Model.OpenFirstCharge, unscaled: true);
        Model.isOpenBattleFailFirstCharge = false;
    }

    // ---- Requests ----

    public void SendActivityInfo(int mainId) => Send(GAME.G_CMActivityInfo, new cm_activity_info { MainId = mainId });

    public void SendReceive(ActivityId id, int subPos) =>
        Send(GAME.G_CMActivityGetReward, new cm_activity_get_reward { MainId = (int)id, SubPos = subPos }, onlyNow: id == ActivityId.KaifuBossSL);

    public void SendRequestRMB(ActivityId id, int subPos) => Send(GAME.G_CMActivityOpen, new cm_activity_open { MainId = (int)id, SubPos = subPos });

    public void RequestActivityRankData(ActivityId id) => Send(GAME.G_CMActivityData, new cm_activity_data { MainId = (int)id });

    public void GetDiamondIslandReward() => Send(GAME.G_CMGoldIslandGetReward, new cm_gold_island_get_reward());

    public void SendConvert(int id) => Send(GAME.G_CMItemConvert, new cm_item_convert { Id = (uint)id });

    // ---- Answers ----

    static void TakeList(sm_activity_list list)
    {
        foreach (var info in list.Infos)
        {
            Model.UpdateActicityOpenDic(info);
            // A pack that is there at the login is no news.
            if (((ActivityId)info.MainId).IsSinglePack()) Model.GiftList2IdLis.Add((ActivityId)info.MainId);
        }
    }

    static void TakeUpdates(sm_activity_update_list list)
    {
        foreach (var data in list.FullList)
            Model.UpdateActicityOpenDic(new() { MainId = data.MainId, StartTime = data.StartTime, EndTime = data.EndTime, OverTime = data.OverTime });
        foreach (var data in list.FullList.Where(data => data.ActivityInfo != null)) TakeRecord(data.ActivityInfo);
    }

    static void TakeReward(sm_activity_get_reward reply)
    {
        var id = (ActivityId)reply.MainId;
        var items = reply.Items.ToItemInfos();
        var pass = Array.Find(Pass.All, pass => pass.Free == id);
        if (LimitedDraw.Of(id) is { } draw)
        {
            MarketSystem.Instance.clienAactivityId = draw.Business;
            EventManager.TriggerEvent(EventName.EVENT_UPDATE_MARKETACTIVITY_REWARD, id, items);
        }
        else if (pass != null && Model.Find<StepRecord>(pass.Paid) is not { isBuy: true })
            UIManager.Instance.OpenPage(nameof(ActivityGetLingReturn), pass.Type, reply.SubPos);
        else if (items.Count > 0) TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(items);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_MARKETACTIVITY_REWARDAll);
    }

    static void TakeSpecialReward(sm_activity_reward reward) => TipsUIManager.Instance.ShowAwardPageUI(reward.Items.ToItemInfos());

    static void TakeRanking(sm_activity_data data)
    {
        Model.UpdateRankListData(data);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_ACTIVITYRANKDATA);
    }

    static void TakeIsland(sm_gold_island_info island)
    {
        (Model._DiamondIsLandVo ??= new()).FillData(island);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_DIAMONDISLAND);
    }

    static void TakeIslandReward(sm_gold_island_get_reward reward)
    {
        UIItemFlyManager.FlyWind(MoneyItems.Diamonds, FlyingDiamonds, Model._DiamondIslandPaioqianInitPos);
        Model._DiamondIsLandVo?.ClearTimeAndProfit();
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_DIAMONDISLAND);
    }

    static void TakeExchangedHeroes(sm_item_convert reply)
    {
        foreach (var item in reply.Items)
        {
            var config = BagConfig.Instance.GetConfig(item.ItemId);
            var hero = TableDataManager.GetById<TablePerson>(config.subType, false);
            if (hero != null) PersonNewPersonUI.Present(hero, stars: config.pConfigStarNum);
            else ZOLogger.LogError(E_ZOLogType.Activity, "兑换的道具{0}不是勇士", item.ItemId);
        }
        EventManager.TriggerEvent(EventName.EVENT_PROPHET_CONVERTCALLBACK);
    }

    // ---- Which record goes where ----

    /// <param name="Read">Null when the message has no record of this kind.</param>
    /// <param name="Takes">The activities that are of this kind; null for any.</param>
    /// <param name="Place">Where the model keeps the record; none for the activity's own id.</param>
    /// <param name="Event">What pages hear; null for the common event with the record's place.</param>
    record Kind(Func<sm_activity_info, ActivityRecord> Read, Func<ActivityId, bool> Takes = null, ActivityId Place = None, EventId? Event = null);

    static PreferentialVo Packs(sm_activity_info info) => info.OnSaleBuy is { } data ? new(data) : null;
    static ActivityCollectVo Tasks(sm_activity_info info) => info.Collect is { } data ? new(data) : null;
    static CollectRewardVo Points(sm_activity_info info) => info.CollectReward is { } data ? new(data) : null;

    static readonly Kind[] kinds =
    [
        new(info => info.SevenData is { } data ? new SevenDayVo(data) : null, Event: EventName.EVENT_UPDATE_SEVENDAYSDATA),
        new(info => info.FirstCharge is { } data ? new FirstChargeVo(data) : null, Place: FirstRechargeSix),
        new(Packs, id => id is ActivityId.SevenDayConstantCharge or IntegralCheap2 or IntegralCheap3, IntegralCheap3),
        new(Packs, ActivityIds.IsLimitedGift, Event: EventName.EVENT_UPDATE_NEW_LIMITACTIVITY),
        new(Packs, id => id is PerWeekGift or ResourceSupplyGift or (>= PerMonthGift and <= PerDayGift3) || id.IsSinglePack()),
        new(Packs, ActivityIds.IsDayFirstCharge, PerDayFirstCharge1),
        new(Packs, ActivityIds.IsLuckyBag, FirstLuckyBag),
        new(Packs, ActivityIds.IsCheapGift, FirstCheapGift),
        new(Packs, ActivityIds.IsBargain, FirstBargain),
        new(info => info.CostGold is { } data ? new TotalChargeVo(data) : null, id => id is KaifuTotalCharge or CycleTotalCharge),
        new(info => info.ContinuCharge is { } data ? new ConstantChargeVo(data) : null, id => id == CycleConstantCharge),
        new(info => info.InvestInfo is { } data ? new GrowthFundVo(data) : null, id => id is GrowthFund or OneYuanGift),
        new(info => info.MorthCard is { } data ? new MonthCardVo(data) : null, ActivityIds.IsCard),
        new(Tasks, ActivityIds.IsFeastDay, Event: EventName.EVENT_UPDATE_DAYACTIVITY_INFO),
        new(Tasks, id => id.IsRankTask() || id == IntegralTarget3),
        new(info => info.SignIn is { } data ? new SignInVo(data) : null, Place: DaySignInOne),
        new(Points, id => id is ZhanLing3Free or IntegralExchange2 or IntegralExchange3, IntegralExchange3),
        new(Points, id => id == CollectReward, Event: EventName.EVENT_UPDATE_DAYACTIVITY_INFO),
        new(info => info.DelayBuy is { } data ? new DiamondReturnVo(data) : null, Place: DiamondReturn),
        new(info => info.RecruitCommandInfo is { } data ? new HaveFunGiftVo(data) : null, id => id is HaveFunGift1 or HaveFunGift2),
        new(info => info.RecruitCommandMainInfo is { } data ? new GuanKaLingVo(data) : null, id => id is GuanKaLingFree or GuanKaLingMoney),
        new(info => info.DailyRechargeInfo is { } data ? new DayTotalChargeVo(data) : null, id => id == DayTotalCharge),
        new(info => info.WeeklyRechargeInfo is { } data ? new SevenDayCostantChargeVo(data) : null),
        new(info => info.BossChallengeInfo is { } data ? new ActivityBossChallengeVo(data) : null, Place: KaifuBossSL),
        new(info => info.RecruitCommandTaskInfo is { } data ? new ZhanLing3Vo(data) : null, id => id is ZhanLing3Free or ZhanLing3Money),
    ];

    public static void TakeRecord(sm_activity_info info)
    {
        foreach (var kind in kinds)
        {
            if (kind.Read(info) is not { } record || kind.Takes?.Invoke(record.Id) == false) continue;
            var place = kind.Place == None ? record.Id : kind.Place;
            Model.Keep(place, record);
            if (kind.Event is { } own) EventManager.TriggerEvent(own);
            else EventManager.TriggerEvent(EventName.EVNET_UPDATE_ACTIVITY_INFO, place);
            if (place.IsSinglePack() && Model.GiftList2IdLis.Add(place)) AnnounceNewPack();
        }
        // The market's draws have nothing to keep but their ids.
        if (info.TimeDraw is { } draw) EventManager.TriggerEvent(EventName.EVNET_UPDATE_ACTIVITY_INFO, (ActivityId)draw.MainId);
        if (info.DrawCardInfo is { } gem) Model.activityProphetMaxId = Math.Max(Model.activityProphetMaxId, gem.MainId);
    }

    static void AnnounceNewPack()
    {
        Model.isTanGiftList2 = true;
        EventManager.TriggerEvent(EventName.EVENT_OPEN_NEW_LIMITGIFT2);
    }
}
