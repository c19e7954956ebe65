namespace Yunfan.Server;

/// <summary>The hundred-draw gift: an item that opens again and again, at ever higher levels of the city.</summary>
static class LevelGift
{
    /// <summary>Gives the next stage. With the last one the item is used up.</summary>
    public static List<(int Item, long Count)> Open(Player player, ItemState gift)
    {
        var stages = TableDataManager.GetAll<TableHundredDrawGift>();
        var stage = stages.Find(stage => stage.level > gift.LastOpenLevel);
        if (stage == null || player.State.Level < stage.level) throw player.Refuse("城市等级不足，不能领取");
        bool isLast = stage == stages[^1];
        gift.LastOpenLevel = isLast ? 0 : stage.level;
        if (isLast) player.Take(gift, 1);
        else player.Changed(gift);
        var items = ItemList.Parse(stage.itemList);
        player.Give(items);
        return items;
    }
}
