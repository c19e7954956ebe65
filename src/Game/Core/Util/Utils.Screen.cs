using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Between the world, the interface and the screen. Screen places are pixels from the lower left; the interface counts from its middle, in
/// units of the design.
/// </summary>
public static partial class Utils
{
    /// <summary>Where a place of the main city lies in the interface, from its lower left.</summary>
    public static Vector3 World2Screen(Vector3 worldPos_)
    {
        if (GameNode.m_MainCamera is not { Alive: true } camera) return default;
        var (width, height) = UIManager.Instance.GetUISize();
        return new(camera.WorldToViewport(new(worldPos_.X, worldPos_.Y)) * new Vector2(width, height), 0);
    }

    public static Vector3 Sea2Screen(Vector3 worldPos_) => World2Screen(worldPos_);
    public static Vector3 MainCityWorld2Screen(Vector3 worldPos_) => World2Screen(worldPos_);

    public static Vector3 WorldPositionToLBPixelPos(Vector3 worldPos_)
    {
        var size = GlobalManager.pWillScreenSize;
        return new Vector3(worldPos_.X + size.x / 2, worldPos_.Y + size.y / 2, 0) * GlobalManager.OldWidthScale;
    }

    public static Vector2 UIWorldPositionToViewportPoint(Vector3 pos_)
    {
        Vector2 size = GlobalManager.pWillScreenSize;
        return (new Vector2(pos_.X, pos_.Y) + size / 2) / size;
    }

    public static Vector2 LBPixelPosToWorldPosition(Vector2 lbPixelPos_) =>
        new Vector2(lbPixelPos_.X - Screen.Width / 2, lbPixelPos_.Y - Screen.Height / 2) / GlobalManager.OldWidthScale;

    /// <summary>The same for a place in the interface's own size.</summary>
    public static Vector2 LBPixelPosToWorldPosition2(Vector2 lbPixelPos_)
    {
        var (width, height) = UIManager.Instance.GetUISize();
        return (lbPixelPos_ - new Vector2(width, height) / 2) * GlobalManager.DesignWidth / width;
    }

    /// <summary>What two rectangles (left, right, bottom, top) share; nothing when they only touch.</summary>
    public static Vector4 RectIntersect(Vector4 rect1_, Vector4 rect2_)
    {
        var shared = new Vector4(
            Math.Max(rect1_.X, rect2_.X), Math.Min(rect1_.Y, rect2_.Y), Math.Max(rect1_.Z, rect2_.Z), Math.Min(rect1_.W, rect2_.W));
        return shared.X < shared.Y && shared.Z < shared.W ? shared : default;
    }

    /// <summary>The pixels that an interface rectangle covers, as (left, right, bottom, top).</summary>
    public static Vector4 GetRectScreenRange(Box rect)
    {
        var corners = Array.ConvertAll(rect.Corners(), c => WorldPositionToLBPixelPos(new(c, 0)));
        return new(corners.Min(c => c.X), corners.Max(c => c.X), corners.Min(c => c.Y), corners.Max(c => c.Y));
    }

    /// <summary>A rectangle (left, right, bottom, top) of pixels as one of the interface.</summary>
    public static Vector4 ScreenRangeToWorldPositionRange(Vector4 range) => MapRange(range, LBPixelPosToWorldPosition);

    /// <summary>A rectangle of the world in the units in which this node is placed.</summary>
    public static Vector4 WorldPositionRangeToLocalPositionRange(Vector4 range, Node node) => MapRange(range, node.Parent.ToLocal);

    static Vector4 MapRange(Vector4 range, Func<Vector2, Vector2> map)
    {
        Vector2 min = map(new(range.X, range.Z)), max = map(new(range.Y, range.W));
        return new(min.X, max.X, min.Y, max.Y);
    }

    /// <summary>Offsets drawn from ranges (from, to).</summary>
    public static Vector3 GetRandomOffset(Vector2 xRange, Vector2 yRange, Vector2 zRange = default) =>
        new(SharedRandom.Range(xRange.X, xRange.Y), SharedRandom.Range(yRange.X, yRange.Y), SharedRandom.Range(zRange.X, zRange.Y));

    /// <summary>The node of this name below the parent: a child of its own before any deeper one.</summary>
    public static Node FindFunc(Node parent, string targetName)
    {
        if (!parent) return null;
        if (parent.Find(targetName) is { } found) return found;
        foreach (var child in parent.Children)
            if (FindFunc(child, targetName) is { } deeper) return deeper;
        return null;
    }

    public static T FindFunc<T>(Node parent, string targetName) where T : class => FindFunc(parent, targetName)?.Get<T>();

    public static bool IsRangeValid<T>(T[,] grid, int x_, int y_) => grid != null && (uint)x_ < grid.GetLength(0) && (uint)y_ < grid.GetLength(1);

    public static bool IsRangeValid<T>(List<List<T>> list, int x_, int y_) =>
        list != null && (uint)x_ < list.Count && (uint)y_ < list[x_].Count;
}
