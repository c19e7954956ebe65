using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

// The shapes and places of islands. The client chooses both and stores them for each player, so that a sea stays as he left it.
public partial class SeaModel
{
    const string SAVE_PREFS_PREFIX = "SeaIslandSD_MapPos_13_";
    const int SeedLimit = 100_000_000, ManyTries = 10_000, FewTries = 1_000;

    readonly Dictionary<int, Vector2> _mapPosCache = [];
    readonly RectRandomSimpleHelper _rectRandomHelper = new();
    bool _bDontLoadSaveData;

    static SeaBasicConfigVo.SeaRangeInfo Ranges => SeaConfig.Basic.pSeaRangeInfo;

    public static int GetMapSeed(int id)
    {
        string key = $"SeaIslandSD_MapSeed_{id}_{UserDataModel.Instance.UID}";
        if (!Store.Has(key)) Store.Set(key, SharedRandom.Range(1, SeedLimit));
        return Store.GetInt(key);
    }

    /// <summary>Makes all water free again, but for the middle, where the player's island arrives.</summary>
    public void ResetRectRandomHelper()
    {
        _rectRandomHelper.SetMaxRange(Ranges.pIslandGenRange);
        _rectRandomHelper.Clear();
        _rectRandomHelper.AddRect(Around(default, LCMgr.Instance.GetMainCitySize()));
        _rectRandomHelper.AddRect(Ranges.pMiddleBanRange);
    }

    public void ResetMapPos() => _mapPosCache.Clear();
    public void DontLoadSaveDataPos() => _bDontLoadSaveData = true;

    void ForgetPlaces()
    {
        ResetMapPos();
        _bDontLoadSaveData = false;
    }

    /// <summary>The first chapter has fixed places; later ones keep what was stored, or take free water at random.</summary>
    public Vector2 GetMapPos(int chapter, int id, Vector2 expectSize, int islandIndex)
    {
        if (_mapPosCache.TryGetValue(id, out var pos)) return pos;
        var room = expectSize + SeaConfig.Basic.pNPCIslandInfo.pBasicInfo.pClearance;
        if (chapter == 1 || _bDontLoadSaveData || !SDTryGetMapPos(id, out pos))
        {
            pos = chapter == 1 ? FixedPlace(islandIndex) : FreePlace(id, room);
            Store.Set(PlaceKey(id), FormattableString.Invariant($"{pos.X},{pos.Y}"));
        }
        _rectRandomHelper.AddRect(Around(pos, room));
        return _mapPosCache[id] = pos;
    }

    static Vector2 FixedPlace(int index)
    {
        var places = SeaConfig.Basic.pNPCIslandInfo.pIslandPosInfoList;
        if ((uint)index < places.Count) return places[index];
        ZOLogger.LogError(E_ZOLogType.SeaIsland, "没有找到第{0}座岛屿位置的配置", index + 1);
        return places.FirstOrDefault();
    }

    /// <summary>On a crowded sea an island asks for less and less room, and in the end only keeps clear of the middle.</summary>
    Vector2 FreePlace(int id, Vector2 size)
    {
        (Vector2 Size, int Tries, string Note)[] searches =
        [
            (size, ManyTries, null), (size / 2, ManyTries, "第一次缩小范围查找：0.5x"), (size / 4, FewTries, "第二次缩小范围查找：0.25x"),
            (size / 10, FewTries, "第三次缩小范围查找：0.1x"), (Vector2.One, FewTries, "第四次缩小范围查找：大小 1"),
        ];
        foreach (var (room, tries, note) in searches)
        {
            bool isShrunk = note != null;
            if (isShrunk) LogSearch(id, note);
            _rectRandomHelper.GetRandomRectTimes(room, Ranges.pMiddleBanRange, tries, out bool free, out _, out bool clear, out var rect);
            bool isMakeshift = !free && clear && isShrunk;
            if (isMakeshift) LogSearch(id, "没找到完全不交叉，使用不交叉主城版本");
            if (free || isMakeshift) return new Vector2(rect.X + rect.Y, rect.Z + rect.W) / 2;
        }
        return default;
    }

    static void LogSearch(int id, string note)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.SeaIslandNPCPos)) ZOLogger.Log(E_ZOLogType.SeaIsland, "verbose npcPos: 岛【{0}】{1}", id, note);
    }

    static Vector4 Around(Vector2 middle, Vector2 size) =>
        new(middle.X - size.X / 2, middle.X + size.X / 2, middle.Y - size.Y / 2, middle.Y + size.Y / 2);

    static string PlaceKey(int id) => $"{SAVE_PREFS_PREFIX}{id}_{UserDataModel.Instance.UID}";

    static bool SDTryGetMapPos(int id, out Vector2 pos)
    {
        pos = default;
        if (!Store.Has(PlaceKey(id))) return false;
        string text = Store.GetText(PlaceKey(id));
        if (text.Split(',') is [var x, var y] && TryParse(x, out pos.X) && TryParse(y, out pos.Y)) return true;
        ZOLogger.LogError(E_ZOLogType.SeaIsland, "保存的岛屿位置【{0}】无法读取：{1}", PlaceKey(id), text);
        return false;
    }

    /// <summary>Reads one coordinate of a stored place, whatever the machine's language.</summary>
    internal static bool TryParse(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
