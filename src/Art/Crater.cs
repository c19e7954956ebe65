namespace Yunfan.Art;

/// <summary>Where the world boss waits: a ledge in a lake of lava, before a volcano. A short screen shows only the lower two thirds.</summary>
static class Crater
{
    public const float Width = 720, Height = 1000;
    const float Horizon = 720;

    static readonly SKColor Basalt = Rgb(0x5A4670), Lava = Rgb(0xFF7A2F), Smoke = Rgb(0x8A5A86);

    public static void Paint(SKCanvas c)
    {
        c.ClipRect(SKRect.Create(Width, Height));
        c.Fill(Box(0, 0, Width, Horizon), Across(0, 0, 0, Horizon, Rgb(0x2E2A62), Rgb(0x7A3F7C), Rgb(0xFFA868)));
        Fx.Sparks(c, 360, 260, 340, 12, 4, Gold.Light(.4f));
        c.Fill(Poly(14, -90, Horizon + 20, 40, 540, 110, 590, 150, 570, 260, Horizon + 20), Smoke);
        c.Fill(Poly(14, 470, Horizon + 20, 600, 580, 640, 600, 700, 520, 830, Horizon + 20), Smoke);
        Volcano(c);
        Lake(c);
        Ledge(c);
    }

    static void Volcano(SKCanvas c)
    {
        c.Fill(Circle(360, 440, 300), Glow(360, 440, 300, Gold.Alpha(.75f), Lava.Alpha(0)));
        foreach (var (x, y, width) in new[] { (520f, 190f, 330f), (300, 270, 250), (400, 350, 200), (345, 410, 150) })
            c.At(x, y, 1, () => Nature.Cloud(c, width, .3f, (int)x));
        using var cone = Svg($"M-10 {Horizon + 10} Q200 640 280 440 Q360 462 440 440 Q520 640 730 {Horizon + 10} Z");
        c.Solid(cone, Basalt, 3);
        c.Inside(cone, () => c.Solid(Svg("M250 420 H470 L484 540 Q470 566 452 520 Q436 486 426 530 Q416 590 398 536 Q384 488 366 512 " +
            "Q346 556 330 512 Q314 482 296 540 Q270 610 256 560 Z"), Lava, 2));
    }

    static void Lake(SKCanvas c)
    {
        c.Fill(Box(0, Horizon, Width, Height - Horizon), Across(0, Horizon, 0, Height, Gold, Lava, Coral.Dark(.2f)));
        for (int i = 0; i < 22; i++)
        {
            float x = Chance(7, i) * Width, y = Horizon + 14 + Chance(8, i) * (Height - Horizon);
            c.Fill(Oval(x, y, 14 + Chance(9, i) * 26, 3.5f), Gold.Light(.5f).Alpha(.6f));
        }
        foreach (var (x, y, size) in new[] { (40f, 770f, 1f), (104, 748, .6f), (680, 780, 1.1f), (612, 746, .55f) })
            c.At(x, y, size, () => c.Solid(Poly(6, -44, 0, -26, -48, -4, -34, 14, -74, 46, 0, 0, 10), Basalt, 3));
    }

    static void Ledge(SKCanvas c)
    {
        c.Blur(Oval(360, 880, 326, 100), Gold.Light(.5f), 8);
        c.Solid(Oval(360, 874, 306, 90), Basalt.Dark(.3f), 3);
        using var top = Oval(360, 850, 306, 86);
        c.Solid(top, Basalt.Light(.3f), 3);
        c.Inside(top, () => c.Line(Svg("M60 860 l50 -8 l24 14 l40 -4 M660 836 l-56 10 l-20 -12 l-36 6 M470 940 l-14 -26 l22 -14"), Lava, 4));
    }
}
