namespace Table;

public static class StaticTableDao<T>
{
    public static List<T> list;
    public static Dictionary<int, T> dicKeyInt;
    public static Dictionary<string, T> dicKeyString;
}

/// <summary>All config tables. They are loaded once at start-up and only read from then on, by the client and the local server alike.</summary>
public partial class TableDataManager
{
    public static readonly TableDataManager instance = new();
    public static TableDataManager Instance => instance;

    /// <summary>The tables in the order in which they stand in this class, then those of the rules: the order of loading.</summary>
    public static readonly ITableDao[] Tables =
    [
        .. typeof(TableDataManager).GetFields().Where(f => !f.IsStatic).OrderBy(f => f.MetadataToken)
            .Select(f => f.GetValue(instance)).OfType<ITableDao>(),
        .. RuleTables.All,
    ];

    public string dataPath;

    public void Init(string path)
    {
        dataPath = path;
        foreach (var table in Tables) table.LoadData(path);
        foreach (var table in Tables) table.Publish();
    }

    public static T GetById<T>(int key, bool warningIfDoesntContain = true) where T : class =>
        Find(StaticTableDao<T>.dicKeyInt, key, warningIfDoesntContain);

    public static T GetById<T>(string key, bool warningIfDoesntContain = true) where T : class =>
        Find(StaticTableDao<T>.dicKeyString, key, warningIfDoesntContain);

    public static List<T> GetAll<T>() => StaticTableDao<T>.list;

    static T Find<K, T>(Dictionary<K, T> rows, K key, bool warn) where T : class
    {
        if (rows != null && rows.TryGetValue(key, out var row)) return row;
        if (warn) TableServices.LogError($"Table Config doesn't exist~!~!~! Type == {typeof(T)}, Id == {key}");
        return null;
    }
}
