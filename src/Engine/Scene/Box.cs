using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// The rectangle of an interface node. It hangs on two anchors, given as parts of the parent's rectangle: equal anchors give it a
/// size of its own, different ones stretch it with the parent.
/// </summary>
public sealed class Box(Node node)
{
    Vector2 anchorMin = new(.5f), anchorMax = new(.5f), pivot = new(.5f), anchored, delta = new(100);

    public Node Node => node;

    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; Resized(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; Resized(); } }

    /// <summary>The point of the rectangle that its position names and around which it turns and scales; (0, 0) is the lower left.</summary>
    public Vector2 Pivot { get => pivot; set { pivot = value; Resized(); } }

    /// <summary>From the anchors' point to the pivot.</summary>
    public Vector2 AnchoredPosition { get => anchored; set { anchored = value; node.MarkMoved(); } }

    /// <summary>What the size adds to the stretched distance between the anchors; the size itself when they are equal.</summary>
    public Vector2 SizeDelta { get => delta; set { if (delta != value) { delta = value; Resized(); } } }

    public Vector2 Size
    {
        get => anchorMin == anchorMax ? delta : ParentSize * (anchorMax - anchorMin) + delta;
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>The distances of the lower left and upper right corners from their anchors.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - delta * pivot;
        set
        {
            var move = value - OffsetMin;
            (delta, anchored) = (delta - move, anchored + move * (Vector2.One - pivot));
            Resized();
        }
    }

    public Vector2 OffsetMax
    {
        get => anchored + delta * (Vector2.One - pivot);
        set
        {
            var move = value - OffsetMax;
            (delta, anchored) = (delta + move, anchored + move * pivot);
            Resized();
        }
    }

    /// <summary>Lower left and upper right corner in the node's own units, whose origin is the pivot.</summary>
    public Vector2 Min => -pivot * Size;
    public Vector2 Max => (Vector2.One - pivot) * Size;
    public Vector2 Center => (new Vector2(.5f) - pivot) * Size;

    public bool Contains(Vector2 local)
    {
        Vector2 min = Min, max = Max;
        return local.X >= min.X && local.Y >= min.Y && local.X <= max.X && local.Y <= max.Y;
    }

    /// <summary>World corners: lower left, upper left, upper right, lower right.</summary>
    public Vector2[] Corners()
    {
        Vector2 min = Min, max = Max;
        return [node.ToWorld(min), node.ToWorld(new(min.X, max.Y)), node.ToWorld(max), node.ToWorld(new(max.X, min.Y))];
    }

    /// <summary>Fills the parent, less these margins.</summary>
    public Box Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One);
        delta = new(-left - right, -bottom - top);
        anchored = new Vector2(left, bottom) + pivot * delta;
        Resized();
        return this;
    }

    /// <summary>Hangs on one point of the parent, with the same point of itself: (0.5, 1) is the middle of the upper edge.</summary>
    public Box Hang(Vector2 point, Vector2 position, Vector2 size)
    {
        (anchorMin, anchorMax, pivot, anchored, delta) = (point, point, point, position, size);
        Resized();
        return this;
    }

    internal Vector3 LocalPosition
    {
        get => new(Reference + anchored, 0);
        set => anchored = new Vector2(value.X, value.Y) - Reference;
    }

    Vector2 ParentSize => node.Parent?.Box?.Size ?? Vector2.Zero;

    // The point between the anchors to which the pivot belongs, in the parent's units.
    Vector2 Reference => node.Parent?.Box is { } above
        ? above.Min + above.Size * (anchorMin + (anchorMax - anchorMin) * pivot)
        : Vector2.Zero;

    void Resized()
    {
        node.MarkMoved();
        for (int i = 0; i < node.ChildCount; i++)
            if (node.Children[i] is { Box: { } box } child)
            {
                if (box.anchorMin == box.anchorMax) child.MarkMoved();
                else box.Resized();
            }
        node.CallSizeChanged();
    }

    internal void CopyTo(Box to)
    {
        (to.anchorMin, to.anchorMax, to.pivot, to.anchored, to.delta) = (anchorMin, anchorMax, pivot, anchored, delta);
        to.Resized();
    }
}
