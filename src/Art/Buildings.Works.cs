namespace Yunfan.Art;

// Where things are made, grown and shipped.
public static partial class Buildings
{
    static void Works(Iso s, int size, int version, SKColor wall, SKColor roof, SKColor accent)
    {
        Plot(s, size, Rgb(0xD9D4CB), 1.1f);
        float m = .35f, w = size - 2 * m, h = 1f;
        for (int i = 0; i < version; i++) Chimney(s, size - .75f - i * .62f, size - .75f, .07f, 2.5f - i * .25f, Brick.Dark(.05f));
        s.Block(m, m, .07f, w, w, h, wall,
            (a, b) =>
            {
                s.C.Fill(Box(0, b - 8, a, 8), wall.Dark(.3f));
                s.C.Fill(Box(a / 2 - 21, 7, 42, b - 7, 3), White);
                for (float y = 10; y < b; y += 5) s.C.Fill(Box(a / 2 - 18, y, 36, 3.6f, 1), accent.Light(y / 130));
                Pane(s.C, 8, 11, 13, 12);
                Pane(s.C, a - 21, 11, 13, 12, lit: true);
            },
            (a, b) => { s.C.Fill(Box(0, b - 8, a, 8), wall.Dark(.4f)); Panes(s, size, seed: 8)(a, b - 6); });
        int saws = size;
        float step = w / saws;
        for (int i = saws - 1; i >= 0; i--)
        {
            float x = m + i * step, z = .07f + h;
            s.Poly3(roof.Dark(.2f), s.At(x, m, z), s.At(x + step, m, z), s.At(x, m, z + .5f));
            s.Side(s.At(x, m + w, z + .5f), s.At(x, m, z + .5f), s.At(x, m + w, z), w * Iso.Flat, 20, White, (a, b) =>
            {
                for (float k = 3; k < a - 6; k += 14) s.C.Fill(Box(k, 3, 11, b - 6, 1), Across(k, 0, k + 11, b, Glass, Glass.Light(.6f)));
            });
            s.Poly3(roof.Light(.2f), s.At(x, m + w, z + .5f), s.At(x, m, z + .5f), s.At(x + .1f, m, z + .46f), s.At(x + .1f, m + w, z + .46f));
        }
        var crate = s.At(size - .6f, .2f, .07f);
        s.C.At(crate.X, crate.Y, 1, () =>
        {
            var b = new Iso(s.C, 13);
            b.Block(0, 0, 0, .9f, .9f, .7f, Wood.Light(.2f), (a, d) => s.C.Line(0, 0, a, d, Wood.Dark(.2f), 3));
        });
    }

    static void Harbour(Iso s, int version)
    {
        Plot(s, 3, Stone.Light(.2f));
        s.Block(1.1f, .8f, .07f, 1.6f, 1.9f, .9f, Brick, (a, b) =>
        {
            s.C.Fill(Box(a / 2 - 14, 9, 28, b - 9, 2), White);
            s.C.Fill(Box(a / 2 - 11, 12, 22, b - 12, 1), Teal);
        }, Panes(s, 2));
        s.Gable(1.1f, .8f, .97f, 1.6f, 1.9f, .6f, Teal, Brick, false);
        SKColor[] boxes = [Coral, Royal, Honey, Leaf, Rose];
        for (int i = 0; i < 2 + version; i++)
        {
            float y = 2.2f - i % 3 * .75f, z = .07f + i / 3 * .4f;
            s.Block(.2f, y, z, .72f, .62f, .38f, boxes[i % 5], (a, b) =>
            {
                for (float k = 4; k < a; k += 5) s.C.Line(k, 2, k, b - 2, boxes[i % 5].Dark(.25f), 1.3f);
            }, (a, b) => { for (float k = 4; k < a; k += 5) s.C.Line(k, 2, k, b - 2, boxes[i % 5].Dark(.4f), 1.3f); });
        }
        var p = s.At(1.3f, .35f, .07f);
        s.C.Line(p.X, p.Y, p.X, p.Y - 92, Amber.Dark(.1f), 5);
        s.C.Line(p.X + 14, p.Y - 86, p.X - 46, p.Y - 86, Amber, 4.5f);
        s.C.Line(p.X, p.Y - 100, p.X - 44, p.Y - 87, Navy, 1.4f);
        s.C.Line(p.X, p.Y - 100, p.X + 13, p.Y - 87, Navy, 1.4f);
        s.C.Line(p.X - 38, p.Y - 86, p.X - 38, p.Y - 58, Navy, 1.4f);
        s.C.Solid(Box(p.X - 46, p.Y - 58, 16, 11, 2), Coral, 1.3f);
        s.C.Solid(Box(p.X + 6, p.Y - 90, 12, 11, 2), Steel, 1.3f);
    }

    /// <summary>Glass storeys that step back twice, under a mast.</summary>
    static void Skyscraper(Iso s, int version)
    {
        const float Storey = .3f;
        Plot(s, 2, Pave, 1.4f);
        s.Block(.25f, .25f, .07f, 1.5f, 1.5f, .5f, Cream, (a, b) => Door(s.C, a / 2, b, Royal, 16, 15), Panes(s, 3));
        float z = .57f;
        foreach (var (width, storeys) in new[] { (1.3f, 3 + version), (1f, 3), (.66f, 1) })
        {
            float edge = 1 - width / 2;
            s.Ledge(edge, edge, z, width, width, White);
            z += .08f;
            s.Block(edge, edge, z, width, width, storeys * Storey, Royal, Glazing(storeys, .45f), Glazing(storeys, .1f));
            z += storeys * Storey;
        }
        s.Hip(.67f, .67f, z, .66f, .66f, .34f, Gold, .05f);
        var tip = s.At(1, 1, z + .3f);
        s.C.Line(tip.X, tip.Y, tip.X, tip.Y - 16, Steel, 2);
        s.C.Solid(Circle(tip.X, tip.Y - 17, 2.6f), Coral, 1);

        Action<float, float> Glazing(int storeys, float light) => (w, h) =>
        {
            int columns = (int)(w / 11);
            float across = (w - 3) / columns, down = h / storeys;
            for (int i = 0; i < columns * storeys; i++)
            {
                var pane = Box(3 + i % columns * across, 2 + i / columns * down, across - 3, down - 4, 1);
                s.C.Fill(pane, Chance(storeys, i) > .8f ? Rgb(0xFFE68C) : Glass.Light(light));
            }
        };
    }

    static void Lighthouse(Iso s, int version)
    {
        Plot(s, 2, Sand, .9f);
        Green(s, 1.7f, 1.5f, Nature.Rock, 1, .9f);
        Green(s, 1.4f, 1.75f, Nature.Rock, 5, .7f);
        int bands = 4 + version;
        float r = .52f, z = .07f;
        for (int i = 0; i < bands; i++, z += .42f) s.Drum(1, 1, z, r - i * .035f, .42f, i % 2 == 0 ? White : Coral, r - (i + 1) * .035f);
        r -= bands * .035f;
        s.Drum(1, 1, z, r + .12f, .1f, Navy);
        var light = s.At(1, 1, z + .3f);
        s.C.Fill(Circle(light.X, light.Y, 34), Glow(light.X, light.Y, 34, Gold.Light(.5f).Alpha(.75f), Gold.Alpha(0)));
        s.Drum(1, 1, z + .1f, r - .06f, .36f, Rgb(0xFFE68C));
        s.Cone(1, 1, z + .46f, r + .06f, .42f, Coral);
        var door = s.At(.62f, .62f, .1f);
        s.C.Solid(Svg($"M{door.X - 5} {door.Y - 2} v-11 a5 5 0 0 1 10 0 v11 Z"), Royal, 1.2f);
        Green(s, .25f, 1.5f, Nature.Palm, 3, .75f);
    }

    static void Windmill(Iso s, int version)
    {
        Plot(s, 2, Lawn, .9f);
        s.Drum(1, 1, .07f, .66f, .14f, Stone);
        s.Drum(1, 1, .21f, .58f, 1.31f, Cream, .4f);
        s.Cone(1, 1, 1.52f, .5f, .6f, Terra);
        var w = s.At(.75f, .75f, .85f);
        s.C.Fill(Box(w.X - 4.5f, w.Y - 6, 9, 11, 4), White);
        s.C.Fill(Box(w.X - 3, w.Y - 4.5f, 6, 8, 3), Glass);
        var hub = s.At(.68f, .68f, 1.5f);
        for (int i = 0; i < 4; i++)
            s.C.At(hub.X, hub.Y, 1 + version * .06f, () =>
            {
                s.C.Line(0, 0, 0, -42, Wood.Dark(.2f), 2.6f);
                using var sail = Box(1, -42, 11, 32, 2);
                s.C.Solid(sail, White, 1.2f);
                for (int k = 1; k < 4; k++) s.C.Line(1, -42 + k * 8, 12, -42 + k * 8, Coral, 2);
            }, 24 + i * 90);
        s.C.Solid(Circle(hub.X, hub.Y, 4.5f), Gold, 1.3f);
        Green(s, .3f, 1.5f, Nature.Flowers, 3);
        Green(s, 1.5f, .3f, Nature.Bush, 5, .6f);
    }

    static void Farm(Iso s, int version)
    {
        Plot(s, 3, Rgb(0xD9A85C), .3f);
        for (int r = 5; r >= 0; r--)
            for (int i = 5; i >= 0; i--)
            {
                if (r > 2 && i > 2) continue;
                var p = s.At(.38f + i * .45f, .38f + r * .45f, .07f);
                foreach (int lean in new[] { -1, 1, 0 })
                    s.C.At(p.X + lean * 3, p.Y + 1, 1, () => Ear(r % 2 == 0 ? Gold : Honey.Dark(.06f)), lean * 20 + 6);
            }
        s.Block(1.75f, 1.75f, .07f, 1, 1, .6f, Coral, (a, b) => { Door(s.C, a / 2, b, White, 16, 18); }, Panes(s, 1));
        s.Gable(1.75f, 1.75f, .67f, 1, 1, .5f, Rgb(0x8B5C9E).Light(.1f), Coral);
        if (version > 1) { s.Drum(1.5f, 2.7f, .07f, .22f, 1.2f, Steel.Light(.2f)); s.Dome(1.5f, 2.7f, 1.27f, .22f, Coral); }

        void Ear(SKColor ripe)
        {
            s.C.Line(0, 0, 0, -8, ripe.Dark(.3f), 1.6f);
            s.C.Solid(Oval(0, -12, 3, 6.5f), ripe, .9f);
        }
    }

    static void Greenhouse(Iso s, int version)
    {
        Plot(s, 3, Lawn);
        var glass = Rgb(0xBDF0E4);
        Action<float, float> wall = (a, b) =>
        {
            for (float x = 8; x < a - 6; x += 16) { s.C.Fill(Circle(x + 4, b - 8, 8), Leaf.Alpha(.75f)); s.C.Fill(Circle(x + 4, b - 14, 3), Rose); }
            for (float x = 0; x <= a; x += a / 5) s.C.Line(x, 0, x, b, White, 2);
            s.C.Fill(Poly(0, a * .5f, 0, a * .7f, 0, a * .5f, b, a * .3f, b), White.Alpha(.35f));
        };
        s.Block(.4f, .5f, .07f, 2.2f, 2, .85f, glass, wall, wall);
        s.Gable(.4f, .5f, .92f, 2.2f, 2, .6f + version * .08f, glass.Light(.1f), glass);
        Green(s, .25f, 2.6f, Nature.Bush, 3, .7f);
        Green(s, 2.6f, .25f, Nature.Flowers, 3);
    }
}
