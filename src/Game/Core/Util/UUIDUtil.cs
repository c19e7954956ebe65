namespace Yunfan.Game;

public static class UUIDUtil
{
    static readonly Dictionary<string, int> _indexMap = [];

    /// <summary>A mark of the current second. Two calls within a second get the same one.</summary>
    public static string generateUUID() => $"UUID{Clock.WallClock().ToLocalTime()}";

    /// <summary>Counts 1, 2, 3 for each key.</summary>
    public static int generateIndex(string key) => _indexMap[key] = _indexMap.GetValueOrDefault(key) + 1;
}
