using System.Collections;

namespace Yunfan.Game;

/// <summary>Writes log lines to a file, once a second. It only does so after <see cref="Start"/>.</summary>
public class LogRecorderMgr : Manager<LogRecorderMgr>
{
    readonly Queue<string> _logDataQueue = new();

    public void AddLog(string text, LogLevel type, string stackTrace) => _logDataQueue.Enqueue(type switch
    {
        LogLevel.Error => $"[E]{text}\n{stackTrace}",
        LogLevel.Assert => $"[A]{text}\n{stackTrace}",
        LogLevel.Exception => $"[X]{text}\n{stackTrace}",
        LogLevel.Warning => $"[W]{text}",
        _ => $"[I]{text}",
    } + "\n");

    public Routine Start(string filePath)
    {
        return StartRoutine(Recording());

        IEnumerator Recording()
        {
            while (true)
            {
                if (_logDataQueue.Count > 0) File.AppendAllText(filePath, string.Concat(_logDataQueue));
                _logDataQueue.Clear();
                yield return new Seconds(1);
            }
        }
    }
}
