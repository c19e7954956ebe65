namespace Yunfan.Art;

public enum Special { None, Bomb, Magnet, Propeller, Column, Row }

/// <summary>The battle board's stones: five elements, each with its own colour and outline, and five special kinds.</summary>
public static class Gems
{
    /// <summary>The white sign of an element, around the origin within 100 x 100.</summary>
    public static SKPath Sign(int element) => element switch
    {
        1 => Svg("M0 42 Q-36 20 -28 -12 Q-18 -34 8 -46 Q38 -14 28 14 Q20 34 0 42 Z M-3 36 Q2 8 7 -18 Q-2 8 -3 36 Z"),
        2 => Svg("M0 -46 Q34 -6 34 12 A34 33 0 0 1 -34 12 Q-34 -6 0 -46 Z"),
        3 => Svg("M12 -44 A45 45 0 1 0 42 22 A36 36 0 0 1 12 -44 Z"),
        4 => Star(0, 0, 47, 8, .66f, 3),
        _ => Svg("M2 -48 Q36 -14 32 14 Q28 44 0 44 Q-32 44 -33 12 Q-32 -6 -19 -18 Q-16 -4 -8 -4 Q-14 -28 2 -48 Z"),
    };

    /// <summary>The stone's own outline: square leaf, round drop, six-sided moon, diamond sun, fiery heart.</summary>
    static SKPath Body(int element) => element switch
    {
        1 => Poly(13, -40, -40, 40, -40, 40, 40, -40, 40),
        2 => Circle(0, 0, 43),
        3 => Ngon(0, 0, 47, 6, 11),
        4 => Poly(11, 0, -50, 50, 0, 0, 50, -50, 0),
        _ => Svg("M0 45 Q-47 14 -46 -12 Q-43 -40 -19 -40 Q-6 -39 0 -27 Q6 -39 19 -40 Q43 -40 46 -12 Q47 14 0 45 Z"),
    };

    /// <summary>A stone around the origin within 100 x 100.</summary>
    public static void Draw(SKCanvas c, int element, Special special = Special.None)
    {
        var t = Elements[element];
        if (special == Special.None)
        {
            using var body = Body(element);
            Stone(c, body, t);
            c.At(0, element == 5 ? 1 : 0, element is 4 or 5 ? .42f : .5f, () =>
            {
                using var sign = Sign(element);
                c.Fill(sign.Moved(0, 6), t.Dark(.45f).Alpha(.55f));
                c.Fill(sign, Down(sign.Bounds, White, t.Light(.86f)));
            });
            Shine(c, body);
            return;
        }
        c.Fill(Circle(0, 0, 50), Glow(0, 0, 50, White.Alpha(.9f), t.Light(.5f).Alpha(.55f), t.Alpha(0)));
        switch (special)
        {
            case Special.Bomb: Bomb(c, t); break;
            case Special.Magnet: Magnet(c, t); break;
            case Special.Propeller: Propeller(c, t); break;
            case Special.Column: Rocket(c, t); break;
            case Special.Row: c.At(0, 0, 1, () => Rocket(c, t), 90); break;
        }
    }

    static void Stone(SKCanvas c, SKPath body, SKColor t)
    {
        var b = body.Bounds;
        c.Fill(body.Moved(0, 4), NavyDeep.Alpha(.3f));
        c.Fill(body, Down(b, t.Light(.1f), t.Dark(.3f)));
        c.Inside(body, () =>
        {
            using var inner = body.With(SKMatrix.CreateScale(.82f, .82f));
            c.Fill(inner, Glow(b.MidX - 8, b.Top + b.Height * .3f, b.Height * .75f, t.Light(.45f), t, t.Dark(.12f)));
            c.Rim(inner, 0, 3, t.Light(.55f).Alpha(.7f));
        });
        c.Rim(body, -2.5f, -2.5f, White.Alpha(.75f));
        c.Line(body, t.Dark(.6f), 3.4f);
    }

    static void Shine(SKCanvas c, SKPath body) => c.Inside(body, () =>
    {
        c.At(-16, -25, 1, () => c.Fill(Oval(0, 0, 15, 6.5f), White.Alpha(.85f)), -24);
        c.Fill(Circle(3, -32, 3), White.Alpha(.8f));
    });

    static void Bomb(SKCanvas c, SKColor t)
    {
        c.Tube(Curve(12, -26, 20, -38, 32, -38), Palette.Wood.Light(.5f), 4.5f);
        using var ball = Circle(-2, 7, 35);
        Stone(c, ball, t);
        c.Solid(Svg("M2 -38 L22 -26 L16 -14 L-4 -26 Z"), Steel, 3);
        c.At(-2, 10, .4f, () => c.Fill(Star(0, 0, 50, 8, .5f, 2), White));
        c.Fill(Star(35, -38, 14, 8, .45f, 1), Coral);
        c.Fill(Star(35, -38, 9, 8, .45f, 1), Gold.Light(.5f));
        c.Fill(Oval(-17, -8, 9, 6), White.Alpha(.85f));
    }

    static void Magnet(SKCanvas c, SKColor t)
    {
        const string u = "M-25 -22 V6 A25 25 0 0 0 25 6 V-22";
        c.Line(Svg(u).Moved(0, 4), NavyDeep.Alpha(.3f), 31);
        c.Line(Svg(u), t.Dark(.6f), 31);
        c.Line(Svg(u), t, 24);
        c.Line(Svg("M-31 -12 V6 A31 31 0 0 0 -10 34"), t.Light(.7f), 4.5f);
        foreach (var x in new[] { -25f, 25 }) c.Solid(Box(x - 14, -42, 28, 20, 4), White, 3.4f);
        c.Solid(Poly(1, 5, -34, -9, -10, -1, -10, -5, 10, 10, -16, 2, -16), Gold.Light(.2f), 2.6f);
    }

    static void Propeller(SKCanvas c, SKColor t)
    {
        for (int i = 0; i < 3; i++)
            c.At(0, 0, 1, () =>
            {
                using var blade = Svg("M-5 -4 Q-24 -26 -8 -46 Q6 -52 14 -38 Q20 -18 5 -4 Z");
                c.Solid(blade, t, 3.4f);
                c.Line(Curve(-10, -22, -8, -36, 1, -42), White.Alpha(.8f), 4);
            }, i * 120 + 10);
        c.Solid(Circle(0, 0, 14), White, 3.4f);
        c.Solid(Circle(0, 0, 6.5f), Gold, 2);
    }

    static void Rocket(SKCanvas c, SKColor t)
    {
        foreach (var flip in new[] { 0f, 180 })
            c.At(0, 0, 1, () =>
            {
                c.Solid(Poly(3, -21, -3, -21, -18, 0, -48, 21, -18, 21, -3), t, 3.4f);
                c.Fill(Poly(1, -9, -20, 0, -37, 3, -33, -3, -14), White.Alpha(.6f));
            }, flip);
        c.Solid(Box(-24, -11, 48, 22, 7), White, 3.4f);
        c.Fill(Circle(0, 0, 6), t);
        foreach (var x in new[] { -15f, 15 }) c.Fill(Circle(x, 0, 3), t.Dark(.2f));
    }

    /// <summary>The board's cell under a stone.</summary>
    public static void Cell(SKCanvas c, SKRect r, bool dark)
    {
        using var p = Box(SKRect.Inflate(r, -1.5f, -1.5f), 13);
        c.Fill(p, dark ? Rgb(0x31477F) : Rgb(0x3A5391));
        c.Rim(p, 0, -3, NavyDeep.Alpha(.45f));
        c.Rim(p, 0, 2, White.Alpha(.12f));
    }
}
