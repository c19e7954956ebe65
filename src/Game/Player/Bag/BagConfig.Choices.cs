namespace Yunfan.Game;

// What can be sold or taken apart, and how the player last sifted it.
public partial class BagConfig
{
    const int GearTab = 2;

    public readonly HashSet<int> sellSiftColor = [], sellSiftStar = [], resolveSiftColor = [], resolveSiftStar = [];
    /// <summary>How many stars gear may have to be offered for taking apart; 0 for any.</summary>
    public int equipSelectIndex;

    public void ClearSift(BagItemSellSiftUI.E_BagSiftType type)
    {
        bool sells = type == BagItemSellSiftUI.E_BagSiftType.Sell;
        (sells ? sellSiftColor : resolveSiftColor).Clear();
        (sells ? sellSiftStar : resolveSiftStar).Clear();
    }

    // All of these add to the caller's list.

    public void GetCanSellItemsByIndex(int tabIndex, List<ItemVo> list) =>
        list.AddRange(GetBagItemListByIndex(tabIndex).Where(i => i.Config.sellPriceItemList.Count > 0));

    public void GetCanResolveItemsByIndex(int tabIndex, List<ItemVo> list) => list.AddRange(GetBagItemListByIndex(tabIndex).Where(i =>
        i.Config.resolvePriceItemList.Count > 0 && !(tabIndex == GearTab && i.personEquipVo2022 is { isLock: true })));

    public void GetCanSellItemsByIndexAndSift(int tabIndex, HashSet<int> ranks, List<ItemVo> list)
    {
        var all = new List<ItemVo>();
        GetCanSellItemsByIndex(tabIndex, all);
        list.AddRange(all.Where(i => Passes(ranks, i.Config.tableData.rank)));
    }

    public void GetCanResolveItemsByIndexAndSift(int tabIndex, HashSet<int> ranks, HashSet<int> stars, List<ItemVo> list)
    {
        var all = new List<ItemVo>();
        GetCanResolveItemsByIndex(tabIndex, all);
        list.AddRange(all.Where(i => Passes(ranks, i.Config.tableData.rank) && Passes(stars, i.Config.tableData.starNum - 1)));
    }

    /// <summary>An empty sieve lets everything through.</summary>
    static bool Passes(HashSet<int> sieve, int value) => sieve.Count == 0 || sieve.Contains(value);

    /// <summary>What comes back of the experience in a piece of hero gear.</summary>
    public void GetPersonEquipResolveDic(ItemVo stack, Dictionary<int, long> returns)
    {
        if (stack?.personEquipVo2022 is not { } gear || returns == null) return;
        returns.Clear();
        foreach (var (item, count) in GearReturn.Of((int)stack.config.id, gear.level, gear.exp)) returns[item] = count;
    }
}
