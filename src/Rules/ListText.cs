namespace Yunfan.Rules;

/// <summary>Lists within one table cell: "|" separates numbers, "," separates groups. Whatever is no number is skipped.</summary>
public static class ListText
{
    public static List<int> Ints(string text)
    {
        List<int> numbers = [];
        foreach (var part in (text ?? "").Split('|'))
            if (int.TryParse(part, out int number)) numbers.Add(number);
        return numbers;
    }

    /// <summary>Groups without a number are dropped.</summary>
    public static List<List<int>> IntGroups(string text) => [.. (text ?? "").Split(',').Select(Ints).Where(g => g.Count > 0)];
}
