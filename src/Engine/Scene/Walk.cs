namespace Yunfan.Engine;

/// <summary>
/// Goes over what a list holds now, while callbacks add to it and take from it. What is still to visit lies on one stack that all walks share:
/// a copy for each list of a page would be much of the garbage that its opening makes. Only the main thread may walk.
/// </summary>
ref struct Walk<T> where T : class
{
    static readonly List<T> shared = [];

    readonly List<T> stack = shared;
    readonly int begin, end;
    int at;

    public Walk(List<T> list)
    {
        begin = stack.Count;
        foreach (var item in list) stack.Add(item);
        (at, end) = (begin - 1, stack.Count);
    }

    public readonly Walk<T> GetEnumerator() => this;
    public readonly T Current => stack[at];
    public bool MoveNext() => ++at < end;
    public readonly void Dispose() => stack.RemoveRange(begin, stack.Count - begin);
}
