namespace Yunfan.Game;

public class SeaSystem : Proxy<SeaSystem>
{
    const int FirstTaxGuide = 4012;

    static SeaModel Model => SeaModel.Instance;

    public override void OnInit()
    {
        Handle<sm_island_data>(GAME.G_SMIslandInfoList, static _ => LoginModel.Instance.RecvSeaDataFinish(), "岛屿数据列表");
        Handle<sm_tower_info>(GAME.G_SMTowerInfo, TakeTax, "上线推送税收信息");
        Handle<sm_tower_seek_box_reward>(GAME.G_SMTowerSeekBoxReward, TakeBox, "查看税收返回");
        Handle<sm_tower_box_reward>(GAME.G_SMTowerBoxReward, TakePayment, "领取税收返回");
        Handle<sm_tower_quick_revenue>(GAME.G_SMTowerQuickRevenue, TakeQuickPayment, "岛屿快速税收返回");
    }

    /// <summary>Takes or refuses the fight with full power.</summary>
    public void cm_island_use_full_power(bool use) => Send(GAME.G_CMIslandUseFullPower, new cm_island_use_full_power { IsUse = use });

    // ---- Income that waits ----

    public void cm_tower_seek_box_reward() => Send(GAME.G_CMTowerSeekBoxReward, new cm_tower_seek_box_reward());
    public void cm_tower_box_reward() => Send(GAME.G_CMTowerBoxReward, new cm_tower_box_reward());
    public void SendTowerQuickFight() => Send(GAME.G_CMTowerQuickRevenue, new cm_tower_quick_revenue());

    static void TaxChanged() => EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE);

    static void TakeTax(sm_tower_info data)
    {
        Model.SetTax(data);
        TaxChanged();
    }

    static void TakeBox(sm_tower_seek_box_reward data)
    {
        Model.SetRevenueItems(data.Items);
        Model.SetIdleTime(data.GetRewardOverTime);
        TaxChanged();
    }

    static void TakePayment(sm_tower_box_reward data)
    {
        Model.SetRevenueItems([]);
        Model.SetIdleTime(0);
        TaxChanged();
        Show(data.Items.Select(static i => new ItemInfo(i.ItemId, i.Num)));
        GuideManager.Instance.SaveEventTriggerGuide(FirstTaxGuide);
    }

    static void TakeQuickPayment(sm_tower_quick_revenue data)
    {
        Model.SetTowerAlreadyUseQuickFightCount(data.GoldQuickCount);
        TaxChanged();
        Show(data.Data.Select(static i => new ItemInfo(i.Item, i.Num)));
    }

    static void Show(IEnumerable<ItemInfo> items) => TipsUIManager.Instance.ShowAwardPageUI(SeaModel.Merge(items), showExp: true);
}
