namespace Yunfan.Art;

/// <summary>The game's colours by role, and the two ways to shade them.</summary>
public static class Palette
{
    // Interface
    public static readonly SKColor Paper = Rgb(0xFFF9EC), PaperDeep = Rgb(0xF6E6C8), PaperLine = Rgb(0xE0C79C);
    public static readonly SKColor TextSoft = Rgb(0x94809A), Navy = Rgb(0x2B3A67), NavyDeep = Rgb(0x1C2548);
    public static readonly SKColor Gold = Rgb(0xFFC94D), Amber = Rgb(0xFFA62B), Leaf = Rgb(0x5CC24E), Sky = Rgb(0x3FA7F0);
    public static readonly SKColor Coral = Rgb(0xF4625C), Violet = Rgb(0x9A6BF2), Slate = Rgb(0x9DA8BD), White = SKColors.White;

    // World
    public static readonly SKColor Sea = Rgb(0x1FA3C4), SeaDeep = Rgb(0x12709F), Shallow = Rgb(0x63DCD6), Foam = Rgb(0xEFFFFB);
    public static readonly SKColor Grass = Rgb(0x97D257), GrassDeep = Rgb(0x63B04A), Sand = Rgb(0xFBE3A8), Soil = Rgb(0xC98B57);
    public static readonly SKColor Wood = Rgb(0xC58A54), Stone = Rgb(0xBFC4D2), Steel = Rgb(0x8FA3BF), Glass = Rgb(0x7FD0F2), Cream = Rgb(0xFFF1D6);

    /// <summary>Item and hero ranks 1 to 6: green, blue, purple, orange, red, super.</summary>
    public static readonly SKColor[] Ranks =
        [Slate, Rgb(0x5DC36B), Rgb(0x3FA0F5), Rgb(0xA56BF4), Rgb(0xFF9A30), Rgb(0xF2545B), Rgb(0xFF6FB0)];

    /// <summary>Elements 1 to 5: green, blue, purple, orange, red.</summary>
    public static readonly SKColor[] Elements =
        [Slate, Rgb(0x55C843), Rgb(0x2F9DF4), Rgb(0xA45BF0), Rgb(0xFFA41F), Rgb(0xF24A4F)];

    public static SKColor Rgb(uint rgb) => new(0xFF000000 | rgb);

    public static SKColor Mix(SKColor a, SKColor b, float t) => new(
        (byte)(a.Red + (b.Red - a.Red) * t), (byte)(a.Green + (b.Green - a.Green) * t),
        (byte)(a.Blue + (b.Blue - a.Blue) * t), (byte)(a.Alpha + (b.Alpha - a.Alpha) * t));

    public static SKColor Alpha(this SKColor c, float a) => c.WithAlpha((byte)Clamp(a * 255, 0, 255));

    /// <summary>Towards the sun: brighter, paler, a little warmer.</summary>
    public static SKColor Light(this SKColor c, float t)
    {
        c.ToHsv(out var h, out var s, out var v);
        return SKColor.FromHsv(Turn(h, 55, t * 14), s * (1 - t * .8f), v + (100 - v) * Min(1, t * 1.3f), c.Alpha);
    }

    /// <summary>Into the shade: darker, richer, turned towards violet blue.</summary>
    public static SKColor Dark(this SKColor c, float t)
    {
        c.ToHsv(out var h, out var s, out var v);
        return SKColor.FromHsv(Turn(h, 255, t * 34), Min(100, s + (s < 4 ? 12 : 22) * t), v * (1 - t * .82f), c.Alpha);
    }

    /// <summary>The outline colour of a shape: its own hue, nearly dark.</summary>
    public static SKColor Ink(this SKColor c) => c.Dark(.68f);

    static float Turn(float hue, float target, float degrees)
    {
        var d = (target - hue + 540) % 360 - 180;
        return (hue + Clamp(d, -degrees, degrees) + 360) % 360;
    }

    static float Min(float a, float b) => MathF.Min(a, b);
    static float Clamp(float v, float lo, float hi) => Math.Clamp(v, lo, hi);
}
