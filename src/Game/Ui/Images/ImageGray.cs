namespace Yunfan.Game;

/// <summary>A picture that can be tinted from its top to its bottom; grey unless the layout says otherwise.</summary>
public sealed class ImageGray : Image
{
    public Color topColor = new(127, 127, 127), bottomColor = new(127, 127, 127);
    public bool m_bActive;

    public override void Draw(Brush brush)
    {
        if (!m_bActive || Sprite is not { } s) base.Draw(brush);
        else brush.Quad(s.Texture, Box.Min, new(Box.Min.X, Box.Max.Y), Box.Max, new(Box.Max.X, Box.Min.Y),
            s.X, s.Y, s.X + s.Width, s.Y + s.Height, topColor, bottomColor);
    }
}
