namespace Yunfan.Engine;

/// <summary>
/// Keeps coloured words readable. Texts and tables mark words with colours that know nothing of the page: bright green lands on paper, pure
/// red on navy. Such letters get a rim of the opposite brightness. The ground is told from the label: dark text stands on a light one.
/// </summary>
static class Rims
{
    /// <summary>As a part of the letter's size.</summary>
    public const float Width = .16f;

    const float TooBrightForPaper = .47f, TooDarkForNavy = .245f;
    static readonly Color dark = new(0x1C, 0x25, 0x48), light = new(0xFF, 0xF9, 0xEC);

    public static bool IsDark(Color text) => Math.Max(text.R, Math.Max(text.G, text.B)) < 200;

    /// <summary>The rim for a letter of this marked colour; clear when it reads as it is, or has no mark.</summary>
    public static Color For(Color marked, bool onPaper)
    {
        if (marked.A == 0) return Color.Clear;
        if (onPaper) return marked.Luminance > TooBrightForPaper ? dark : Color.Clear;
        return marked.Luminance < TooDarkForNavy ? light : Color.Clear;
    }
}
