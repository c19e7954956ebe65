using System.Numerics;
using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>
/// Everything that one frame shows, in the order of drawing: camera, sorting layer, order, height, then the tree's own order.
/// Painters turn it into pixels, the pointer finds in it what lies on top, tests read it.
/// </summary>
public sealed class Picture
{
    readonly Brush brush = new();
    readonly DrawOrder order = new();
    readonly List<Node> shown = [];

    public int Count => order.Count;
    /// <summary>The farthest comes first.</summary>
    public ref readonly DrawItem this[int i] => ref brush.Item(order[i]);
    public ReadOnlySpan<Vertex> Vertices => brush.Vertices;

    /// <summary>The frame in which it was taken.</summary>
    public int Frame { get; private set; } = -1;

    /// <summary>Walks over all that the cameras show.</summary>
    public void Take()
    {
        Frame = Clock.Frame;
        Glyphs.Tidy();
        brush.Clear();
        order.Clear();
        foreach (var mask in SpriteMask.All) mask.Camera = -1;
        shown.Clear();
        for (int i = 0; i < Camera.All.Count; i++) shown.Add(Camera.All[i].Shown);
        for (int i = 0; i < shown.Count; i++)
        {
            var camera = Camera.All[i];
            float scale = 1 / camera.UnitsPerPixel;
            brush.FromWorld = Matrix3x2.CreateTranslation(-camera.Center) * Matrix3x2.CreateScale(scale, -scale)
                * Matrix3x2.CreateTranslation(Screen.Size / 2);
            Visit(shown[i], new() { Camera = i, Alpha = 1, Clip = Clip.None });
        }
        if (SpriteMask.All.Count > 0) ApplyMasks();
        order.Sort();
        Glyphs.PaintOutlines();
    }

    struct State
    {
        public int Camera, Layer, Order;
        public float Alpha;
        public Clip Clip;
        /// <summary>Below a rectangle the tree decides what covers what; in the open world the height does.</summary>
        public bool Page;
    }

    void Visit(Node node, State s)
    {
        if (!node.ActiveInScene) return;
        s.Page |= node.Box is not null;
        Mask mask = null;
        SortingGroup group = null;
        foreach (var c in node.ComponentSpan)
        {
            if (c is Graphic || !c.Running) continue;
            if (c is Canvas { OverrideSorting: true } canvas)
            {
                s.Order = canvas.SortingOrder;
                if (canvas.SortingLayer != "") s.Layer = SortingLayers.IndexOf(canvas.SortingLayer);
            }
            else if (c is CanvasGroup fade) s.Alpha = fade.IgnoreParentGroups ? fade.Alpha : s.Alpha * fade.Alpha;
            else if (c is Mask m) mask = m;
            else if (c is SortingGroup g) group = g;
            else if (c is SpriteMask sprites) (sprites.Camera, sprites.Shown) = (s.Camera, ScreenBounds(node).Cut(s.Clip));
        }
        if (group is null) VisitInside(node, mask, s);
        else
        {
            int first = order.Count;
            VisitInside(node, mask, s with { Layer = 0, Order = 0 });
            int layer = SortingLayers.IndexOf(group.SortingLayer);
            order.Group(first, DrawOrder.KeyOf(s.Camera, layer, group.SortingOrder, s.Page ? 0 : node.Matrix.M32));
        }
    }

    void VisitInside(Node node, Mask mask, State s)
    {
        if (mask is null || mask.ShowMaskGraphic)
            foreach (var c in node.ComponentSpan)
                if (c is Graphic { Running: true } g) Draw(g, s);
        if (mask is not null) s.Clip = s.Clip.Cut(ScreenBounds(node));
        if (s.Clip.Empty) return;
        foreach (var child in node.ChildSpan)
            if (!IsShownElsewhere(child)) Visit(child, s);
    }

    void Draw(Graphic g, in State s)
    {
        int first = brush.ItemCount;
        brush.Begin(g, s.Alpha, s.Clip);
        try { if (s.Alpha > 0) g.Draw(brush); }
        catch (Exception e)
        {
            // It will fail sixty times a second; once is enough to know.
            if (!g.Failed) Log.Error(e, $"{g.GetType().Name}.Draw on {g.Node.Path}");
            g.Failed = true;
        }
        brush.End();
        var (layer, place) = g.Sorted is { } own ? (SortingLayers.IndexOf(own.SortingLayer), own.SortingOrder) : (s.Layer, s.Order);
        ulong key = DrawOrder.KeyOf(s.Camera, layer, place, s.Page ? 0 : g.Depth);
        for (int i = first; i < brush.ItemCount; i++) order.Add(key, i);
    }

    void ApplyMasks()
    {
        (Node Parent, ulong Place) last = default;
        var clip = Clip.None;
        foreach (ref readonly var e in order.Entries)
        {
            ref var item = ref brush.Item(e.Item);
            if (item.Graphic is not SpriteRenderer { Masked: true }) continue;
            // The pieces of a figure share their parent and its mask.
            var place = (item.Graphic.Node.Parent, e.Key >> 32);
            if (!place.Equals(last)) clip = SpriteMask.Of(item.Graphic.Node, DrawOrder.CameraOf(e.Key), DrawOrder.OrderOf(e.Key));
            last = place;
            item.Clip = item.Clip.Cut(clip);
        }
    }

    bool IsShownElsewhere(Node node)
    {
        foreach (var top in CollectionsMarshal.AsSpan(shown))
            if (ReferenceEquals(top, node)) return true;
        return false;
    }

    Clip ScreenBounds(Node node)
    {
        if (node.Box is not { } box) return Clip.None;
        var m = node.Matrix * brush.FromWorld;
        Vector2 a = Vector2.Transform(box.Min, m), b = Vector2.Transform(box.Max, m);
        return new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
    }

    /// <summary>The graphics that take the pointer at this place (pixels from the lower left), the topmost first.</summary>
    public IEnumerable<Graphic> At(Vector2 pixel)
    {
        for (int place = order.Count; NextAt(pixel, ref place) is { } graphic;) yield return graphic;
    }

    /// <summary>One step of <see cref="At"/>, which allocates nothing: the next graphic below this place of the order, or null.</summary>
    internal Graphic NextAt(Vector2 pixel, ref int place)
    {
        float y = Screen.Height - pixel.Y;
        var last = place < order.Count ? this[place].Graphic : null;
        while (--place >= 0)
        {
            var item = this[place];
            var g = item.Graphic;
            if (ReferenceEquals(g, last) || !g.RaycastTarget || !g.Running || !item.Clip.Contains(pixel.X, y)) continue;
            last = g;
            // What is shrunk to nothing, such as a card before it grows, is nowhere.
            if (Camera.Of(g.Node) is not { } camera || !Matrix3x2.Invert(g.Node.Matrix, out var toLocal)) continue;
            if (g.Hit(Vector2.Transform(camera.ScreenToWorld(pixel), toLocal)) && TakesPointer(g.Node)) return g;
        }
        return null;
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

/// <summary>Has a place of its own in the order of drawing, whatever canvas it stands in.</summary>
public interface ISorted
{
    string SortingLayer { get; set; }
    int SortingOrder { get; set; }
}
