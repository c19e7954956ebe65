namespace Yunfan.Art;

// Where people live, trade and learn.
public static partial class Buildings
{
    static void House(Iso s, int size, int version, SKColor wall, SKColor roof)
    {
        Plot(s, size, Lawn);
        Green(s, size - .35f, size - .3f, Nature.Tree, roof.Red, .7f);
        float m = .38f, w = size - 2 * m, h = .82f + .62f * (version - 1);
        s.Ledge(m, m, .07f, w, w, Stone, .08f, .05f);
        s.Block(m, m, .15f, w, w, h, wall,
            (a, b) =>
            {
                Pane(s.C, 9, b - 27, 13, 14);
                Door(s.C, a - 15, b, roof.Dark(.1f), 14, 23);
                if (version > 1) Panes(s, 2)(a, b - 32);
            },
            (a, b) =>
            {
                Panes(s, 2, seed: 3)(a, MathF.Min(b, 36));
                if (version > 1) s.C.At(0, b - 34, 1, () => Panes(s, 2, seed: 4)(a, 34));
            });
        Chimney(s, m + w * .72f, m + w * .8f, h + .3f, .85f, Brick, version > 1);
        s.Gable(m, m, .15f + h, w, w, .78f, roof, wall, version % 2 == 1, front: p =>
        {
            s.C.Fill(Circle(p.X, p.Y - 1, 5.4f), White);
            s.C.Fill(Circle(p.X, p.Y - 1, 3.8f), Glass);
        });
        Green(s, .3f, 1.5f, Nature.Bush, 4, .6f);
        Green(s, 1.55f, .28f, Nature.Bush, 9, .6f);
    }

    static void Garden(Iso s, float size)
    {
        Green(s, .28f, size - .5f, Nature.Flowers, 1);
        Green(s, .26f, size * .45f, Nature.Bush, 6, .55f);
        Green(s, size * .55f, .24f, Nature.Flowers, 5);
    }

    static void Shop(Iso s, int size, int version, SKColor wall, SKColor roof, string sign, SKColor awning, bool deck = false)
    {
        Plot(s, size, Pave);
        float m = .3f, w = size - 2 * m, z = .07f;
        s.Block(m, m, z, w, w, .95f, wall, Front(s, awning, roof.Dark(.1f)), Front(s, awning, roof, false));
        z += .95f;
        for (int i = 1; i < version; i++)
        {
            s.Ledge(m, m, z, w, w, White, .07f);
            s.Block(m, m, z + .07f, w, w, .68f, wall.Light(.1f), Panes(s, 2, seed: i), Panes(s, 2, seed: i + 5));
            z += .75f;
        }
        if (deck)
        {
            s.Deck(m, m, z, w, w, White, Rgb(0xE9C79B));
            var u = s.At(m + w * .85f, m + w * .35f, z + .1f);
            s.C.Line(u.X, u.Y, u.X, u.Y - 18, Wood.Dark(.2f), 2);
            s.C.Solid(Svg($"M{u.X - 18} {u.Y - 15} Q{u.X} {u.Y - 36} {u.X + 18} {u.Y - 15} q-6 4 -12 0 q-6 4 -12 0 q-6 4 -12 0 Z"), awning,
                1.3f);
            Green(s, m + .2f, m + w - .2f, (c, i) => c.At(0, -z * 37, 1, () => Nature.Bush(c, i)), 3, .5f);
        }
        else s.Hip(m, m, z, w, w, .5f, roof, cut: .5f);
        if (sign == "") return;
        var top = s.At(m + w / 2, m + w / 2, z + (deck ? .1f : .5f));
        s.C.Fill(Oval(top.X, top.Y, 17, 7), NavyDeep.Alpha(.25f));
        Items.Draw(s.C, sign, top.X - (deck ? 9 : 0), top.Y - 17, deck ? 38 : 44);
    }

    static void Tower(Iso s, int size, int floors, SKColor wall, SKColor roof, string sign, SKColor accent)
    {
        Plot(s, size, Pave, 1.4f);
        if (size > 2) Green(s, size - .4f, .45f, Nature.Pine, 2, .7f);
        float m = size > 2 ? .5f : .32f, w = size - 2 * m, z = .07f;
        int cols = size > 2 ? 3 : 2;
        s.Block(m, m, z, w, w, .9f, wall.Dark(.06f), Front(s, accent, roof), Front(s, accent, roof, false));
        z += .9f;
        for (int i = 1; i < floors; i++, z += .72f)
        {
            s.Ledge(m, m, z, w, w, White, .08f, .06f);
            s.Block(m, m, z + .08f, w, w, .64f, wall, Panes(s, cols, seed: i * 3), Panes(s, cols, seed: i * 3 + 1));
        }
        s.Deck(m, m, z, w, w, roof.Light(.1f), Rgb(0xD9DFE8));
        Vent(s, m + w * .6f, m + w * .55f, z + .1f);
        if (sign == "")
        {
            Green(s, m + .5f, m + .4f, (c, i) => c.At(0, -z * 37 / .6f, 1, () => Nature.Bush(c, i)), 3, .6f);
            Chimney(s, m + w * .3f, m + w * .75f, z + .1f, .5f, White, false);
        }
        Board(s, m + w * .3f, m + w * .3f, z + .2f, sign, accent);
        Green(s, .3f, size * .62f, Nature.Bush, 11, .7f);
        Green(s, size * .6f, .27f, Nature.Bush, 13, .7f);
    }

    static void Columns(Iso s, float w, float h, int n, SKColor color)
    {
        for (int i = 0; i < n; i++)
        {
            float x = w * (i + .5f) / n;
            s.C.Fill(Box(x - 4, 4, 8, h - 5, 1), Across(x - 4, 0, x + 4, 0, color.Light(.5f), color, color.Dark(.2f)));
            s.C.Fill(Box(x - 6, 2, 12, 4, 1), color.Light(.5f));
            s.C.Fill(Box(x - 6, h - 5, 12, 5, 1), color.Light(.3f));
        }
    }

    static void Temple(Iso s, int size, int version, SKColor wall, SKColor roof, string sign)
    {
        Plot(s, size, Pave);
        float m = .38f, w = size - 2 * m, h = 1.05f + version * .12f;
        s.Ledge(m, m, .07f, w, w, Stone.Light(.3f), .1f, .14f);
        s.Ledge(m, m, .17f, w, w, Stone.Light(.4f), .1f, .06f);
        Action<float, float> front = (a, b) =>
        {
            s.C.Fill(Box(0, 0, a, b), wall.Dark(.3f));
            Door(s.C, a / 2, b, roof, 20, 28);
            Columns(s, a, b, 4, wall);
        };
        s.Block(m, m, .27f, w, w, h, wall, front, front);
        s.Ledge(m, m, .27f + h, w, w, wall.Light(.3f), .16f, .1f);
        s.Gable(m, m, .43f + h, w, w, .62f, roof, wall.Light(.2f), false, .12f);
        Badge(s, s.At(m + w / 2, m, .68f + h), sign, Gold.Dark(.08f), 10);
        if (version > 1) Flag(s, m + w / 2, m + w, 1f + h, Coral);
    }

    static void CityHall(Iso s, int version) => CityHall(s, version, Rgb(0xFFF0D2), Teal, Gold, Coral);

    /// <summary>The city hall as it is built, as the navy's headquarters (2) or as the crystal palace (3).</summary>
    public static void DrawHall(SKCanvas c, int look)
    {
        if (look == 1) Draw(c, 201);
        else if (look == 2) CityHall(new Iso(c), version: 1, wall: Rgb(0xF2F6FF), roof: Rgb(0x3557A8), trim: Gold, flag: Sky);
        else CityHall(new Iso(c), version: 2, wall: Rgb(0xBFEBFF), roof: Rgb(0xB89BFF), trim: White, flag: Rgb(0xFF6FB0));
    }

    static void CityHall(Iso s, int version, SKColor wall, SKColor roof, SKColor trim, SKColor flag)
    {
        Plot(s, 4, Pave, 1.8f);
        Green(s, 3.6f, 3.6f, Nature.Pine, 1);
        s.Ledge(.5f, .5f, .07f, 3, 3, Stone.Light(.4f), .12f, .18f);
        s.Ledge(.5f, .5f, .19f, 3, 3, Stone.Light(.5f), .1f, .08f);
        float z = .29f;
        Action<float, float> front = (a, b) =>
        {
            for (int i = 0; i < 4; i++) Pane(s.C, a * (i < 2 ? .11f + i * .15f : .47f + i * .15f) - 4, 11, 11, b - 27, true, i == 1);
            s.C.Fill(Box(a / 2 - 26, 0, 52, b), wall.Dark(.22f));
            Door(s.C, a / 2, b, Rgb(0x9A4E3A), 22, 34);
            s.C.At(a / 2 - 26, 0, 1, () => Columns(s, 52, b, 4, wall));
        };
        s.Block(.5f, .5f, z, 3, 3, 1.3f, wall, front, front);
        s.Ledge(.5f, .5f, z + 1.3f, 3, 3, White, .14f, .1f);
        z += 1.44f;
        s.Hip(.5f, .5f, z, 3, 3, .55f, roof, .06f, .45f);
        z += .5f;
        float m = 1.28f, w = 1.44f;
        for (int i = 0; i < version; i++, z += .72f)
        {
            s.Block(m, m, z, w, w, .66f, wall, Panes(s, 3, true, i), Panes(s, 3, true, i + 2));
            s.Ledge(m, m, z + .66f, w, w, White, .08f, .07f);
        }
        void Clock(float a, float b)
        {
            s.C.Fill(Circle(a / 2, b / 2, 14), trim);
            s.C.Fill(Circle(a / 2, b / 2, 11), White);
            s.C.Line(a / 2, b / 2, a / 2, b / 2 - 8, Navy, 2.2f);
            s.C.Line(a / 2, b / 2, a / 2 + 5, b / 2 + 2, Navy, 2.2f);
        }
        s.Block(m + .16f, m + .16f, z, w - .32f, w - .32f, .85f, wall, Clock, Clock);
        s.Ledge(m + .16f, m + .16f, z + .85f, w - .32f, w - .32f, trim, .09f, .09f);
        s.Dome(2, 2, z + .97f, .5f, roof, 1.05f);
        Flag(s, 2, 2, z + 1.72f, flag);
        Green(s, .3f, 3.4f, Nature.Tree, 4, .7f);
        Green(s, 3.4f, .3f, Nature.Tree, 8, .7f);
        Green(s, .3f, .3f, Nature.Flowers, 2, 1);
    }

    static void Mall(Iso s, int version)
    {
        Plot(s, 4, Pave, 1.3f);
        float m = .4f, z = .07f;
        Action<float, float> glass = (a, b) =>
        {
            for (float x = 4; x < a - 8; x += 17)
            {
                s.C.Fill(Box(x, 5, 14, b - 8, 1), Across(x, 0, x + 14, b, Glass.Dark(.12f), Glass, Glass.Light(.6f)));
            }
            s.C.Fill(Poly(0, a * .2f, 5, a * .36f, 5, a * .2f, b - 3, a * .06f, b - 3), White.Alpha(.3f));
        };
        s.Block(m, m, z, 3.2f, 3.2f, .95f, White, Front(s, Rose, Plum), Front(s, Rose, Plum));
        z += .95f;
        for (int i = 0; i < version; i++, z += .8f)
        {
            s.Ledge(m, m, z, 3.2f, 3.2f, Rose.Light(.2f), .1f, .08f);
            s.Block(m, m, z + .1f, 3.2f, 3.2f, .7f, Lilac, glass, glass);
        }
        s.Deck(m, m, z, 3.2f, 3.2f, White, Rgb(0xE8E3F2));
        s.Dome(2.35f, 2.35f, z + .2f, .8f, Glass, .8f);
        Board(s, .95f, .95f, z + .2f, "商", Rose);
        Green(s, .25f, 3.2f, Nature.Tree, 4, .65f);
        Green(s, 3.2f, .25f, Nature.Tree, 8, .65f);
    }

    static void School(Iso s, int version)
    {
        Plot(s, 3, Lawn);
        float m = .4f, w = 2.2f, h = .75f * (version + 1);
        s.Ledge(m, m, .07f, w, w, Stone, .1f, .08f);
        s.Block(m, m, .17f, w, w, h, Brick.Light(.15f), (a, b) =>
        {
            for (int f = 0; f <= version; f++) s.C.At(0, f * 30, 1, () => Panes(s, 4, seed: f)(a, 30));
            Door(s.C, a / 2, b, Royal, 18, 25);
        }, (a, b) => { for (int f = 0; f <= version; f++) s.C.At(0, f * 30, 1, () => Panes(s, 4, seed: f + 4)(a, 30)); });
        s.Hip(m, m, .17f + h, w, w, .6f, Royal, .12f, .4f);
        s.Block(1.2f, 1.2f, h + .72f, .6f, .6f, .5f, White, (a, b) => s.C.Fill(Circle(a / 2, b / 2, 7), Gold),
            (a, b) => s.C.Fill(Circle(a / 2, b / 2, 7), Gold));
        s.Hip(1.2f, 1.2f, h + 1.22f, .6f, .6f, .5f, Royal, .1f);
        Flag(s, 2.75f, .25f, .07f, Gold);
        Green(s, .25f, 2.4f, Nature.Tree, 2, .65f);
    }

    static void Market(Iso s, int version)
    {
        Plot(s, 3, Rgb(0xEED9B4), .6f);
        SKColor[] cloth = [Coral, Teal, Honey, Royal];
        (float, float)[] at = [(1.7f, 1.7f), (.3f, 1.7f), (1.7f, .3f), (.3f, .3f)];
        for (int i = 0; i < 4; i++)
        {
            var (x, y) = at[i];
            s.Block(x, y, .07f, 1, 1, .38f, Wood.Light(.25f), (a, b) => Goods(a, b, 0), (a, b) => Goods(a, b, 2));
            foreach (var (px, py) in new[] { (x, y + 1), (x + 1, y), (x, y) })
                s.C.Line(s.At(px, py, .45f).X, s.At(px, py, .45f).Y, s.At(px, py, 1).X, s.At(px, py, 1).Y, Wood.Dark(.2f), 2.2f);
            s.Hip(x, y, .95f, 1, 1, .38f, i < version + 1 ? cloth[i] : White, .1f);
        }
        void Goods(float a, float b, int k)
        {
            for (int i = 0; i < 5; i++) s.C.Fill(Circle(5 + i * 8, 3.5f, 4), new[] { Coral, Leaf, Amber, Violet, Gold }[(i + k) % 5]);
        }
    }
}
