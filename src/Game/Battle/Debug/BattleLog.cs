namespace Yunfan.Game;

/// <summary>The battle's log channel. Ask <see cref="IsOn"/> before building a verbose line.</summary>
static class BattleLog
{
    public static bool IsOn(E_SystemID system) => GMVerboseLog.IsVerboseLog(system);

    public static void Info(string text) => ZOLogger.Log(E_ZOLogType.MT, text);
    public static void Info(string format, params object[] args) => ZOLogger.Log(E_ZOLogType.MT, format, args);
    public static void Warn(string text) => ZOLogger.LogWarning(E_ZOLogType.MT, text);
    public static void Warn(string format, params object[] args) => ZOLogger.LogWarning(E_ZOLogType.MT, format, args);
    public static void Error(string text) => ZOLogger.LogError(E_ZOLogType.MT, text);
    public static void Error(string format, params object[] args) => ZOLogger.LogError(E_ZOLogType.MT, format, args);
}
