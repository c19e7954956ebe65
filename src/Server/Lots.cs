namespace Yunfan.Server;

static class Lots
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>So many different ones, in a random order.</summary>
    public static List<T> Pick<T>(this Random random, IEnumerable<T> choices, int count)
    {
        T[] all = [.. choices];
        random.Shuffle(all);
        return [.. all.Take(count)];
    }
}
