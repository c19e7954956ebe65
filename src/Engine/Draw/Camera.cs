using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// Shows the branch below <see cref="Root"/> on the screen, straight from above. What a later camera shows covers what earlier ones do.
/// </summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    /// <summary>What it shows; its own node when not set.</summary>
    public Node Root;
    public int Priority;
    /// <summary>Half the visible height, in world units.</summary>
    public float OrthographicSize = 640;

    public static IReadOnlyList<Camera> All => all;

    /// <summary>Where on the screen the middle of a node is shown.</summary>
    public static Vector2 PixelOf(Node node) =>
        (Of(node) ?? throw new InvalidOperationException("no camera shows it")).WorldToScreen(node.ToWorld(node.Box?.Center ?? default));

    /// <summary>The camera that shows this node.</summary>
    public static Camera Of(Node node)
    {
        for (var n = node; n is not null; n = n.Parent)
            foreach (var c in all)
                if (ReferenceEquals(c.Shown, n)) return c;
        return null;
    }

    public Node Shown => Root ? Root : Node;
    public Vector2 Center => new(Node.Position.X, Node.Position.Y);
    public float UnitsPerPixel => 2 * OrthographicSize / Screen.Height;

    /// <summary>Screen places are in pixels from the lower left.</summary>
    public Vector2 WorldToScreen(Vector2 world) => (world - Center) / UnitsPerPixel + Screen.Size / 2;
    public Vector2 ScreenToWorld(Vector2 pixel) => (pixel - Screen.Size / 2) * UnitsPerPixel + Center;
    public Vector2 WorldToViewport(Vector2 world) => WorldToScreen(world) / Screen.Size;
    public Vector2 ViewportToWorld(Vector2 part) => ScreenToWorld(part * Screen.Size);

    protected override void OnActivated()
    {
        all.Add(this);
        all.Sort(static (a, b) => a.Priority != b.Priority ? a.Priority.CompareTo(b.Priority) : a.Id.CompareTo(b.Id));
    }

    protected override void OnDeactivated() => all.Remove(this);
}

/// <summary>The window's drawing area in pixels.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 720;
    public static int Height { get; private set; } = 1280;
    public static Vector2 Size => new(Width, Height);

    /// <summary>Shows where nothing is drawn.</summary>
    public static Color Background { get; set; } = Color.Black;

    public static event Action Resized;

    public static void Resize(int width, int height)
    {
        if (width < 1 || height < 1 || (width == Width && height == Height)) return;
        (Width, Height) = (width, height);
        Resized.Raise(null);
    }
}
