namespace Yunfan.Game;

/// <summary>Knows how to forget every single instance. Only tests do: each of them starts a game of its own.</summary>
static class Singletons
{
    static readonly List<Action> forget = [];

    public static void Made(Action forgetIt)
    {
        lock (forget) forget.Add(forgetIt);
    }

    public static void Reset()
    {
        lock (forget)
        {
            forget.ForEach(static f => f());
            forget.Clear();
        }
    }
}
