using System.Numerics;

namespace Yunfan.Game;

/// <summary>A coloured sheet with a hole over its target. It takes every touch outside the hole.</summary>
public sealed class HighLightMask : Graphic
{
    Node _target;

    public void SetTarget(Node target) => _target = target;

    public override bool Hit(Vector2 local) => !_target || !_target.Box.Contains(_target.ToLocal(Node.ToWorld(local)));

    public override void Draw(Brush brush)
    {
        if (!_target) DrawAround(brush, this, default, default);
        else DrawAround(brush, this, Node.ToLocal(_target.ToWorld(_target.Box.Min)), Node.ToLocal(_target.ToWorld(_target.Box.Max)));
    }

    /// <summary>Fills a graphic's rectangle but for a hole.</summary>
    public static void DrawAround(Brush brush, Graphic sheet, Vector2 min, Vector2 max)
    {
        var (low, high) = (sheet.Box.Min, sheet.Box.Max);
        (min, max) = (Vector2.Clamp(min, low, high), Vector2.Clamp(max, low, high));
        Fill(low, high with { Y = min.Y });
        Fill(low with { Y = max.Y }, high);
        Fill(low with { Y = min.Y }, min with { Y = max.Y });
        Fill(max with { Y = min.Y }, high with { Y = max.Y });

        void Fill(Vector2 from, Vector2 to) => brush.Rect(Texture.White, from, to, 0, 0, 1, 1, sheet.Color);
    }
}

/// <summary>Leaves a target open in a mask, with a ring around it and an arrow above it that follow it.</summary>
public sealed class GuideOneCtrl : Component
{
    const float RingOfScaleOne = 200;

    public HighLightMask mHighLight;
    public Node effect, ring, arrow;

    Node target;

    public void Init(Node pointedAt)
    {
        mHighLight.SetTarget(target = pointedAt);
        float size = MathF.Max(target.Box.Width, target.Box.Height);
        (arrow.LocalPosition, ring.LocalScale) = (new(0, size / 2, 0), new(size / RingOfScaleOne));
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (target) effect.Position = target.Middle;
    }
}

/// <summary>Keeps its node as near to its parent as the screen allows. An arrow turns towards a parent that lies outside.</summary>
public sealed class ScreenFrameBound : Component
{
    public enum E_RotationType { None = 0, GuideDownArrow = 1 }

    public E_RotationType _rotationType;

    protected override void OnFrame()
    {
        var (wanted, room) = (Node.Parent.Position.AsVector2(), (UIManager.Instance.mUIRoot.Box.Size - Box.Size) / 2);
        var place = Vector2.Min(Vector2.Max(wanted, -room), room);
        Node.Position = new(place, 0);
        if (_rotationType == E_RotationType.GuideDownArrow)
            Node.LocalRotation = (wanted - place) switch { { Y: > 50 } => 180, { X: < -70 } => -90, { X: > 70 } => 90, _ => 0 };
    }
}
