namespace Yunfan.Game;

/// <summary>A record that features make and drop all the time. Its own Get and Release keep it clean; nobody else constructs it.</summary>
public interface IPoolRecord
{
    /// <summary>Empties the record, releases what it owns and hands it back to <see cref="CommonPoolHelper"/>.</summary>
    void Release();
}

/// <summary>The pools of the common records, one for each type. It knows nothing of what the records hold.</summary>
public sealed class CommonPoolHelper
{
    static class Pool<T> where T : class, new()
    {
        public static readonly ObjectPool<T> Free = new();

        static Pool() => reports.Add(static () => $"{typeof(T).Name}: {Free.countActive}/{Free.countInactive}\n");
    }

    static readonly List<Func<string>> reports = [];

    public static readonly CommonPoolHelper Instance = new();

    /// <summary>A line for each pool: how many records are in use, and how many wait.</summary>
    public string GetDebugInfo() => string.Concat(reports.Select(static report => report()).Order());

    public T Get<T>() where T : class, IPoolRecord, new() => Pool<T>.Free.Get();
    public void Release<T>(T record) where T : class, IPoolRecord, new() => Pool<T>.Free.Release(record);

    /// <summary>Releases every record and empties the list.</summary>
    public void ReleaseList<T>(List<T> records) where T : IPoolRecord
    {
        if (records == null) return;
        foreach (var record in records) record.Release();
        records.Clear();
    }

    public void ReleaseDic<K, T>(Dictionary<K, T> records) where T : IPoolRecord
    {
        if (records == null) return;
        foreach (var record in records.Values) record.Release();
        records.Clear();
    }

    public void ReleaseQueue<T>(Queue<T> records) where T : IPoolRecord
    {
        if (records == null) return;
        while (records.TryDequeue(out var record)) record?.Release();
    }
}
