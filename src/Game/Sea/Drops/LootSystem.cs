namespace Yunfan.Game;

public class LootSystem : Proxy<LootSystem>
{
    static LootModel Model => LootModel.Instance;

    public override void OnInit()
    {
        Handle<sm_island_update_drop_item>(GAME.G_SMIslandUpdateDropItem, TakeDrops, "更新章节的掉落物奖励");
        Handle<sm_island_get_drop_item>(GAME.G_SMIslandGetDropItem, TakeConfirmation, "拾取道具掉落");
    }

    /// <summary>Asks for every drop that is not confirmed yet. Asking twice does no harm.</summary>
    public void SendIslandGetAllDropItem()
    {
        foreach (var chapter in Model.GetUnconfirmedLoot().GroupBy(static loot => loot.pChapter, static loot => loot.pID))
            Send(GAME.G_CMIslandGetDropItem, new cm_island_get_drop_item { CharpterId = chapter.Key, PickIndex = { chapter } });
    }

    void TakeDrops(sm_island_update_drop_item data)
    {
        Model.UpdateLootData(data.ChapterDrops);
        SendIslandGetAllDropItem();
        // Their island is gone already: they have nothing to fly from, and must not keep the others waiting.
        if (LCMgr.Instance.pLCStage == LCMgr.E_LCStage.absorb) LootMgr.Instance.LootAllItem();
    }

    static void TakeConfirmation(sm_island_get_drop_item data) => Model.UpdateLootDataGetted(data.CharpterId, data.PickItem);
}
