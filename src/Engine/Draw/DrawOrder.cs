namespace Yunfan.Engine;

/// <summary>
/// The order of drawing. Equal keys keep the order in which they came. Most frames are in order already or nearly so, and a radix
/// sort needs no comparisons for the rest.
/// </summary>
sealed class DrawOrder
{
    public struct Entry
    {
        public ulong Key;
        public int Item;
    }

    Entry[] entries = new Entry[1024], spare = [];
    readonly int[] counts = new int[8 * 256];

    public int Count { get; private set; }
    public int this[int i] => entries[i].Item;
    public Span<Entry> Entries => entries.AsSpan(0, Count);

    /// <summary>Nearer cameras, layers and orders cover farther ones; in the same order, what stands lower on the screen covers.</summary>
    public static ulong KeyOf(int camera, int layer, int order, float height)
    {
        uint bits = BitConverter.SingleToUInt32Bits(height + 0f);
        bits = (bits & 0x80000000) != 0 ? bits : ~bits ^ 0x80000000;
        uint place = (uint)(Math.Clamp(order, -(1 << 23), (1 << 23) - 1) + (1 << 23));
        return (ulong)(camera & 15) << 60 | (ulong)(layer & 15) << 56 | (ulong)place << 32 | bits;
    }

    public static int CameraOf(ulong key) => (int)(key >> 60);
    public static int OrderOf(ulong key) => (int)(key >> 32 & 0xFFFFFF) - (1 << 23);

    public void Clear() => Count = 0;

    public void Add(ulong key, int item)
    {
        if (Count == entries.Length) Array.Resize(ref entries, Count * 2);
        entries[Count++] = new() { Key = key, Item = item };
    }

    /// <summary>Sorts what came from this place on by itself; then it stands as one, in the place of this key.</summary>
    public void Group(int first, ulong key)
    {
        Sort(first);
        for (int i = first; i < Count; i++) entries[i].Key = key;
    }

    public void Sort(int first = 0)
    {
        var items = entries.AsSpan(first, Count - first);
        int at = 1;
        while (at < items.Length && items[at - 1].Key <= items[at].Key) at++;
        if (at >= items.Length) return;
        if (items.Length <= 48) Insert(items, at);
        else Radix(items);
    }

    static void Insert(Span<Entry> items, int from)
    {
        for (int i = from; i < items.Length; i++)
        {
            var e = items[i];
            int k = i;
            for (; k > 0 && items[k - 1].Key > e.Key; k--) items[k] = items[k - 1];
            items[k] = e;
        }
    }

    void Radix(Span<Entry> items)
    {
        if (spare.Length < items.Length) spare = new Entry[entries.Length];
        Array.Clear(counts);
        foreach (ref var e in items)
        {
            ulong key = e.Key;
            for (int digit = 0; digit < 8; digit++, key >>= 8) counts[digit << 8 | (int)(key & 255)]++;
        }
        Span<Entry> from = items, to = spare.AsSpan(0, items.Length);
        for (int digit = 0; digit < 8; digit++)
        {
            var starts = counts.AsSpan(digit << 8, 256);
            int shift = digit * 8;
            if (starts[(int)(from[0].Key >> shift & 255)] == from.Length) continue;
            int sum = 0;
            foreach (ref int count in starts) (count, sum) = (sum, sum + count);
            foreach (ref var e in from) to[starts[(int)(e.Key >> shift & 255)]++] = e;
            var other = from;
            from = to;
            to = other;
        }
        if (from != items) from.CopyTo(items);
    }
}
