namespace Yunfan.Game;

public static class Copies
{
    /// <summary>
    /// A short list that does not scroll: shows so many children, each filled with its index. Those that are missing are copied from the
    /// first one, and those left over are hidden for the next time.
    /// </summary>
    public static void ShowCopies<T>(this Node parent, int count, Action<T, int> fill) where T : class
    {
        if (!parent) return;
        while (parent.ChildCount < count) parent.Children[0].Copy(parent);
        for (int i = 0; i < parent.ChildCount; i++)
        {
            parent.Children[i].Active = i < count;
            if (i < count) fill(parent.Children[i].Get<T>(), i);
        }
    }
}
