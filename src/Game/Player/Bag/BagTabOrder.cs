namespace Yunfan.Game;

/// <summary>The orders in which the bag page shows its tabs. Each compares keys, so that no two answers can contradict each other.</summary>
public static class BagTabOrder
{
    /// <summary>Null for tabs that keep the catalogue's order.</summary>
    public static Comparison<ItemVo> Of(int tab) => KeyOf(tab) is { } key ? (x, y) => key(x).CompareTo(key(y)) : null;

    static Func<ItemVo, (int, int, int, long, long)> KeyOf(int tab) => tab switch
    {
        0 => static item => Key(item, -Level(item)),
        1 => static item => Key(item, BagConfig.Instance.IsItemCanUse(item) ? 0 : 1),
        2 => static item => Key(item, -Level(item), item.personEquipVo2022 is { isLock: true } ? 0 : 1),
        _ => null,
    };

    static int Level(ItemVo item) => item.personEquipVo2022?.level ?? 0;

    static (int, int, int, long, long) Key(ItemVo item, int first, int afterTag = 0) =>
        (first, item.Config.tableData.BagSortTag, afterTag, item.config.id, item.id);
}
