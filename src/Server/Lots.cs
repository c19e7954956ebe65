namespace Yunfan.Server;

/// <summary>The ways in which the server chooses by chance.</summary>
public static class Lots
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>So many different ones, in a random order.</summary>
    public static List<T> Pick<T>(this Random random, IEnumerable<T> choices, int count)
    {
        T[] all = [.. choices];
        random.Shuffle(all);
        return [.. all.Take(count)];
    }

    public static T PickWeighted<T>(this Random random, IReadOnlyList<T> choices, Func<T, double> weightOf)
    {
        double lot = random.NextDouble() * choices.Sum(weightOf);
        foreach (var choice in choices)
        {
            lot -= weightOf(choice);
            if (lot < 0) return choice;
        }
        return choices[^1];
    }
}
