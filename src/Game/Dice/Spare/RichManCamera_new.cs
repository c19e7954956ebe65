using System.Numerics;

namespace Yunfan.Game;

/// <summary>A simpler camera than <see cref="RichManCamera"/>: it stays in its place, turns to its target, and measures a pinch.</summary>
public sealed class RichManCamera_new : Component
{
    public Vector3 Place;
    public BoardPiece target;

    public Lens Lens { get; private set; }

    /// <summary>How far two fingers were apart when one of them last moved; 0 before the first pinch.</summary>
    public float DoubleTouchDistance { get; private set; }
    public bool IsZoom { get; private set; }

    protected override void OnFrame()
    {
        if (Pointer.TouchCount < 2) return;
        var (first, second) = (Pointer.TouchAt(0), Pointer.TouchAt(1));
        if (first.Delta == default && second.Delta == default) return;
        (DoubleTouchDistance, IsZoom) = (Vector2.Distance(first.Position, second.Position), true);
    }

    protected override void OnLateFrame()
    {
        if (target) Lens = new(Place, target.Place);
    }
}
