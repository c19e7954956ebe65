using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Makes a building as large as its parent allows. Its sprite has sky above the roof, more for a cottage than for a tower, so fitting the
/// whole sprite would leave the cottage tiny.
/// </summary>
public sealed class BuildingPicture : Component
{
    /// <summary>The most that it is enlarged: beyond that it blurs.</summary>
    public float Largest = 2.2f;

    Sprite fitted;

    protected override void OnLateFrame()
    {
        if (Get<Image>().Sprite is not { } sprite || sprite == fitted) return;
        fitted = sprite;
        var fit = Node.Parent.Box.Size / (sprite.PageSize * new Vector2(1, sprite.FilledHeight()));
        Box.Size = sprite.PageSize * MathF.Min(Largest, MathF.Min(fit.X, fit.Y));
    }
}
