namespace Yunfan.Game;

/// <summary>
/// Collects the engine's log for the log panel. A message that comes again within ten seconds only raises the count of its record.
/// It also times the way into the game.
/// </summary>
public class LogModel : Singleton_Object<LogModel>
{
    public enum E_GameLoadTimeStage { enterGameSucc, loadHomeSceneBegin, loadMainCityBegin, loadSeaIslandBegin, loadSeaIslandEnd, COUNT }

    sealed class CollapseEntry
    {
        public string Message;
        public LogDataVo Record;
        public DateTime LastTime;
    }

    const int KeptRecords = 5000, MaxCacheLogCount = 20;
    static readonly TimeSpan MaxCacheLogTime = TimeSpan.FromSeconds(10);

    readonly List<LogDataVo> _logList = [];
    readonly List<CollapseEntry> _logCacheList = [];
    readonly int[] _logCountByTypeList = new int[Enum.GetValues<LogLevel>().Length];
    readonly float[] _gameLoadTimeRecordList = new float[(int)E_GameLoadTimeStage.COUNT];
    E_ZOLogType _nextLogContentType;

    public LogModel() => Log.Written += OnHandleLog;

    /// <summary>The latest records, oldest first.</summary>
    public IReadOnlyList<LogDataVo> GetAllLogList()
    {
        lock (_logList) return [.. _logList];
    }

    /// <summary>How many records there have been of this level; repeats don't count.</summary>
    public int GetLogCountByLogType(LogLevel type) => (uint)type < _logCountByTypeList.Length ? _logCountByTypeList[(int)type] : 0;

    /// <summary>What the next message of the engine is about. The logger tells it with every line.</summary>
    public void SetNextLogContentType(E_ZOLogType type) => _nextLogContentType = type;

    public void AddLog(E_ZOLogType zoLogType, string message, LogLevel type) => Collect(zoLogType, message, "", type);

    void OnHandleLog(string message, string stackTrace, LogLevel type)
    {
        Collect(_nextLogContentType, message, stackTrace, type);
        _nextLogContentType = E_ZOLogType.others;
    }

    void Collect(E_ZOLogType zoLogType, string message, string stackTrace, LogLevel type)
    {
        // Messages may come from any thread, the panel reads on the main one.
        lock (_logList)
        {
            if (TryCollapse(message, type, out var entry)) return;
            var record = new LogDataVo(zoLogType, message, stackTrace, type);
            if (entry != null) entry.Record = record;
            if (_logList.Count == KeptRecords) _logList.RemoveRange(0, KeptRecords / 10);
            _logList.Add(record);
            _logCountByTypeList[(int)type]++;
        }
    }

    /// <summary>True when the message is a repeat. Otherwise the entry that is to watch for its repeats, if it gets one.</summary>
    bool TryCollapse(string message, LogLevel type, out CollapseEntry entry)
    {
        entry = null;
        // The very first record gets no entry.
        if (_logList.Count == 0) return false;
        // The frame's own time belongs to the main thread.
        var now = Clock.WallClock();
        if (_logCacheList.Find(e => e.Message == message && e.Record.pType == type) is { } known)
        {
            bool fresh = now - known.LastTime <= MaxCacheLogTime;
            known.LastTime = now;
            // After a pause there is a new record, but further repeats still count on the old one.
            if (fresh) known.Record.AppendCollapse();
            return fresh;
        }
        if (_logCacheList.Count >= MaxCacheLogCount) entry = _logCacheList.MinBy(e => e.LastTime);
        else _logCacheList.Add(entry = new());
        (entry.Message, entry.LastTime) = (message, now);
        return false;
    }

    /// <summary>Notes when a stage of the way into the game is reached; the last one writes the times to the log.</summary>
    public void RecordGameLoadTime(E_GameLoadTimeStage stage)
    {
        if ((uint)stage >= _gameLoadTimeRecordList.Length) return;
        var t = _gameLoadTimeRecordList;
        t[(int)stage] = TimeHelper.Instance.GetTime();
        if (stage == E_GameLoadTimeStage.loadSeaIslandEnd)
            ZOLogger.Log(E_ZOLogType.gameLoading,
                "时间记录(单位秒) 进入游戏成功：{0:f2}：加载主场景：{1:f2}：创建城市：{2:f2}：创建海岛：{3:f2}：加载结束.总时长：{4:f2}",
                t[1] - t[0], t[2] - t[1], t[3] - t[2], t[4] - t[3], t[4] - t[0]);
    }

    internal void Dispose() => Log.Written -= OnHandleLog;
}
