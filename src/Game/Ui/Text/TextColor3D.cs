using System.Numerics;

namespace Yunfan.Game;

/// <summary>Raised letters: the label lies on layers of shadow, each in a colour of its own.</summary>
public sealed class TextColor3D : Label
{
    /// <summary>How far each layer lies below the one before it, in sizes of the font.</summary>
    public float layerStep = .12f;

    /// <summary>From the letters downwards.</summary>
    public Color[] colorList = [new(86, 115, 59), new(111, 111, 111)];

    public TextColor3D() => (Color, BottomColor) = (new(242, 252, 227), new(163, 225, 103));

    public override void Draw(Brush brush)
    {
        var own = brush.ToScreen;
        for (int layer = colorList.Length; layer > 0; layer--)
        {
            (ShadowColor, ShadowOffset) = (colorList[layer - 1], new Vector2(0, -layer * layerStep * FontSize));
            base.Draw(brush);
            brush.Use(own);
        }
    }
}
