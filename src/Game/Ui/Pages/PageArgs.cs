namespace Yunfan.Game;

public static class PageArgs
{
    /// <summary>
    /// An argument that a page was opened with; the fallback when it is missing or of another kind. Any number passes for any other.
    /// </summary>
    public static T Arg<T>(this object[] args, int at, T fallback = default)
    {
        if (args == null || (uint)at >= args.Length) return fallback;
        if (args[at] is T value) return value;
        return (args[at], fallback) switch
        {
            (int n, long) => (T)(object)(long)n,
            (long n, int) when n == (int)n => (T)(object)(int)n,
            (int n, float) => (T)(object)(float)n,
            (double n, float) => (T)(object)(float)n,
            _ => fallback,
        };
    }
}
