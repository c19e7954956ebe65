using System.Numerics;

namespace Yunfan.Game;

/// <summary>A picture whose upper edge is narrower than its lower one.</summary>
public sealed class UIImageTrapezium : Image
{
    /// <summary>0 leaves it a rectangle, 1 makes a triangle of it.</summary>
    public float _topValue;

    public override void Draw(Brush brush)
    {
        if (_topValue <= 0 || Sprite is null)
        {
            base.Draw(brush);
            return;
        }
        Vector2 min = Box.Min, max = Box.Max;
        float shift = Box.Width / 2 * MathF.Min(_topValue, 1);
        brush.Quad(Sprite.Texture, min, new(min.X + shift, max.Y), new(max.X - shift, max.Y), new(max.X, min.Y),
            Sprite.X, Sprite.Y, Sprite.X + Sprite.Width, Sprite.Y + Sprite.Height, Color, Color);
    }
}
