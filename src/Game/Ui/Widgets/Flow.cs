using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Places its node's active children one after another, and again whenever one of them comes, goes or changes its size. Layouts need
/// no positions for what stands in a row.
/// </summary>
public sealed class Flow : Component
{
    public enum Way { Right, Down }
    public enum Place { Start, Middle, End }

    public Way Direction;
    public float Gap = 8;
    /// <summary>Where the children stand when there is room left.</summary>
    public Place Align = Place.Middle;
    /// <summary>Shares the node's length out among the children.</summary>
    public bool Share;
    /// <summary>The node takes the length of its children.</summary>
    public bool Fit;
    /// <summary>Breaks into further rows at the node's edge.</summary>
    public bool Wrap;

    int seen;

    protected override void OnActivated() => Arrange();

    protected override void OnLateFrame()
    {
        if (Sign() != seen) Arrange();
    }

    // Changes with everything that decides the places, also when a child is swapped for another of its size.
    int Sign()
    {
        var sign = new HashCode();
        sign.Add(Box.Size);
        for (int i = 0; i < Node.ChildCount; i++)
            if (Node.Children[i] is { Active: true, Box: { } box } child) sign.Add((child.Id, box.Size));
        return sign.ToHashCode();
    }

    /// <summary>For a child that takes another size after its row has looked: both show in the same frame.</summary>
    public static void MakeRoomFor(Node child)
    {
        if (child.Parent?.Get<Flow>() is { Enabled: true } row) row.Arrange();
    }

    public void Arrange()
    {
        int axis = Direction == Way.Right ? 0 : 1;
        var boxes = new List<Box>();
        foreach (var child in Node.Children)
            if (child.Active && child.Box is { } box) boxes.Add(box);
        if (Share && boxes.Count > 0)
            foreach (var box in boxes) SetLength(box, (Box.Size.Along(axis) - Gap * (boxes.Count - 1)) / boxes.Count);

        var row = new List<Box>();
        float length = 0, across = 0, height = 0;
        foreach (var box in boxes)
        {
            if (Wrap && row.Count > 0 && length + box.Size.Along(axis) > Box.Size.Along(axis) + .5f) EndRow();
            row.Add(box);
            length += box.Size.Along(axis) + Gap;
            height = MathF.Max(height, box.Size.Along(1 - axis));
        }
        float before = Box.Size.Along(axis);
        if (Fit && !Wrap) SetLength(Box, MathF.Max(length - Gap, 0));
        EndRow();
        seen = Sign();
        if (Box.Size.Along(axis) != before) MakeRoomFor(Node);

        void SetLength(Box box, float value)
        {
            if (MathF.Abs(box.Size.Along(axis) - value) >= .01f) box.Size = box.Size.With(axis, value);
        }

        void EndRow()
        {
            float rest = Box.Size.Along(axis) - (length - Gap), at = Align switch { Place.Start => 0, Place.Middle => rest / 2, _ => rest };
            foreach (var box in row)
            {
                // From the upper left corner of this node to the child's pivot. A single row stands in the middle across.
                float cross = Wrap ? across + height / 2 : Box.Size.Along(1 - axis) / 2;
                var middle = axis == 0 ? new Vector2(at + box.Width / 2, -cross) : new Vector2(cross, -at - box.Height / 2);
                (box.AnchorMin, box.AnchorMax, box.SizeDelta) = (new(0, 1), new(0, 1), box.Size);
                box.AnchoredPosition = middle + (box.Pivot - new Vector2(.5f)) * box.Size;
                at += box.Size.Along(axis) + Gap;
            }
            across += height + Gap;
            (length, height) = (0, 0);
            row.Clear();
        }
    }
}
