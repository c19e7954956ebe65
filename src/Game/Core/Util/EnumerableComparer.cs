namespace Yunfan.Game;

/// <summary>Orders two sequences by their first difference; where one is the beginning of the other, the shorter comes first.</summary>
public class EnumerableComparer<T>(IComparer<T> comp = null) : IComparer<IEnumerable<T>>
{
    readonly IComparer<T> comp = comp ?? Comparer<T>.Default;

    public int Compare(IEnumerable<T> x, IEnumerable<T> y)
    {
        using var a = x.GetEnumerator();
        using var b = y.GetEnumerator();
        while (true)
        {
            bool more = a.MoveNext();
            if (more != b.MoveNext()) return more ? 1 : -1;
            if (!more) return 0;
            if (comp.Compare(a.Current, b.Current) is not 0 and var order) return order;
        }
    }
}
