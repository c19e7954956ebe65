namespace Yunfan.Engine;

public enum LogLevel { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 }

/// <summary>The stream of everything worth telling a developer. The log panel, the console and tests listen to it.</summary>
public static class Log
{
    public delegate void Listener(string message, string stack, LogLevel level);

    public static event Listener Written;

    public static void Info(string message) => Write(message, "", LogLevel.Log);
    public static void Warn(string message) => Write(message, "", LogLevel.Warning);
    public static void Error(string message) => Write(message, "", LogLevel.Error);
    public static void Error(Exception e, string where) =>
        Write($"{where}: {e.GetType().Name}: {e.Message}", e.StackTrace ?? "", LogLevel.Exception);

    static void Write(string message, string stack, LogLevel level) => Written?.Invoke(message, stack, level);
}

/// <summary>The boundary around every callback: an error in one of them is logged with its origin, and the frame goes on.</summary>
public static class Guard
{
    public static void Run(object origin, Action call)
    {
        try { call(); }
        catch (Exception e) { Log.Error(e, NameOf(origin, call)); }
    }

    public static void Run<T>(object origin, Action<T> call, T value)
    {
        try { call(value); }
        catch (Exception e) { Log.Error(e, NameOf(origin, call)); }
    }

    static string NameOf(object origin, Delegate call) => origin switch
    {
        Component c => $"{c.GetType().Name}.{call.Method.Name} on {c.Node?.Path}",
        string text => text,
        null => $"{call.Method.DeclaringType?.Name}.{call.Method.Name}",
        _ => $"{origin.GetType().Name}.{call.Method.Name}",
    };
}
