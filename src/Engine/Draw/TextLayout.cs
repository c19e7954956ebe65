namespace Yunfan.Engine;

/// <summary>Where the glyphs of a text stand.</summary>
public sealed class TextLayout
{
    public float Width { get; private set; }
    public float Height { get; private set; }

    internal static TextLayout Of(Label label, float width) => new();

    internal static void Draw(Label label, Brush brush) { }
}
