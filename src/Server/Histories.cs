namespace Yunfan.Server;

/// <summary>Logs and reports keep only their latest entries: one too many pushes the oldest out.</summary>
static class Histories
{
    public static void AddFirst<T>(this List<T> newestFirst, T entry, int keep)
    {
        newestFirst.Insert(0, entry);
        if (newestFirst.Count > keep) newestFirst.RemoveAt(keep);
    }

    public static void AddLast<T>(this List<T> oldestFirst, T entry, int keep)
    {
        oldestFirst.Add(entry);
        if (oldestFirst.Count > keep) oldestFirst.RemoveAt(0);
    }
}
