namespace Yunfan.Server;

/// <summary>What beaten islands leave on the water. It waits there, over any number of logins, until the client asks for it.</summary>
static class DropCommands
{
    public static void Leave(Player player, TableSeaIslandChapterMainEvent island)
    {
        var drops = player.State.Sea.Drops;
        foreach (var (item, count) in ItemList.Parse(island.Fight().drops))
            drops.Add(new() { Chapter = island.chapterID, Index = drops.Count + 1, Item = item, Count = int.CreateSaturating(count) });
        PushWaiting(player);
    }

    public static IEnumerable<chapter_all_drop_item> Waiting(Player player) =>
        from drop in player.State.Sea.Drops
        where !drop.IsTaken
        group drop.ToMessage() by drop.Chapter into chapter
        select new chapter_all_drop_item { ChapterId = chapter.Key, DropItems = { chapter } };

    static void PushWaiting(Player player)
    {
        foreach (var drops in Waiting(player)) player.Push(GAME.G_SMIslandUpdateDropItem, new sm_island_update_drop_item { ChapterDrops = drops });
    }

    static chapter_drop_item ToMessage(this DropState drop) => new() { Index = drop.Index, ItemId = drop.Item, Num = drop.Count };

    /// <summary>The client asks again until it has an answer: a drop is given once, and confirmed every time.</summary>
    [Command(GAME.G_CMIslandGetDropItem)]
    static sm_island_get_drop_item PickUp(Player player, cm_island_get_drop_item request)
    {
        var drops = player.State.Sea.Drops.FindAll(drop => drop.Chapter == request.CharpterId && request.PickIndex.Contains(drop.Index));
        foreach (var drop in drops.Where(static drop => !drop.IsTaken))
        {
            drop.IsTaken = true;
            player.Give(drop.Item, drop.Count);
        }
        return new() { CharpterId = request.CharpterId, PickItem = { drops.Select(ToMessage) } };
    }
}
