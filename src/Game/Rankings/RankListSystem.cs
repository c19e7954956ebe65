namespace Yunfan.Game;

public class RankListSystem : Proxy<RankListSystem>
{
    static RankListModel Model => RankListModel.Instance;

    public override void OnInit()
    {
        Handle<sm_sort_list>(GAME.G_SMSortList, TakeList, "排行榜返回");
        Handle<sm_sort_adore_reward>(GAME.G_SMSortAdoreReward, TakeReward, "排行榜膜拜奖励");
        Handle<sm_sort_base_info>(GAME.G_SMSortOnlineData, TakeAdored, "排行榜基本数据");
        Handle<sm_sort_layer_power_data>(GAME.G_SMSortLayerPowerData, TakeLayers, "排行榜分层战力数据");
    }

    public override void OnReset() => Model.Clear();

    public void SendSortList(SORT_TYPE sortType) => Send(GAME.G_CMSortList, new cm_sort_list { SortType = sortType });
    public void SendMoBaiReward(SORT_TYPE sortType) => Send(GAME.G_CMSortAdoreReward, new cm_sort_adore_reward { SortType = sortType });
    public void SendSortLayerPower() => Send(GAME.G_CMSortLayerPowerData, new cm_sort_layer_power_data());

    static void TakeList(sm_sort_list data)
    {
        Model.UpdateRankListData(data.SortType, data.Datas);
        EventManager.TriggerEvent(EventName.EVENT_RANKLIST_UPDATE);
    }

    static void TakeReward(sm_sort_adore_reward data)
    {
        Model.SetMoBaiReward(data.SortType, true);
        data.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_MOBAI_UPDATE);
    }

    static void TakeAdored(sm_sort_base_info data)
    {
        foreach (var info in data.Infos) Model.SetMoBaiReward(info.SortType, info.HadReward);
        EventManager.TriggerEvent(EventName.EVENT_MOBAI_UPDATE);
    }

    static void TakeLayers(sm_sort_layer_power_data data)
    {
        Model.pSortLayerPowerDataVo = new(data.Power20, data.Power80, data.Power100);
        EventManager.TriggerEvent(EventName.EVENT_RANKLIST_SORTLAYER_UPDATE);
    }
}
