using System.Numerics;

namespace Yunfan.Tests;

/// <summary>Something on the screen that takes a finger.</summary>
readonly record struct Touchable(string Page, string Name, Vector2 Place)
{
    const string Map = "map";

    public string Id => $"{Page}/{Name}";

    /// <summary>All that the player can see and reach now: nothing lies on top of it.</summary>
    public static List<Touchable> OnScreen()
    {
        Pointer.Picture.Take();
        var screen = new Clip(0, 0, Screen.Width, Screen.Height);
        Dictionary<Node, Touchable> found = [];
        for (int i = Pointer.Picture.Count - 1; i >= 0; i--)
        {
            var item = Pointer.Picture[i];
            if (!item.Graphic.RaycastTarget || ListenerOf(item.Graphic.Node) is not { } node || found.ContainsKey(node)) continue;
            var seen = BoundsOf(item).Cut(item.Clip).Cut(screen);
            if (seen.Empty) continue;
            // A ground that covers the screen has the page's panel in its middle.
            foreach (float down in (ReadOnlySpan<float>)[.5f, .93f, .07f])
            {
                var place = new Vector2((seen.Left + seen.Right) / 2, Screen.Height - float.Lerp(seen.Top, seen.Bottom, down));
                if (!ReferenceEquals(ListenerOf(Pointer.Picture.At(place).FirstOrDefault()?.Node), node)) continue;
                found[node] = Of(node, place);
                break;
            }
        }
        return [.. found.Values];
    }

    /// <summary>What is not painted takes the finger in its whole rectangle.</summary>
    static Clip BoundsOf(DrawItem item)
    {
        var node = item.Graphic.Node;
        if (item.Quads > 0 || node.Box is not { } box || Camera.Of(node) is not { } camera) return item.Bounds;
        Vector2 a = camera.WorldToScreen(node.ToWorld(box.Min)), b = camera.WorldToScreen(node.ToWorld(box.Max));
        return new(MathF.Min(a.X, b.X), Screen.Height - MathF.Max(a.Y, b.Y), MathF.Max(a.X, b.X), Screen.Height - MathF.Min(a.Y, b.Y));
    }

    static Node ListenerOf(Node node)
    {
        for (; node is not null; node = node.Parent)
            for (int i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is { Running: true } and (IPointerClick or IPointerDown)) return node;
        return null;
    }

    static Touchable Of(Node node, Vector2 place)
    {
        List<string> steps = [];
        for (; node is not null; node = node.Parent)
        {
            if (ReferenceEquals(UIManager.Instance.GetUIPage(node.Name)?.sceneNode, node)) break;
            steps.Insert(0, node.Name);
        }
        return new(node?.Name ?? Map, string.Join('/', steps), place);
    }
}
