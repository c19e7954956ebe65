namespace Table;

public static class StaticTableDao<T>
{
    public static List<T> list;
    public static Dictionary<int, T> dicKeyInt;
    public static Dictionary<string, T> dicKeyString;
}

public partial class TableDataManager
{
    public static readonly TableDataManager instance = new();
    public string dataPath;

    public void Init(string path)
    {
        dataPath = path;
        ITableDao[] tables = [.. GetType().GetFields().OrderBy(f => f.MetadataToken).Select(f => f.GetValue(this)).OfType<ITableDao>()];
        foreach (var table in tables) table.LoadData(path);
        foreach (var table in tables) table.Publish();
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
