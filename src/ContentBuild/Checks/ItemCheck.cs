using System.Text.RegularExpressions;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>What item catalogue and bag rely on.</summary>
static class ItemCheck
{
    const int Money = 7, BagTabs = 5;

    [Rule]
    public static void Run(TableSet set)
    {
        var items = set.Rows<TableItems>();
        if (!set.Has<TableItems>(1)) set.Report<TableItems>("item 1 stands in for every unknown one");
        if (items.SelectMany(r => r.bagTabTypeList ?? []).Distinct().Count() < BagTabs) set.Report<TableItems>($"the bag has {BagTabs} tabs");

        foreach (var money in items.Where(r => r.itemType == Money).GroupBy(r => r.subType).Where(g => g.Count() > 1))
            set.Report(money.Last(), $"money {money.Key} has an item already");
        foreach (var item in items.Where(r => !IsSubTypeOf(r.itemType, r.subType)))
            set.Report(item, $"kind {item.itemType} has no sub-type {item.subType}");
        foreach (var item in items.Where(r => !IsReadable(r.desc))) set.Report(item, "desc has a backslash that stands for nothing");

        foreach (var use in set.Rows<TableItemUse>())
        {
            if (use.strTitle is not ("使用" or "分解" or "合成")) set.Report(use, "strTitle is 使用, 分解 or 合成; without one of them the page has no button");
            if (use.useUpNum < 1) set.Report(use, "uses up at least one item");
            if (use.SelectSecIDs?.Length != use.ItemNumLis?.Length) set.Report(use, "each choice needs its number");
        }
        foreach (int card in new[] { 64, 65 })
            if (!set.Has<TableItemUse>(card)) set.Report<TableItemUse>($"the income page uses row {card}");
    }

    static bool IsReadable(string text)
    {
        try { return text == null || Regex.Unescape(text) != null; }
        catch (ArgumentException) { return false; }
    }

    static bool IsSubTypeOf(int kind, int subType) => kind switch
    {
        1 => subType is >= 0 and <= 5,
        3 => subType is >= 3001 and <= 3004,
        Money => subType is >= 7000 and <= 7032,
        13 => subType == 13001,
        14 => subType is >= 14000 and <= 14004,
        15 => subType is >= 15001 and <= 15009,
        _ => true,
    };
}
