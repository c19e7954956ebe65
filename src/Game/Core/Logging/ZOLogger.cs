using System.Text;

namespace Yunfan.Game;

/// <summary>
/// The log call of every component. The latest lines stay in memory for tools; with <see cref="Sink"/> set a developer sees them
/// all. Calls may come from any thread.
/// </summary>
public static class ZOLogger
{
    public enum LogType { Log = 0, Error = 1, Warning = 2 }

    const int KeptLines = 21;
    static readonly Lock _sbLock = new();
    static readonly StringBuilder _sb = new();
    static readonly Queue<string> _logQueue = new();

    /// <summary>Takes every line as it is written, for the console or a test.</summary>
    public static Action<LogType, string> Sink;

    static readonly bool[] _off = new bool[(int)E_ZOLogType.COUNT];

    /// <summary>Whether lines of a type are kept. Ask before building a costly text.</summary>
    public static bool IsOn(E_ZOLogType zoLogType_) => !_off[(int)zoLogType_];
    public static void Switch(E_ZOLogType zoLogType_, bool on) => _off[(int)zoLogType_] = !on;

    public static void Log(E_ZOLogType zoLogType_, string message_) => Write(LogType.Log, zoLogType_, message_, null);
    public static void Log(E_ZOLogType zoLogType_, string message_, params object[] args_) => Write(LogType.Log, zoLogType_, message_, args_);
    public static void LogWarning(E_ZOLogType zoLogType_, string message_) => Write(LogType.Warning, zoLogType_, message_, null);
    public static void LogWarning(E_ZOLogType zoLogType_, string message_, params object[] args_) =>
        Write(LogType.Warning, zoLogType_, message_, args_);
    public static void LogError(E_ZOLogType zoLogType_, string message_) => Write(LogType.Error, zoLogType_, message_, null);
    public static void LogError(E_ZOLogType zoLogType_, string message_, params object[] args_) =>
        Write(LogType.Error, zoLogType_, message_, args_);

    /// <summary>A mistake in the content: worth mending, but the game goes on.</summary>
    public static void LogConfigError(E_ZOLogType zoLogType_, string message_, params object[] args_) => LogWarning(zoLogType_, message_, args_);

    /// <summary>The latest lines, oldest first.</summary>
    public static string GetLogQueue()
    {
        lock (_sbLock) return string.Concat(_logQueue.Select(line => line + "\r\n"));
    }

    static void Write(LogType level, E_ZOLogType type, string message, object[] args)
    {
        if (!IsOn(type)) return;
        lock (_sbLock)
        {
            LogModel.Instance.SetNextLogContentType(type);
            _sb.Clear().Append(ZOLogType.pZOLogTypeNameList[(int)type]);
            if (args == null) _sb.Append(message);
            else _sb.AppendFormat(message, args);
            var line = _sb.ToString();
            if (_logQueue.Count >= KeptLines) _logQueue.Dequeue();
            _logQueue.Enqueue(line);
            Sink?.Invoke(level, line);
        }
    }
}
