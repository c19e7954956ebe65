namespace Yunfan.Game;

/// <summary>
/// Takes the server's list of activities and their records. Every claim, purchase and draw is one request: <see cref="SendReceive"/>.
/// </summary>
public class ActivitySystem : Proxy<ActivitySystem>
{
    static ActivityModel Model => ActivityModel.Instance;

    public override void OnInit()
    {
        Handle<sm_activity_list>(GAME.G_SMActivityList, TakeList, "活动列表");
        Handle<sm_activity_info>(GAME.G_SMActivityInfo, TakeRecord, "单个活动返回");
        Handle<sm_activity_get_reward>(GAME.G_SMActivityGetReward, TakeReward, "领取活动奖励返回");
        Handle<sm_activity_update_list>(GAME.G_SMActivityUpdateList, TakeUpdates, "批量更新活动数据");
        Handle<sm_item_convert>(GAME.G_SMItemConvert, TakeExchangedHeroes, "兑换道具");
    }

    public override void OnReset() => Model.Reset();

    // ---- Requests ----

    public void SendActivityInfo(int mainId) => Send(GAME.G_CMActivityInfo, new cm_activity_info { MainId = mainId });

    public void SendReceive(ActivityId id, int subPos) =>
        Send(GAME.G_CMActivityGetReward, new cm_activity_get_reward { MainId = (int)id, SubPos = subPos });

    public void SendConvert(int id) => Send(GAME.G_CMItemConvert, new cm_item_convert { Id = (uint)id });

    // ---- Answers ----

    static void TakeList(sm_activity_list list)
    {
        foreach (var info in list.Infos) Model.UpdateActicityOpenDic(info);
    }

    static void TakeUpdates(sm_activity_update_list list)
    {
        foreach (var data in list.FullList)
        {
            Model.UpdateActicityOpenDic(new() { MainId = data.MainId, StartTime = data.StartTime, EndTime = data.EndTime, OverTime = data.OverTime });
            if (data.ActivityInfo != null) TakeRecord(data.ActivityInfo);
        }
    }

    static void TakeRecord(sm_activity_info info)
    {
        if (info.OnSaleBuy is { } packs)
        {
            Model.Packs[(ActivityId)packs.MainId] = new(packs);
            Announce(packs.MainId);
        }
        if (info.TimeDraw is { } draw) Announce(draw.MainId);
        if (info.RecruitCommandTaskInfo is { MainId: (int)ActivityId.ZhanLing3Free or (int)ActivityId.ZhanLing3Money } track)
        {
            if (track.MainId == (int)ActivityId.ZhanLing3Free) Model._ZhanLing3Vo1 = new(track);
            else Model._ZhanLing3Vo2 = new(track);
            Announce(track.MainId);
        }
        if (info.DrawCardInfo is { } gem) Model.activityProphetMaxId = Math.Max(Model.activityProphetMaxId, gem.MainId);
    }

    static void Announce(int mainId) => EventManager.TriggerEvent(EventName.EVNET_UPDATE_ACTIVITY_INFO, (ActivityId)mainId);

    static void TakeReward(sm_activity_get_reward reply)
    {
        var id = (ActivityId)reply.MainId;
        List<ItemInfo> items = [.. reply.Items.Select(item => new ItemInfo(item.ItemId, item.Num))];
        if (LimitedDraw.Of(id) is { } draw)
        {
            MarketSystem.Instance.clienAactivityId = draw.Business;
            EventManager.TriggerEvent(EventName.EVENT_UPDATE_MARKETACTIVITY_REWARD, id, items);
        }
        else TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(items, MarketProxy.OPEN_NEWPERSON_STAR);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_MARKETACTIVITY_REWARDAll);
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
}
