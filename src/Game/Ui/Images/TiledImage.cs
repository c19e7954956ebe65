namespace Yunfan.Game;

/// <summary>Fills its rectangle with a texture that repeats, one of its pixels on each pixel of the screen.</summary>
public sealed class TiledImage : RawImage
{
    public override void Draw(Brush brush)
    {
        if (Texture) UvRect = new(0, 0, Box.Width / Texture.Width * brush.PixelsPerUnit, Box.Height / Texture.Height * brush.PixelsPerUnit);
        base.Draw(brush);
    }
}
