namespace Yunfan.Game;

public static class Lists
{
    /// <summary>Replaces the content of a list that others hold on to.</summary>
    public static void Refill<T>(this List<T> list, IEnumerable<T> entries)
    {
        list.Clear();
        list.AddRange(entries);
    }
}
