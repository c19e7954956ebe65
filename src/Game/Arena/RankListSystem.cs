namespace Yunfan.Game;

public class RankListSystem : Proxy<RankListSystem>
{
    public override void OnInit() => Handle<sm_sort_list>(GAME.G_SMSortList, TakeList, "排行榜列表返回");
    public override void OnReset() => RankListModel.Instance.Clear();

    public void SendSortList(SORT_TYPE type) => Send(GAME.G_CMSortList, new cm_sort_list { SortType = type });

    static void TakeList(sm_sort_list data)
    {
        RankListModel.Instance.SetRankListData(data);
        EventManager.TriggerEvent(EventName.EVENT_RANKLIST_UPDATE);
    }
}
