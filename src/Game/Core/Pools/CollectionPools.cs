namespace Yunfan.Game;

/// <summary>Empty collections for the length of one operation. Giving one back empties it.</summary>
public static class ListPool<T>
{
    static readonly ObjectPool<List<T>> pool = new(null, static list => list.Clear());

    public static List<T> Get() => pool.Get();
    public static void Release(List<T> list) { if (list != null) pool.Release(list); }
}

public static class HashSetPool<T>
{
    static readonly ObjectPool<HashSet<T>> pool = new(null, static set => set.Clear());

    public static HashSet<T> Get() => pool.Get();
    public static void Release(HashSet<T> set) { if (set != null) pool.Release(set); }
}

public static class LinkedListPool<T>
{
    static readonly ObjectPool<LinkedList<T>> pool = new(null, static list => list.Clear());

    public static LinkedList<T> Get() => pool.Get();
    public static void Release(LinkedList<T> list) { if (list != null) pool.Release(list); }
}

public static class QueuePool<T>
{
    static readonly ObjectPool<Queue<T>> pool = new(null, static queue => queue.Clear());

    public static Queue<T> Get() => pool.Get();
    public static void Release(Queue<T> queue) { if (queue != null) pool.Release(queue); }
}
