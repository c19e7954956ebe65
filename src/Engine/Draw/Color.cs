using System.Globalization;

namespace Yunfan.Engine;

/// <summary>A colour with 8 bits a channel; alpha is not multiplied in.</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255), Black = new(0, 0, 0), Clear = new(255, 255, 255, 0);

    static readonly Dictionary<string, Color> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = White, ["black"] = Black, ["clear"] = Clear, ["red"] = new(255, 0, 0), ["green"] = new(0, 128, 0), ["blue"] = new(0, 0, 255),
        ["yellow"] = new(255, 255, 0), ["grey"] = new(128, 128, 128), ["gray"] = new(128, 128, 128), ["orange"] = new(255, 165, 0),
    };

    /// <summary>Lets layouts and colour marks in texts call a colour by this name.</summary>
    public static void AddName(string name, Color color) => names[name] = color;

    /// <summary>How bright it looks, from 0 for black to 1 for white.</summary>
    public float Luminance => .2126f * Linear(R) + .7152f * Linear(G) + .0722f * Linear(B);

    static float Linear(byte channel) => MathF.Pow(channel / 255f, 2.2f);

    public Color Alpha(float alpha) => this with { A = (byte)Math.Clamp(alpha * 255 + .5f, 0, 255) };

    public static Color operator *(Color a, Color b) => new(Mul(a.R, b.R), Mul(a.G, b.G), Mul(a.B, b.B), Mul(a.A, b.A));

    static byte Mul(byte a, byte b) => (byte)((a * b + 127) / 255);

    public static Color Lerp(Color a, Color b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(Mix(a.R, b.R), Mix(a.G, b.G), Mix(a.B, b.B), Mix(a.A, b.A));

        byte Mix(byte x, byte y) => (byte)(x + (y - x) * t + .5f);
    }

    /// <summary>Reads "#RGB", "#RGBA", "#RRGGBB", "#RRGGBBAA" or a name.</summary>
    public static bool TryParse(string text, out Color color)
    {
        color = White;
        if (string.IsNullOrEmpty(text)) return false;
        if (text[0] != '#') return names.TryGetValue(text, out color);
        var hex = text[1..];
        if (hex.Length is 3 or 4) hex = string.Concat(hex.Select(c => new string(c, 2)));
        if (hex.Length == 6) hex += "ff";
        if (hex.Length != 8 || !uint.TryParse(hex, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint v)) return false;
        color = new((byte)(v >> 24), (byte)(v >> 16), (byte)(v >> 8), (byte)v);
        return true;
    }

    public static Color Parse(string text) => TryParse(text, out var c) ? c : throw new FormatException($"'{text}' is no colour");

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";
}
