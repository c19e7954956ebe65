namespace Yunfan.Art;

/// <summary>Pictures that tell where something happens: banners, chapter cards, backgrounds of single pages.</summary>
public static class Scenes
{
    /// <summary>A place with rounded corners and something in it; the stage's middle is given to the painter.</summary>
    public static Sprite Card(float w, float h, int seed, Action<SKCanvas, float, float>? stage = null, float radius = 18, float scale = 1.5f) =>
        Sprite.Boxed(w, h, c =>
        {
            using var p = Box(1.5f, 1.5f, w - 3, h - 3, radius);
            c.Inside(p, () =>
            {
                Backgrounds.Place(c, SKRect.Create(w, h), (Scenery)(Math.Abs(seed) % 5), seed);
                stage?.Invoke(c, w / 2, h * .78f);
            });
            if (radius > 0) c.Line(p, White.Alpha(.85f), 3);
        }) with
        { Scale = scale };

    /// <summary>Open water with rounded corners and something on it.</summary>
    public static Sprite OnSea(float w, float h, int seed, Action<SKCanvas> paint) => Sprite.Boxed(w, h, c =>
    {
        using var p = Box(1.5f, 1.5f, w - 3, h - 3, 18);
        c.Inside(p, () =>
        {
            Backgrounds.Sea(c, SKRect.Create(0, (h - w) / 2, w, w), seed);
            paint(c);
        });
        c.Line(p, White.Alpha(.85f), 3);
    }) with
    { Scale = 1.25f };

    /// <summary>Quiet coloured ground with rays and a large sign at its right: what offers and lists lie on.</summary>
    public static Sprite Banner(float w, float h, SKColor tone, string symbol, float radius = 18, float scale = 2) => Sprite.Boxed(w, h, c =>
    {
        using var p = Box(1.5f, 1.5f, w - 3, h - 3, radius);
        c.Inside(p, () =>
        {
            c.Fill(p, Across(0, 0, w, h, tone.Light(.25f), tone, tone.Dark(.22f)));
            Fx.Rays(c, w - h * .62f, h * .52f, h * 1.5f, tone.Light(.7f).Alpha(.5f), 14, 7);
            c.Fill(Box(0, h * .86f, w, h * .2f), tone.Dark(.3f).Alpha(.35f));
            Items.Draw(c, symbol, w - h * .62f, h * .5f, h * .82f);
            Fx.Sparks(c, w - h * .62f, h * .5f, h * .5f, 5, (int)w + symbol.Length);
        });
        c.Line(p, White.Alpha(.7f), 3);
    }) with
    { Scale = scale };

    /// <summary>A slim band of enamel for a card's heading.</summary>
    public static Sprite Strip(float w, float h, SKColor tone) => Sprite.Boxed(w, h, c =>
    {
        using var p = Box(1, 1, w - 2, h - 2, 15);
        c.Inside(p, () =>
        {
            c.Fill(p, Across(0, 0, w, 0, tone, tone.Light(.3f)));
            c.Fill(Box(0, 0, w, h * .45f), White.Alpha(.16f));
            Fx.Sparks(c, w - h, h * .5f, h * .6f, 4, (int)w);
        });
    });
}
