namespace Yunfan.Game;

/// <summary>Nearly every feature has its own message for an item and its count. Pages show them all as <see cref="ItemInfo"/>.</summary>
public static class ItemInfos
{
    public static List<ItemInfo> ToItemInfos(this IEnumerable<(int Item, long Count)> items) => Read(items, static i => new(i.Item, i.Count));

    public static List<ItemInfo> ToItemInfos(this IEnumerable<activity_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<arena_obj> items) => Read(items, static i => new(i.Itemid, i.Count));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<boss_reward_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<build_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<camp_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<camp_task_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<dungeon_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<fight_object> items) => Read(items, static i => new(i.ItemId, i.ItemNum));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<gold_island_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<grade_reward_item> items) => Read(items, static i => new(i.Itemid, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<island_item> items) => Read(items, static i => new(i.ItemId, i.ItemNum));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<level_reward> items) => Read(items, static i => new(i.Itemid, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<mail_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<marketItem> items) => Read(items, static i => new(i.Itemid, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<milestone_object> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<Prop> items) => Read(items, static i => new(i.PropId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<puzzle_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<rich_item> items) => Read(items, static i => new(i.Itemid, i.Count));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<rideItem> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<serial_object> items) => Read(items, static i => new(i.Itemid, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<simple_storage_item> items) => Read(items, static i => new(i.Itemid, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<sort_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<storage_object> items) => Read(items, static i => new(i.ObjectTemid, i.ObjectNum));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<task_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<tower_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<tower_quick_revenue_info> items) => Read(items, static i => new(i.Item, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<vip_item> items) => Read(items, static i => new(i.ItemId, i.Num));
    public static List<ItemInfo> ToItemInfos(this IEnumerable<waiter_item> items) => Read(items, static i => new(i.ItemId, i.Num));

    /// <summary>Opens the page of rewards, unless there are none.</summary>
    public static void ShowAsAward(this List<ItemInfo> items, bool showExp = false)
    {
        if (items.Count > 0) TipsUIManager.Instance.ShowAwardPageUI(items, showExp);
    }

    static List<ItemInfo> Read<T>(IEnumerable<T> items, Func<T, ItemInfo> read) => [.. items.Select(read)];
}
