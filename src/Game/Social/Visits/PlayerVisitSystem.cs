using visit_data = ProtocPacket.sm_visit_data.Types.visit_data;

namespace Yunfan.Game;

/// <summary>Leaves gifts in other cities, and collects those left in the player's own.</summary>
public class PlayerVisitSystem : Proxy<PlayerVisitSystem>
{
    static PlayerVisitModel Model => PlayerVisitModel.Instance;

    public override void OnInit()
    {
        Handle<sm_visit_data>(GAME.G_SMVisitData, OnData, "互访模块式数据");
        Handle<sm_visit_give_gift>(GAME.G_SMVisitGiveGift, OnGiven, "互访送礼");
        Handle<sm_visit_gift_collect>(GAME.G_SMVisitGiftCollect, OnCollected, "领取互访礼物");
        Handle<sm_visit_reward_collect>(GAME.G_SMVisitRewardCollect, OnChest, "领取互访次数奖励");
        Handle<sm_visit_record>(GAME.G_SMVisitRecord, OnReceived, "刷新访问送礼记录");
    }

    public override void OnReset() => Take(new());

    public void SendGiveGift(long charId)
    {
        if (Model.GiveGiftNum >= VisitRules.GiftsADay) TipsUIManager.Instance.Show("互助次数不足");
        else if (Model.SecondsUntilNextGift(charId) > 0) TipsUIManager.Instance.Show("冷却中...");
        else Send(GAME.G_CMVisitGiveGift, new cm_visit_give_gift { CharId = charId });
    }

    public void GetGiveGift(params IEnumerable<long> ids) => Send(GAME.G_CMVisitGiftCollect, new cm_visit_gift_collect { Ids = { ids } });
    public void GetGiveNumGift(int rowId) => Send(GAME.G_CMVisitRewardCollect, new cm_visit_reward_collect { Id = (uint)rowId });

    static void Fill(Dictionary<long, VisitDataVo> gifts, IEnumerable<visit_data> records)
    {
        gifts.Clear();
        foreach (var record in records) gifts[record.Id] = new(record);
    }

    static void Take(sm_visit_data msg)
    {
        Fill(Model._giveGiftDic, msg.VisitRecord);
        Fill(Model._getGiftDic, msg.BeVisitRecord);
        (Model.GiveGiftNum, Model.GetGiftNum) = ((int)msg.VisitGiftGiveTimes, (int)msg.VisitGiftCollectTimes);
        Model.reward_collect_flag = (int)msg.VisitRewardCollectFlag;
    }

    static void OnData(sm_visit_data msg)
    {
        Take(msg);
        Refresh([]);
        if (UserDataModel.Instance.watchOtherPlayerInfoVo is { } host) EventManager.TriggerEvent(EventName.EVENT_LAKECITY_REFRESH, host.Id);
    }

    static void OnGiven(sm_visit_give_gift msg)
    {
        if (msg.Record == null) return;
        if (!Model._giveGiftDic.ContainsKey(msg.Record.Id)) Model.GiveGiftNum++;
        Model._giveGiftDic[msg.Record.Id] = new(msg.Record);
        Refresh(msg.Items);
        EventManager.TriggerEvent(EventName.EVENT_LAKECITY_REFRESH, msg.Record.CharId);
    }

    static void OnCollected(sm_visit_gift_collect msg)
    {
        foreach (long id in msg.Ids)
        {
            if (Model._getGiftDic.GetValueOrDefault(id) is not { isGetReward: false } gift) continue;
            gift.isGetReward = true;
            Model.GetGiftNum++;
        }
        Refresh(msg.Items);
    }

    static void OnChest(sm_visit_reward_collect msg)
    {
        Model.reward_collect_flag = (int)msg.VisitRewardCollectFlag;
        Refresh(msg.Items);
    }

    static void OnReceived(sm_visit_record msg)
    {
        Fill(Model._getGiftDic, msg.Record);
        Refresh([]);
    }

    /// <summary>Shows what was gained, and tells pages and the hall's label.</summary>
    static void Refresh(IEnumerable<boss_reward_item> gains)
    {
        TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(gains.ToItemInfos());
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_VISIT_NEWDATA);
        LCModel.Instance.pPlayerCityVo?.SetDirtyTrue(LCDefines.E_ModuleType.buildingUI);
        LCMgr.Instance.TestUpdateMainCity();
    }
}
