namespace Yunfan.Game;

/// <summary>Short work on another thread that the running game waits for: a file that is read, a web page that is fetched.</summary>
static class Background
{
    /// <summary>Tests wait here for the work to end, so that the frame in which the game gets its result does not depend on the machine.</summary>
    internal static event Action<Task> Started;

    public static Task<T> Run<T>(Func<T> work) => Announce(Task.Run(work));
    public static Task<T> Run<T>(Func<Task<T>> work) => Announce(Task.Run(work));

    static Task<T> Announce<T>(Task<T> task)
    {
        Started?.Invoke(task);
        return task;
    }
}
