namespace Yunfan.Engine;

/// <summary>
/// Keeps coloured words readable. Texts and tables mark words with colours that know nothing of the page: bright green lands on paper, pure
/// red on navy. Such letters get a darker or a paler shade of their colour, and pure colours are softened on paper, where nothing else is as
/// loud. The ground is told from the label: dark text stands on a light one.
/// </summary>
static class MarkedColors
{
    /// <summary>On a sunken place, the darkest paper, it still leaves a contrast of 3.</summary>
    const float BrightestOnPaper = .2f;
    const float TooDarkForNavy = .245f, Paling = .45f, Softening = .3f;

    /// <summary>One step darker. It takes more green than red, so that yellow becomes ochre and not olive.</summary>
    static readonly Color shade = new(235, 225, 230);
    static readonly Color soft = new(160, 160, 160);

    public static bool IsDark(Color text) => Math.Max(text.R, Math.Max(text.G, text.B)) < 200;

    /// <summary>A letter without a mark is clear, and stays so.</summary>
    public static Color Readable(Color marked, bool onPaper)
    {
        if (marked.A == 0) return marked;
        if (onPaper)
        {
            if (IsPure(marked)) marked = Color.Lerp(marked, soft with { A = marked.A }, Softening);
            while (marked.Luminance > BrightestOnPaper) marked *= shade;
            return marked;
        }
        bool pales = marked.Luminance < TooDarkForNavy || IsNeon(marked);
        return pales ? Color.Lerp(marked, Color.White with { A = marked.A }, Paling) : marked;
    }

    static bool IsPure(Color color) => Math.Min(color.R, Math.Min(color.G, color.B)) < 30 && Math.Max(color.R, Math.Max(color.G, color.B)) > 200;

    /// <summary>Pure green, cyan and magenta glare on navy. Pure yellow passes for gold.</summary>
    static bool IsNeon(Color color) => (color.G > 240 && color.R < 100) || (color.B > 240 && Math.Min(color.R, color.G) < 80);
}
