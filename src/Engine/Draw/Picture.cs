using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// Everything that one frame shows, in the order of drawing: camera, sorting layer, order, height, then the tree's own order.
/// Painters turn it into pixels, the pointer finds in it what lies on top, tests read it.
/// </summary>
public sealed class Picture
{
    readonly Brush brush = new();
    readonly DrawOrder order = new();

    public int Count => order.Count;
    /// <summary>The farthest comes first.</summary>
    public DrawItem this[int i] => brush.Items[order[i]];
    public ReadOnlySpan<Vertex> Vertices => brush.Vertices.AsSpan(0, brush.VertexCount);

    /// <summary>The frame in which it was taken.</summary>
    public int Frame { get; private set; } = -1;

    /// <summary>Walks over all that the cameras show.</summary>
    public void Take()
    {
        Frame = Clock.Frame;
        Glyphs.Tidy();
        brush.Clear();
        order.Clear();
        for (int i = 0; i < Camera.All.Count; i++)
        {
            var camera = Camera.All[i];
            float scale = 1 / camera.UnitsPerPixel;
            var toScreen = Matrix3x2.CreateTranslation(-camera.Center) * Matrix3x2.CreateScale(scale, -scale)
                * Matrix3x2.CreateTranslation(Screen.Size / 2);
            Visit(camera.Shown, new() { Camera = i, ToScreen = toScreen, Alpha = 1, Clip = Clip.None, Top = camera.Shown });
        }
        order.Sort();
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
        foreach (var c in node.ComponentSpan)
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
        foreach (var c in node.ComponentSpan)
            if (c is Graphic { Running: true } g && (mask is null || mask.ShowMaskGraphic)) Draw(g, s);
        if (mask is not null) s.Clip = s.Clip.Cut(ScreenBounds(node, s.ToScreen));
        if (s.Clip.Empty) return;
        foreach (var child in node.ChildSpan) Visit(child, s);
    }

    void Draw(Graphic g, in State s)
    {
        int first = brush.Items.Count;
        brush.Begin(g, g.Node.Matrix * s.ToScreen, s.ToScreen.M11, s.Alpha, s.Clip);
        try { g.Draw(brush); }
        catch (Exception e) { Log.Error(e, $"{g.GetType().Name}.Draw on {g.Node.Path}"); }
        brush.End();
        var (layer, place) = g is ISorted own ? (SortingLayers.IndexOf(own.SortingLayer), own.SortingOrder) : (s.Layer, s.Order);
        ulong key = DrawOrder.KeyOf(s.Camera, layer, place, g.Depth);
        for (int i = first; i < brush.Items.Count; i++) order.Add(key, i);
    }

    static bool IsShownElsewhere(Node node)
    {
        for (int i = 0; i < Camera.All.Count; i++)
            if (ReferenceEquals(Camera.All[i].Shown, node)) return true;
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
        Graphic last = null;
        for (int i = order.Count - 1; i >= 0; i--)
        {
            var item = this[i];
            var g = item.Graphic;
            if (ReferenceEquals(g, last) || !g.RaycastTarget || !g.Running || !item.Clip.Contains(pixel.X, y)) continue;
            last = g;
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
    string SortingLayer { get; set; }
    int SortingOrder { get; set; }
}
