using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// Everything that one frame shows, in the order of drawing: camera, sorting layer, order, depth, then the tree's own order.
/// Painters turn it into pixels, the pointer finds in it what lies on top, tests read it.
/// </summary>
public sealed class Picture
{
    readonly Brush brush = new();

    public IReadOnlyList<DrawItem> Items => brush.Items;
    public ReadOnlySpan<Vertex> Vertices => brush.Vertices.AsSpan(0, brush.VertexCount);

    /// <summary>Walks over all that the cameras show.</summary>
    public void Take()
    {
        brush.Clear();
        for (int i = 0; i < Camera.All.Count; i++)
        {
            var camera = Camera.All[i];
            float scale = 1 / camera.UnitsPerPixel;
            var toScreen = Matrix3x2.CreateTranslation(-camera.Center) * Matrix3x2.CreateScale(scale, -scale)
                * Matrix3x2.CreateTranslation(Screen.Size / 2);
            Visit(camera.Shown, new() { Camera = i, ToScreen = toScreen, Alpha = 1, Clip = Clip.None, Top = camera.Shown });
        }
        brush.Items.Sort(static (a, b) =>
            a.Key != b.Key ? a.Key.CompareTo(b.Key) : a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : a.Sequence.CompareTo(b.Sequence));
    }

    struct State
    {
        public int Camera, Layer, Order;
        public Matrix3x2 ToScreen;
        public float Alpha;
        public Clip Clip;
        public Node Top;
    }

    void Visit(Node node, State s)
    {
        if (!node.ActiveInScene) return;
        if (!ReferenceEquals(node, s.Top) && IsShownElsewhere(node)) return;
        Mask mask = null;
        foreach (var c in node.Components)
        {
            if (!c.Running) continue;
            if (c is Canvas { OverrideSorting: true } canvas)
            {
                s.Order = canvas.SortingOrder;
                if (canvas.SortingLayer != "") s.Layer = SortingLayers.IndexOf(canvas.SortingLayer);
            }
            else if (c is CanvasGroup group) s.Alpha = group.IgnoreParentGroups ? group.Alpha : s.Alpha * group.Alpha;
            else if (c is Mask m) mask = m;
        }
        foreach (var c in node.Components)
            if (c is Graphic { Running: true } g && (mask is null || mask.ShowMaskGraphic)) Draw(g, s);
        if (mask is not null) s.Clip = s.Clip.Cut(ScreenBounds(node, s.ToScreen));
        if (s.Clip.Empty) return;
        foreach (var child in node.Children) Visit(child, s);
    }

    void Draw(Graphic g, in State s)
    {
        var (layer, order) = g is ISorted own ? (SortingLayers.IndexOf(own.SortingLayer), own.SortingOrder) : (s.Layer, s.Order);
        long key = (long)s.Camera << 48 | (long)layer << 40 | (uint)(order + (1 << 30));
        brush.Begin(g, g.Node.Matrix * s.ToScreen, s.Alpha, s.Clip, key, g.Depth);
        Guard.Run(g, g.Draw, brush);
        brush.End();
    }

    static bool IsShownElsewhere(Node node)
    {
        foreach (var c in Camera.All)
            if (ReferenceEquals(c.Shown, node)) return true;
        return false;
    }

    static Clip ScreenBounds(Node node, in Matrix3x2 toScreen)
    {
        if (node.Box is not { } box) return Clip.None;
        var m = node.Matrix * toScreen;
        Vector2 a = Vector2.Transform(box.Min, m), b = Vector2.Transform(box.Max, m);
        return new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
    }

    /// <summary>The graphics that take the pointer at this place (pixels from the lower left), the topmost first.</summary>
    public IEnumerable<Graphic> At(Vector2 pixel)
    {
        float y = Screen.Height - pixel.Y;
        for (int i = brush.Items.Count - 1; i >= 0; i--)
        {
            var item = brush.Items[i];
            var g = item.Graphic;
            if (!g.RaycastTarget || !g.Running || !item.Clip.Contains(pixel.X, y)) continue;
            if (Camera.Of(g.Node) is not { } camera) continue;
            if (g.Hit(g.Node.ToLocal(camera.ScreenToWorld(pixel))) && TakesPointer(g.Node)) yield return g;
        }
    }

    static bool TakesPointer(Node node)
    {
        for (var n = node; n is not null; n = n.Parent)
            if (n.Get<CanvasGroup>() is { Running: true } group)
            {
                if (!group.BlocksRaycasts) return false;
                if (group.IgnoreParentGroups) return true;
            }
        return true;
    }
}

/// <summary>A graphic of the world that has its own place in the order of drawing.</summary>
public interface ISorted
{
    string SortingLayer { get; }
    int SortingOrder { get; }
}
