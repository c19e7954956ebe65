using System.Collections.Concurrent;

namespace Yunfan.Server;

/// <summary>
/// Does one thing at a time, in the order in which they were handed in, and needs no thread of its own: whoever hands work in
/// while nobody is at it does it at once. That spares a request two thread switches, which cost more than answering it.
/// </summary>
sealed class Turn(Action<Exception> onError)
{
    const int LongestStay = 100;
    readonly ConcurrentQueue<Action> work = new();
    int isTaken;

    public void Do(Action action)
    {
        work.Enqueue(action);
        Work();
    }

    void Work()
    {
        while (!work.IsEmpty && Interlocked.Exchange(ref isTaken, 1) == 0)
        {
            int done = 0;
            for (; done < LongestStay && work.TryDequeue(out var action); done++)
            {
                try { action(); }
                catch (Exception e) { onError(e); }
            }
            Interlocked.Exchange(ref isTaken, 0);      // a full fence: work handed in just now is seen here or by who brought it
            if (done < LongestStay) continue;
            // The thread has a connection of its own to read: another one goes on.
            ThreadPool.UnsafeQueueUserWorkItem(static turn => turn.Work(), this, preferLocal: false);
            return;
        }
    }
}
