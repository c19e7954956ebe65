namespace Yunfan.Art;

// What buildings are put together from.
public static partial class Buildings
{
    static void Plot(Iso s, float size, SKColor ground, float high = 1)
    {
        s.Shadow(.2f, .2f, size - .4f, size - .4f, high);
        s.Block(.1f, .1f, 0, size - .2f, size - .2f, .07f, ground);
    }

    static void Pane(SKCanvas c, float x, float y, float w, float h, bool arch = false, bool lit = false)
    {
        float r = arch ? w / 2 : 1.5f;
        c.Fill(Box(x - 2, y - 2, w + 4, h + 4, arch ? r + 2 : 2.5f), White);
        var glass = lit ? Rgb(0xFFDF82) : Glass;
        using var p = Box(x, y, w, h, r);
        c.Fill(p, Across(x, y, x + w, y + h, glass.Dark(.2f), glass, glass.Light(.55f)));
        c.Fill(Box(x, y, w, 2.2f), NavyDeep.Alpha(.25f));
        c.Line(x + w / 2, y, x + w / 2, y + h, White, 1.3f);
        if (h > w * .8f) c.Line(x, y + h * .45f, x + w, y + h * .45f, White, 1.3f);
        c.Fill(Box(x - 3.5f, y + h + 1, w + 7, 3, 1), White);
        c.Fill(Box(x - 3.5f, y + h + 4, w + 7, 1.6f, .5f), NavyDeep.Alpha(.18f));
    }

    static Action<float, float> Panes(Iso s, int cols, bool arch = false, int seed = 0) => (w, h) =>
    {
        float step = w / cols, pw = MathF.Min(13, step * .5f), ph = MathF.Min(h * .52f, 20);
        for (int i = 0; i < cols; i++) Pane(s.C, step * (i + .5f) - pw / 2, (h - ph) / 2 - 1, pw, ph, arch, Chance(seed, i) > .72f);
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
            c.Fill(Svg($"M{-1 + i * step} 1 h{step} v12 a{step / 2} {4.5f} 0 0 1 {-step} 0 Z"), i % 2 == 0 ? awning : White);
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
        s.C.Solid(Svg($"M{p.X + 1} {p.Y - 26} q7 -4 12 0 q5 3 9 0 v10 q-5 3 -9 0 q-6 -4 -12 0 Z"), color, 1.2f);
        s.C.Fill(Circle(p.X, p.Y - 27, 2.2f), Gold);
    }

    static void Green(Iso s, float x, float y, Action<SKCanvas, int> plant, int seed, float scale = .8f)
    {
        var p = s.At(x, y, .07f);
        s.C.At(p.X, p.Y, scale, () => plant(s.C, seed));
    }

    static void Vent(Iso s, float x, float y, float z) =>
        s.Block(x, y, z, .42f, .42f, .2f, Stone, (w, h) => { for (float i = 3; i < h; i += 3) s.C.Line(2, i, w - 2, i, Steel.Dark(.3f), 1); });
}
