namespace Yunfan.Art;

/// <summary>
/// Every building is a short plan made of a few parts: plots, storeys, shop fronts, roofs, signs. A plan takes the version
/// (1 to 3), which adds storeys and splendour. The foot of the picture is the plot's front tip.
/// </summary>
public static class Buildings
{
    public record Plan(int Id, string Name, int Size, Action<Iso, int> Build);

    static readonly SKColor Terra = Rgb(0xF0744E), Teal = Rgb(0x2FB3A8), Royal = Rgb(0x4C86EA), Plum = Rgb(0xA56AD8), Moss = Rgb(0x6FB04A),
        Rose = Rgb(0xF2708F), Honey = Rgb(0xFFC04A);
    static readonly SKColor Peach = Rgb(0xFFD9BD), Mint = Rgb(0xCFF0DC), Ice = Rgb(0xD5EBFA), Lilac = Rgb(0xE9DCF8), Brick = Rgb(0xDB8A6A),
        Lawn = Rgb(0xA6DB69), Pave = Rgb(0xF1E3C8);
    static readonly SKColor[] Roofs = [Terra, Teal, Royal, Plum, Moss, Rose, Honey], Walls = [Cream, Peach, Mint, Ice, Lilac, Brick, White];

    public static readonly Plan[] All =
    [
        new(201, "市政厅", 4, CityHall),
        new(101, "小屋", 2, (s, v) => House(s, 2, v, Cream, Terra)),
        new(102, "面包房", 2, (s, v) => Shop(s, 2, v, Peach, Terra, "bread", Honey)),
        new(103, "花店", 2, (s, v) => { Shop(s, 2, v, Mint, Moss, "flower", Rose); Garden(s, 2); }),
        new(104, "咖啡馆", 2, (s, v) => Shop(s, 2, v, Cream, Teal, "coffee", Teal, deck: true)),
        new(105, "书店", 2, (s, v) => Shop(s, 2, v, Lilac, Plum, "book", Royal)),
        new(106, "钢铁厂", 4, (s, v) => Works(s, 4, v, Brick, Steel, Amber)),
        new(107, "银行", 3, (s, v) => Temple(s, 3, v, Cream, Royal, "银")),
        new(108, "酒店", 3, (s, v) => Tower(s, 3, 3 + v, Peach, Royal, "宿", Royal)),
        new(109, "商场", 4, Mall),
        new(110, "医院", 3, (s, v) => Tower(s, 3, 1 + v, White, Teal, "医", Coral)),
        new(111, "学院", 3, (s, v) => School(s, v)),
        new(112, "电影院", 3, (s, v) => Tower(s, 3, 1 + v, Lilac, Plum, "影", Rose)),
        new(113, "公寓", 2, (s, v) => Tower(s, 2, 2 + v, Ice, Terra, "", Terra)),
        new(114, "茶楼", 3, (s, v) => Pagoda(s, 3, 1 + v, Coral, Teal)),
        new(115, "观星台", 2, Observatory),
        new(202, "汽车工厂", 4, (s, v) => Works(s, 4, v, Ice, Royal, Coral)),
        new(203, "木工坊", 3, (s, v) => Works(s, 3, v, Wood.Light(.35f), Moss, Honey)),
        new(204, "集市", 3, Market),
        new(205, "港口仓库", 3, Harbour),
        new(206, "车库", 3, (s, v) => Works(s, 3, v, White, Coral, Royal)),
        new(301, "灯塔", 2, Lighthouse),
        new(302, "风车", 2, Windmill),
        new(303, "喷泉", 2, Fountain),
        new(304, "农田", 3, Farm),
        new(305, "温室", 3, (s, v) => Greenhouse(s, v)),
        new(306, "摩天轮", 4, Wheel),
        new(307, "钟楼", 2, ClockTower),
        new(308, "公园", 3, Park),
        new(309, "英雄纪念碑", 2, Monument),
    ];

    /// <summary>A building by id; an id without a plan gets one from its own seed, always the same.</summary>
    public static Plan ById(int id) => All.FirstOrDefault(p => p.Id == id) ?? new(id, "", 2 + id % 2, (s, v) =>
    {
        var (wall, roof) = (Walls.Pick(id), Roofs.Pick(id, 1));
        switch (id % 4)
        {
            case 0: House(s, 2, v, wall, roof); break;
            case 1: Tower(s, 3, 1 + id / 4 % 3 + v, wall, roof, "", roof); break;
            case 2: Shop(s, 2, v, wall, roof, "", Roofs.Pick(id, 2)); break;
            default: Pagoda(s, 3, v, roof, Roofs.Pick(id, 3)); break;
        }
    });

    public static void Draw(SKCanvas c, int id, int version = 1, float grid = 32)
    {
        var plan = ById(id);
        plan.Build(new Iso(c, grid), version);
    }

    // ---- Parts ----

    static void Plot(Iso s, float size, SKColor ground, float high = 1)
    {
        s.Shadow(.2f, .2f, size - .4f, size - .4f, high);
        s.Block(.1f, .1f, 0, size - .2f, size - .2f, .07f, ground);
    }

    static void Pane(SKCanvas c, float x, float y, float w, float h, SKColor trim, bool arch = false, bool lit = false)
    {
        float r = arch ? w / 2 : 1.5f;
        c.Fill(Box(x - 2, y - 2, w + 4, h + 4, arch ? r + 2 : 2.5f), trim);
        var glass = lit ? Rgb(0xFFDF82) : Glass;
        using var p = Box(x, y, w, h, r);
        c.Fill(p, Across(x, y, x + w, y + h, glass.Dark(.2f), glass, glass.Light(.55f)));
        c.Fill(Box(x, y, w, 2.2f), NavyDeep.Alpha(.25f));
        c.Line(x + w / 2, y, x + w / 2, y + h, trim, 1.3f);
        if (h > w * .8f) c.Line(x, y + h * .45f, x + w, y + h * .45f, trim, 1.3f);
        c.Fill(Box(x - 3.5f, y + h + 1, w + 7, 3, 1), trim.Light(.3f));
        c.Fill(Box(x - 3.5f, y + h + 4, w + 7, 1.6f, .5f), NavyDeep.Alpha(.18f));
    }

    static Action<float, float> Panes(Iso s, int cols, SKColor trim, bool arch = false, int seed = 0) => (w, h) =>
    {
        float step = w / cols, pw = MathF.Min(13, step * .5f), ph = MathF.Min(h * .52f, 20);
        for (int i = 0; i < cols; i++) Pane(s.C, step * (i + .5f) - pw / 2, (h - ph) / 2 - 1, pw, ph, trim, arch, Chance(seed, i) > .72f);
    };

    static void Door(SKCanvas c, float x, float h, SKColor color, float w = 15, float tall = 25)
    {
        c.Fill(Box(x - w / 2 - 2.5f, h - tall - 2.5f, w + 5, tall + 3, 3), White);
        c.Fill(Box(x - w / 2, h - tall, w, tall, 2), Across(0, h - tall, 0, h, color.Light(.15f), color.Dark(.15f)));
        c.Fill(Box(x - w / 2 + 3, h - tall + 3, w - 6, tall * .36f, 1.5f), Glass.Light(.4f));
        c.Fill(Circle(x + w / 2 - 3.2f, h - tall * .42f, 1.3f), Gold);
        c.Fill(Box(x - w / 2 - 4, h - 2.5f, w + 8, 3, 1), Stone);
    }

    /// <summary>A shop's ground floor: door, big window, striped awning.</summary>
    static Action<float, float> Front(Iso s, SKColor awning, SKColor door, bool withDoor = true) => (w, h) =>
    {
        var c = s.C;
        float left = 7, right = withDoor ? w - 28 : w - 7;
        c.Fill(Box(left - 2.5f, 11, right - left + 5, h - 17, 3), White);
        c.Fill(Box(left, 13, right - left, h - 21, 2), Across(left, 13, right, h, Rgb(0xFFE9A8), Rgb(0xFFC46B)));
        for (float x = left + 5; x < right - 4; x += 9) c.Fill(Circle(x, h - 11, 3.4f), ((int)x % 2 == 0 ? Coral : Leaf).Alpha(.8f));
        c.Fill(Poly(0, left + 2, 13, left + 11, 13, left + 3, h - 8, left, h - 8, left, 20), White.Alpha(.45f));
        if (withDoor) Door(c, w - 15, h, door, 14, 23);
        float n = MathF.Max(3, Round(w / 10)), step = (w + 2) / n;
        c.Fill(Box(-1, 15, w + 2, 6), NavyDeep.Alpha(.16f));
        for (int i = 0; i < n; i++)
            c.Fill(Svg(Invariant($"M{-1 + i * step} 1 h{step} v12 a{step / 2} {4.5f} 0 0 1 {-step} 0 Z")), i % 2 == 0 ? awning : White);
        c.Fill(Box(-1, 0, w + 2, 2.4f, 1), awning.Dark(.25f));
    };

    /// <summary>A round name board that always faces the player.</summary>
    static void Badge(Iso s, SKPoint at, string sign, SKColor color, float r = 11)
    {
        if (sign == "") return;
        var c = s.C;
        c.Fill(Circle(at.X + 1, at.Y + 2, r + 1.5f), NavyDeep.Alpha(.25f));
        c.Fill(Circle(at.X, at.Y, r + 1.6f), White);
        c.Solid(Circle(at.X, at.Y, r - .6f), color, 0);
        c.Write(sign, at.X, at.Y, r * 1.32f, White);
    }

    /// <summary>A board on legs above a flat roof.</summary>
    static void Board(Iso s, float x, float y, float z, string sign, SKColor color)
    {
        if (sign == "") return;
        var p = s.At(x, y, z);
        var c = s.C;
        c.Line(p.X - 9, p.Y, p.X - 9, p.Y - 9, Navy, 2);
        c.Line(p.X + 9, p.Y, p.X + 9, p.Y - 9, Navy, 2);
        using var plate = Box(p.X - 18, p.Y - 34, 36, 27, 6);
        c.Solid(plate, color, 1.8f);
        c.Line(Box(p.X - 15, p.Y - 31, 30, 21, 4), White.Alpha(.7f), 1.3f);
        c.Write(sign, p.X, p.Y - 20.5f, 18, White);
    }

    static void Chimney(Iso s, float x, float y, float z, float h, SKColor color, bool smoke = true)
    {
        s.Drum(x, y, z, .17f, h, color, .14f);
        s.Drum(x, y, z + h * .72f, .165f, h * .1f, White);
        s.Drum(x, y, z + h, .17f, .08f, color.Dark(.2f), cap: NavyDeep);
        if (!smoke) return;
        var p = s.At(x, y, z + h);
        for (int i = 0; i < 3; i++) s.C.Fill(Circle(p.X + i * 6 - 1, p.Y - 10 - i * 9, 5 + i * 2.6f), White.Alpha(.75f - i * .2f));
    }

    static void Flag(Iso s, float x, float y, float z, SKColor color)
    {
        var p = s.At(x, y, z);
        s.C.Line(p.X, p.Y, p.X, p.Y - 26, Navy, 2);
        s.C.Solid(Svg(Invariant($"M{p.X + 1} {p.Y - 26} q7 -4 12 0 q5 3 9 0 v10 q-5 3 -9 0 q-6 -4 -12 0 Z")), color, 1.2f);
        s.C.Fill(Circle(p.X, p.Y - 27, 2.2f), Gold);
    }

    static void Green(Iso s, float x, float y, Action<SKCanvas, int> plant, int seed, float scale = .8f)
    {
        var p = s.At(x, y, .07f);
        s.C.At(p.X, p.Y, scale, () => plant(s.C, seed));
    }

    static void Vent(Iso s, float x, float y, float z) =>
        s.Block(x, y, z, .42f, .42f, .2f, Stone, (w, h) => { for (float i = 3; i < h; i += 3) s.C.Line(2, i, w - 2, i, Steel.Dark(.3f), 1); });

    // ---- Plans ----

    static void House(Iso s, int size, int version, SKColor wall, SKColor roof)
    {
        Plot(s, size, Lawn);
        Green(s, size - .35f, size - .3f, Nature.Tree, (int)roof.Red, .7f);
        float m = .38f, w = size - 2 * m, h = .82f + .62f * (version - 1);
        s.Ledge(m, m, .07f, w, w, Stone, .08f, .05f);
        s.Block(m, m, .15f, w, w, h, wall,
            (a, b) =>
            {
                Pane(s.C, 9, b - 27, 13, 14, White);
                Door(s.C, a - 15, b, roof.Dark(.1f), 14, 23);
                if (version > 1) Panes(s, 2, White)(a, b - 32);
            },
            (a, b) =>
            {
                Panes(s, 2, White, seed: 3)(a, MathF.Min(b, 36));
                if (version > 1) s.C.At(0, b - 34, 1, () => Panes(s, 2, White, seed: 4)(a, 34));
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
            s.Block(m, m, z + .07f, w, w, .68f, wall.Light(.1f), Panes(s, 2, White, seed: i), Panes(s, 2, White, seed: i + 5));
            z += .75f;
        }
        if (deck)
        {
            s.Deck(m, m, z, w, w, White, Rgb(0xE9C79B));
            var u = s.At(m + w * .85f, m + w * .35f, z + .1f);
            s.C.Line(u.X, u.Y, u.X, u.Y - 18, Wood.Dark(.2f), 2);
            s.C.Solid(Svg(Invariant($"M{u.X - 18} {u.Y - 15} Q{u.X} {u.Y - 36} {u.X + 18} {u.Y - 15} q-6 4 -12 0 q-6 4 -12 0 q-6 4 -12 0 Z")), awning,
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
            s.Block(m, m, z + .08f, w, w, .64f, wall, Panes(s, cols, White, seed: i * 3), Panes(s, cols, White, seed: i * 3 + 1));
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

    /// <summary>The city hall in another look: its colours and height change, its outline stays known.</summary>
    public static void DrawHall(SKCanvas c, int look)
    {
        if (look == 1) Draw(c, 201);
        else CityHall(new Iso(c), 1 + look % 2, Walls.Pick(look * 7, 3).Light(.2f), Roofs[(look + 1) % Roofs.Length], look % 3 == 0 ? Sky : Gold,
            Roofs[(look + 4) % Roofs.Length]);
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
            for (int i = 0; i < 4; i++) Pane(s.C, a * (i < 2 ? .11f + i * .15f : .47f + i * .15f) - 4, 11, 11, b - 27, White, true, i == 1);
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
            s.Block(m, m, z, w, w, .66f, wall, Panes(s, 3, White, true, i), Panes(s, 3, White, true, i + 2));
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
                Pane(s.C, 8, 11, 13, 12, White);
                Pane(s.C, a - 21, 11, 13, 12, White, lit: true);
            },
            (a, b) => { s.C.Fill(Box(0, b - 8, a, 8), wall.Dark(.4f)); Panes(s, size, White, seed: 8)(a, b - 6); });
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
            for (int f = 0; f <= version; f++) s.C.At(0, f * 30, 1, () => Panes(s, 4, White, seed: f)(a, 30));
            Door(s.C, a / 2, b, Royal, 18, 25);
        }, (a, b) => { for (int f = 0; f <= version; f++) s.C.At(0, f * 30, 1, () => Panes(s, 4, White, seed: f + 4)(a, 30)); });
        s.Hip(m, m, .17f + h, w, w, .6f, Royal, .12f, .4f);
        s.Block(1.2f, 1.2f, h + .72f, .6f, .6f, .5f, White, (a, b) => s.C.Fill(Circle(a / 2, b / 2, 7), Gold),
            (a, b) => s.C.Fill(Circle(a / 2, b / 2, 7), Gold));
        s.Hip(1.2f, 1.2f, h + 1.22f, .6f, .6f, .5f, Royal, .1f);
        Flag(s, 2.75f, .25f, .07f, Gold);
        Green(s, .25f, 2.4f, Nature.Tree, 2, .65f);
    }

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
                s.C.Solid(Svg(Invariant($"M{p.X - 3} {p.Y + 1} q3 -3 3 -8 q4 4 3 8 Z")), Gold, 1);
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

    static void Harbour(Iso s, int version)
    {
        Plot(s, 3, Stone.Light(.2f));
        s.Block(1.1f, .8f, .07f, 1.6f, 1.9f, .9f, Brick, (a, b) =>
        {
            s.C.Fill(Box(a / 2 - 14, 9, 28, b - 9, 2), White);
            s.C.Fill(Box(a / 2 - 11, 12, 22, b - 12, 1), Teal);
        }, Panes(s, 2, White));
        s.Gable(1.1f, .8f, .97f, 1.6f, 1.9f, .6f, Teal, Brick, false);
        SKColor[] boxes = [Coral, Royal, Honey, Leaf, Rose];
        for (int i = 0; i < 2 + version; i++)
        {
            float x = .2f + i % 2 * 0, y = 2.2f - i % 3 * .75f, z = .07f + i / 3 * .4f;
            s.Block(x, y, z, .72f, .62f, .38f, boxes[i % 5], (a, b) =>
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
        s.C.Solid(Svg(Invariant($"M{door.X - 5} {door.Y - 2} v-11 a5 5 0 0 1 10 0 v11 Z")), Royal, 1.2f);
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
            s.C.Line(Svg(Invariant($"M{t.X} {t.Y - 8} q{k * 15} -10 {k * 21} {p.Y - t.Y + 9}")), Rgb(0xDFF8FF), 2.6f);
        s.C.Line(t.X, t.Y, t.X, t.Y - 12, White, 3);
        Green(s, .22f, .22f, Nature.Flowers, 2);
    }

    static void Farm(Iso s, int version)
    {
        Plot(s, 3, Rgb(0xB98256), .3f);
        for (int r = 5; r >= 0; r--)
            for (int i = 5; i >= 0; i--)
            {
                if (r > 2 && i > 2) continue;
                var p = s.At(.38f + i * .45f, .38f + r * .45f, .07f);
                s.C.Solid(Oval(p.X, p.Y - 3, 7, 5.5f), r % 2 == 0 ? Leaf : Moss.Light(.2f), 1.1f);
                s.C.Fill(Circle(p.X - 1, p.Y - 6, 2.6f), r % 2 == 0 ? Amber : Coral);
            }
        s.Block(1.75f, 1.75f, .07f, 1, 1, .6f, Coral, (a, b) => { Door(s.C, a / 2, b, White, 16, 18); }, Panes(s, 1, White));
        s.Gable(1.75f, 1.75f, .67f, 1, 1, .5f, Rgb(0x8B5C9E).Light(.1f), Coral);
        if (version > 1) { s.Drum(1.5f, 2.7f, .07f, .22f, 1.2f, Steel.Light(.2f)); s.Dome(1.5f, 2.7f, 1.27f, .22f, Coral); }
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
            s.Block(.5f, .5f, z, 1, 1, .74f, Brick.Light(.1f), Panes(s, 1, White, true, i), Panes(s, 1, White, true, i + 3));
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
