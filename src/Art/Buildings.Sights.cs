namespace Yunfan.Art;

// What people come to look at.
public static partial class Buildings
{
    static void Pagoda(Iso s, int size, int floors, SKColor wood, SKColor roof)
    {
        Plot(s, size, Pave, 1.3f);
        float z = .07f, m = .5f;
        s.Ledge(m, m, z, size - 2 * m, size - 2 * m, Stone.Light(.3f), .14f, .2f);
        z += .14f;
        for (int i = 0; i <= floors; i++)
        {
            float w = size - 2 * m;
            Action<float, float> screen = (a, b) =>
            {
                for (float x = 4; x < a - 10; x += 15)
                {
                    s.C.Fill(Box(x, 6, 12, b - 8, 1), Rgb(0xFFE7AE));
                    s.C.Line(x + 6, 6, x + 6, b - 2, wood, 1.4f);
                    s.C.Line(x, b * .45f, x + 12, b * .45f, wood, 1.4f);
                }
            };
            s.Block(m, m, z, w, w, .72f, wood, screen, screen);
            z += .72f;
            s.Hip(m, m, z, w, w, i == floors ? .75f : .38f, roof, .3f, i == floors ? 0 : .62f);
            foreach (var (x, y) in new[] { (m - .3f, m - .3f), (m - .3f, m + w + .3f), (m + w + .3f, m - .3f) })
            {
                var p = s.At(x, y, z);
                s.C.Solid(Svg($"M{p.X - 3} {p.Y + 1} q3 -3 3 -8 q4 4 3 8 Z"), Gold, 1);
                s.C.Solid(Oval(p.X, p.Y + 6, 3.2f, 4), Coral, .9f);
            }
            z += .34f;
            m += .2f;
        }
        var top = s.At(size / 2f, size / 2f, z + .42f);
        s.C.Solid(Circle(top.X, top.Y, 4), Gold, 1.2f);
    }

    static void Observatory(Iso s, int version)
    {
        Plot(s, 2, Lawn);
        Green(s, 1.65f, 1.6f, Nature.Pine, 1, .65f);
        s.Drum(1, 1, .07f, .62f, .8f + version * .25f, White);
        s.Drum(1, 1, .8f + version * .25f, .66f, .14f, Gold);
        float z = .95f + version * .25f;
        s.Dome(1, 1, z, .62f, Royal);
        var p = s.At(1, 1, z + .5f);
        s.C.At(p.X - 6, p.Y - 4, 1, () =>
        {
            s.C.Solid(Box(-30, -5, 34, 10, 3), Steel.Light(.3f), 1.5f);
            s.C.Solid(Box(-34, -6.5f, 7, 13, 2), Gold, 1.3f);
        }, 35);
        Green(s, .3f, 1.6f, Nature.Flowers, 5);
    }

    static void Fountain(Iso s, int version)
    {
        Plot(s, 2, Pave, .3f);
        s.Drum(1, 1, .07f, .66f, .2f, Stone.Light(.3f), cap: Sea.Light(.4f));
        var p = s.At(1, 1, .27f);
        s.C.Line(Oval(p.X, p.Y, 23, 11), White.Alpha(.7f), 1.4f);
        s.Drum(1, 1, .27f, .12f, .5f, Stone.Light(.4f));
        s.Drum(1, 1, .74f, .2f, .1f, Stone.Light(.3f), .34f, Shallow);
        if (version > 1) { s.Drum(1, 1, .84f, .08f, .4f, Gold); s.Drum(1, 1, 1.2f, .1f, .08f, Gold, .2f, Shallow); }
        var t = s.At(1, 1, version > 1 ? 1.28f : .84f);
        foreach (var k in new[] { -1f, -.5f, .5f, 1 })
            s.C.Line(Svg($"M{t.X} {t.Y - 8} q{k * 15} -10 {k * 21} {p.Y - t.Y + 9}"), Rgb(0xDFF8FF), 2.6f);
        s.C.Line(t.X, t.Y, t.X, t.Y - 12, White, 3);
        Green(s, .22f, .22f, Nature.Flowers, 2);
    }

    static void Wheel(Iso s, int version)
    {
        Plot(s, 4, Rgb(0xF3D9E4), .8f);
        Green(s, 3.5f, 3.4f, Nature.Tree, 3);
        var hub = s.At(2, 2, 2.55f);
        var c = s.C;
        float r = 62 + version * 5;
        SKPoint l = s.At(1, 3, .07f), b = s.At(3, 1, .07f);
        c.Line(hub.X, hub.Y, l.X + 12, l.Y + 4, Steel.Dark(.25f), 6);
        c.Line(hub.X, hub.Y, b.X - 12, b.Y + 4, Steel.Dark(.25f), 6);
        for (int i = 0; i < 10; i++)
        {
            float a = PI * i / 5;
            c.Line(hub.X, hub.Y, hub.X + r * Cos(a), hub.Y + r * Sin(a), White, 2.4f);
        }
        c.Line(Circle(hub.X, hub.Y, r), Rose.Dark(.3f), 8);
        c.Line(Circle(hub.X, hub.Y, r), Rose.Light(.25f), 5);
        c.Line(Circle(hub.X, hub.Y, r * .55f), Honey, 2.6f);
        SKColor[] cabins = [Coral, Honey, Leaf, Sky, Violet];
        for (int i = 0; i < 10; i++)
        {
            float a = PI * i / 5, x = hub.X + r * Cos(a), y = hub.Y + r * Sin(a);
            c.Solid(Box(x - 8, y - 2, 16, 15, 5), cabins[i % 5], 1.6f);
            c.Fill(Box(x - 5.5f, y + 1, 11, 5, 2), Glass.Light(.5f));
        }
        c.Solid(Star(hub.X, hub.Y, 14), Gold, 1.8f);
        s.Block(1.5f, .5f, .07f, 1, .8f, .5f, White, Front(s, Rose, Plum, false));
        s.Hip(1.5f, .5f, .57f, 1, .8f, .35f, Rose);
        Green(s, .5f, 2.9f, Nature.Bush, 4);
    }

    static void ClockTower(Iso s, int version)
    {
        Plot(s, 2, Pave, 1.2f);
        float z = .07f;
        for (int i = 0; i < 1 + version; i++, z += .8f)
        {
            s.Block(.5f, .5f, z, 1, 1, .74f, Brick.Light(.1f), Panes(s, 1, true, i), Panes(s, 1, true, i + 3));
            s.Ledge(.5f, .5f, z + .74f, 1, 1, Cream, .08f);
        }
        void Clock(float a, float b)
        {
            s.C.Fill(Circle(a / 2, b / 2, 15), Gold);
            s.C.Fill(Circle(a / 2, b / 2, 12), White);
            s.C.Line(a / 2, b / 2, a / 2, b / 2 - 8, Navy, 2.4f);
            s.C.Line(a / 2, b / 2, a / 2 + 6, b / 2, Navy, 2.4f);
        }
        s.Block(.45f, .45f, z, 1.1f, 1.1f, .95f, Cream, Clock, Clock);
        s.Hip(.45f, .45f, z + .95f, 1.1f, 1.1f, 1, Plum, .12f);
        Green(s, .28f, 1.5f, Nature.Bush, 3, .65f);
        Green(s, 1.5f, .28f, Nature.Bush, 6, .65f);
    }

    static void Park(Iso s, int version)
    {
        Plot(s, 3, Lawn, .2f);
        s.Top(.95f, .1f, .075f, .5f, 2.8f, Pave);
        var p = s.At(2.1f, 2.1f, .08f);
        s.C.Fill(Oval(p.X, p.Y, 31, 16), Foam);
        s.C.Fill(Oval(p.X, p.Y, 27, 13.5f), Sea.Light(.35f));
        Green(s, .5f, 2.6f, Nature.Tree, 1);
        Green(s, 2.65f, 2.6f, Nature.Pine, 2);
        Green(s, .5f, 1.6f, Nature.Tree, 9);
        Green(s, 2.7f, 1.2f, Nature.Tree, 12);
        if (version > 1) { s.Drum(2.1f, .8f, .07f, .3f, .1f, Stone); s.Hip(1.8f, .5f, .75f, .6f, .6f, .4f, Coral, .1f); }
        Green(s, 1.8f, .5f, Nature.Flowers, 4, 1);
        Green(s, .45f, .6f, Nature.Bush, 4);
        var b = s.At(.85f, 1.1f, .07f);
        s.C.Line(b.X - 9, b.Y - 5, b.X + 6, b.Y + 3, Wood.Dark(.1f), 4);
    }

    static void GreatTree(Iso s, int version)
    {
        Plot(s, 3, Lawn, .6f);
        var p = s.At(1.5f, 1.5f, .07f);
        s.C.Solid(Oval(p.X, p.Y, 62, 31), Pave, 1.2f);
        s.C.Fill(Oval(p.X, p.Y, 53, 25), Shallow);
        s.C.At(p.X - 112, p.Y - 186, .4f, () => LifeTree.Draw(s.C, Math.Min(version + 1, 3)));
        Green(s, .4f, 2.5f, Nature.Flowers, 4, 1);
        Green(s, 2.5f, .4f, Nature.Flowers, 5, 1);
        Green(s, .4f, .4f, Nature.Bush, 4);
    }

    static void Monument(Iso s, int version)
    {
        Plot(s, 2, Pave, .8f);
        s.Ledge(.5f, .5f, .07f, 1, 1, Stone.Light(.3f), .14f, .12f);
        s.Block(.6f, .6f, .21f, .8f, .8f, .7f, Stone.Light(.35f), (a, b) => s.C.Fill(Box(6, 8, a - 12, b - 16, 2), Gold),
            (a, b) => s.C.Fill(Box(6, 8, a - 12, b - 16, 2), Gold.Dark(.2f)));
        s.Ledge(.6f, .6f, .91f, .8f, .8f, Stone.Light(.45f), .09f, .08f);
        var p = s.At(1, 1, 1);
        var gold = Gold.Dark(.04f);
        s.C.At(p.X, p.Y, 1 + version * .08f, () =>
        {
            s.C.Solid(Poly(3, -9, 0, -7, -22, 7, -22, 9, 0), gold, 1.5f);
            s.C.Solid(Soft(-8, -20, -16, -8, -17, 2, -9, -4), Coral, 1.4f);
            s.C.Solid(Circle(0, -28, 7.5f), gold, 1.5f);
            s.C.Line(6, -19, 13, -34, gold.Dark(.1f), 4);
            s.C.Line(13, -34, 17, -54, White, 3);
            s.C.Line(9, -37, 17, -34, gold.Dark(.3f), 3);
        });
        Green(s, .25f, .25f, Nature.Flowers, 6);
    }
}
