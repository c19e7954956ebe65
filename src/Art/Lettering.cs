namespace Yunfan.Art;

/// <summary>Words and digits that are pictures: grades, levels, results.</summary>
public static class Lettering
{
    /// <summary>Thick letters in a metal's colour with a dark edge, in a picture as wide as they need.</summary>
    /// <param name="rim">How far white shows around the edge, for words that may lie on a ground of their own colour.</param>
    public static Sprite Word(string text, float size, SKColor tone, float pad = 6, float rim = 0)
    {
        float edge = size * .2f, around = edge + rim * 2, w = TextWidth(text, size) + around + pad * 2, h = size * 1.16f + around;
        return Sprite.Round(w, h, c =>
        {
            if (rim > 0) c.Write(text, 0, 0, size, White, outline: White, width: around);
            c.Write(text, 0, 0, size, tone.Light(.75f), outline: tone.Dark(.62f), width: edge, below: tone);
        });
    }

    /// <summary>A number on a small plate.</summary>
    public static void Plate(SKCanvas c, string text, SKColor tone, float w, float h)
    {
        using var p = Box(-w / 2, -h / 2, w, h, h * .32f);
        c.Solid(p, tone, 3, .7f);
        c.Write(text, 0, 0, h * .66f, White, outline: tone.Dark(.6f), width: h * .13f);
    }
}
