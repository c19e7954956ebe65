using System.Globalization;

namespace Yunfan.Rules;

/// <summary>Prices and rewards as tables write them: "101|5,102|3" is five of item 101 and three of 102.</summary>
public static class ItemList
{
    /// <summary>Whatever is no pair of numbers is left out.</summary>
    public static List<(int Item, long Count)> Parse(string text)
    {
        List<(int, long)> items = [];
        foreach (var part in (text ?? "").Split(','))
            if (part.Split('|') is [var item, var count]
                && int.TryParse(item, CultureInfo.InvariantCulture, out int id) && long.TryParse(count, CultureInfo.InvariantCulture, out long n))
                items.Add((id, n));
        return items;
    }

    /// <summary>Some tables write one item as a list of two numbers.</summary>
    public static string Text(int[] itemAndCount) => string.Join('|', itemAndCount);

    /// <summary>One entry for each item, in the order in which they first occur. What is no item or no amount is left out.</summary>
    public static List<(int Item, long Count)> Sum(IEnumerable<(int Item, long Count)> items) =>
        [.. items.Where(static i => i.Item > 0 && i.Count > 0).GroupBy(static i => i.Item).Select(static g => (g.Key, g.Sum(static i => i.Count)))];
}
