namespace Yunfan.Art;

/// <summary>
/// Monsters stand with their feet at the origin, about 120 wide and high, and look at the player. Each takes a colour, so
/// that one recipe gives a species for every element and rank.
/// </summary>
public static class Monsters
{
    public record Kind(string Name, SKColor Color, Action<SKCanvas, SKColor> Paint);

    static readonly SKColor Dark = Rgb(0x2E2440), Bone = Rgb(0xFFF2DA), Mouth = Rgb(0x8E2B42);

    public static readonly Kind[] All =
    [
        new("果冻怪", Rgb(0x58CB6A), (c, t) =>
        {
            using var body = Soft(-50, -2, -52, -34, -32, -72, 0, -84, 32, -72, 52, -34, 50, -2, 0, 4);
            c.Solid(body, t, 3.2f);
            c.Inside(body, () =>
            {
                c.Fill(Oval(0, -8, 40, 18), t.Light(.5f).Alpha(.6f));
                foreach (var (x, y, r) in new[] { (-32f, -20f, 5f), (34, -44, 6), (24, -16, 4) }) c.Fill(Circle(x, y, r), White.Alpha(.5f));
            });
            c.Fill(Oval(-22, -64, 12, 7), White.Alpha(.8f));
            Eyes(c, 0, -42, 17, 11);
            Grin(c, 0, -21, 15);
        }),
        new("刺河豚", Rgb(0xFFB23E), (c, t) =>
        {
            for (int i = 0; i < 14; i++) c.At(0, -50, 1, () => c.Solid(Poly(2, -8, -44, 0, -66, 8, -44), t.Dark(.2f), 2.8f), i * 360f / 14);
            c.Solid(Soft(40, -52, 66, -76, 72, -50, 62, -28), t.Dark(.08f), 3);
            using var body = Circle(0, -50, 47);
            c.Solid(body, t, 3.2f);
            c.Inside(body, () => c.Fill(Oval(0, -12, 42, 26), Bone));
            Eyes(c, 0, -58, 21, 14);
            c.Solid(Oval(0, -34, 11, 8), Coral, 2.8f);
            c.Fill(Oval(0, -33, 5.5f, 4), Mouth);
        }),
        new("珊瑚蟹", Rgb(0xF25C54), (c, t) =>
        {
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () =>
                {
                    for (int i = 0; i < 3; i++)
                    {
                        var leg = Curve(24 + i * 6, -24, 50 + i * 4, -30 + i * 6, 56 + i * 2, -2);
                        c.Tube(leg, t.Dark(.12f), 6.5f);
                    }
                    var arm = Curve(30, -40, 56, -46, 56, -66);
                    c.Tube(arm, t, 10);
                    c.Solid(Svg("M44 -66 Q34 -98 58 -108 Q56 -92 62 -86 Q68 -94 80 -100 Q88 -70 64 -60 Q50 -58 44 -66 Z"), t, 3.2f);
                    c.Tube(14, -60, 18, -80, t, 4);
                }, 0, flip);
            c.Solid(Soft(-48, -30, -38, -58, 0, -68, 38, -58, 48, -30, 26, -12, -26, -12), t, 3.2f);
            c.Fill(Oval(-18, -56, 12, 5), White.Alpha(.6f));
            Eyes(c, 0, -84, 18, 11);
            Grin(c, 0, -33, 16);
        }),
        new("蘑菇怪", Rgb(0xE8574F), (c, t) =>
        {
            foreach (var x in new[] { -15f, 15 }) c.Solid(Oval(x, -5, 13, 8), Bone.Dark(.12f), 3);
            c.Solid(Soft(-27, -10, -31, -36, -22, -58, 22, -58, 31, -36, 27, -10, 0, -4), Bone, 3.2f);
            using var cap = Svg("M-62 -50 Q-58 -116 0 -118 Q58 -116 62 -50 Q58 -40 40 -42 Q0 -54 -40 -42 Q-58 -40 -62 -50 Z");
            c.Solid(cap, t, 3.4f);
            c.Inside(cap, () =>
            {
                foreach (var (x, y, r) in new[] { (-36f, -72f, 13f), (0, -96, 15), (36, -70, 12), (14, -60, 7), (-14, -58, 6) })
                    c.Fill(Circle(x, y, r), White.Alpha(.95f));
            });
            Eyes(c, 0, -32, 12, 9, angry: true);
            Grin(c, 0, -17, 9);
        }),
        new("岩石巨人", Rgb(0x9BA4BC), (c, t) =>
        {
            foreach (var x in new[] { -24f, 24 }) c.Solid(Poly(6, x - 17, 0, x - 13, -28, x + 13, -28, x + 17, 0), t.Dark(.15f), 3.2f);
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () =>
                {
                    c.Solid(Poly(8, 38, -86, 64, -78, 66, -48, 46, -44), t, 3.2f);
                    c.Solid(Poly(9, 46, -48, 76, -48, 80, -14, 56, -6, 42, -20), t.Dark(.08f), 3.2f);
                }, 0, flip);
            c.Solid(Poly(10, -46, -90, 0, -104, 46, -90, 40, -24, -40, -24), t, 3.4f);
            c.Solid(Soft(-36, -88, -30, -104, 0, -112, 34, -102, 42, -84, 20, -90, 4, -84, -14, -92), Leaf, 3);
            c.Line(Svg("M-28 -36 L-16 -44 L-20 -54 M26 -38 L32 -50"), t.Ink().Alpha(.7f), 3);
            foreach (var x in new[] { -17f, 17 })
            {
                c.Fill(Circle(x, -68, 15), Glow(x, -68, 15, Amber.Light(.5f), Amber.Alpha(0)));
                c.Solid(Poly(2, x - 10, -74, x + 10, -74 , x + 7, -62, x - 7, -62), Gold.Light(.3f), 2.6f);
            }
            c.Line(-12, -46, 12, -46, t.Ink(), 4.5f);
        }),
        new("幽灵水手", Rgb(0xBFD9F7), (c, t) =>
        {
            c.Solid(Svg("M-38 -4 Q-48 -60 -30 -88 Q0 -112 30 -88 Q48 -60 40 -4 Q28 -20 20 -4 Q8 -18 0 -2 Q-10 -18 -18 -4 Q-28 -18 -38 -4 Z"), t,
                3.2f);
            foreach (var flip in new[] { false, true }) c.At(0, 0, 1, () => c.Solid(Soft(36, -56, 56, -60, 60, -44, 40, -38), t, 3), 0, flip);
            foreach (var x in new[] { -13f, 13 }) { c.Fill(Oval(x, -58, 9, 12), Dark); c.Fill(Circle(x - 2.5f, -62, 3), White); }
            c.Fill(Oval(0, -37, 8, 9), Dark);
            c.Fill(Oval(0, -32, 5, 3.5f), Coral);
            c.Solid(Svg("M-48 -80 Q-46 -116 0 -118 Q46 -116 48 -80 Q24 -94 0 -94 Q-24 -94 -48 -80 Z"), Rgb(0x4C5A86), 3.2f);
            c.Solid(Circle(0, -105, 8), Bone, 2.4f);
            c.Line(-11, -97, 11, -97, Bone, 3);
        }),
        new("小章鱼", Rgb(0xB06CF0), (c, t) =>
        {
            foreach (var (x, y, z) in new[] { (-54f, -16f, -66f), (54, -16, 66), (-34, -4, -48), (34, -4, 48), (-12, 0, -20), (12, 0, 20) })
            { var arm = Curve(x * .35f, -38, x * .8f, -14, x, y, z, y - 14); c.Tube(arm, t.Dark(.06f), 13); }
            c.Solid(Soft(-34, -26, -46, -62, -34, -98, 0, -112, 34, -98, 46, -62, 34, -26, 0, -18), t, 3.4f);
            foreach (var (x, y, r) in new[] { (24f, -92f, 6f), (34, -76, 4), (14, -100, 4) }) c.Fill(Circle(x, y, r), t.Light(.5f));
            c.Fill(Oval(-20, -92, 11, 7), White.Alpha(.7f));
            Eyes(c, 0, -58, 18, 13);
            c.Solid(Oval(0, -36, 7, 6), Mouth, 2.6f);
        }),
        new("老树精", Rgb(0xB07B4E), (c, t) =>
        {
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () =>
                {
                    var arm = Curve(26, -52, 54, -56, 62, -82);
                    c.Tube(arm, t, 11);
                    foreach (var a in new[] { -14f, 4, 18 }) c.Solid(Oval(62 + a * .7f, -88 - MathF.Abs(a) * .2f, 9, 8), Leaf, 2.4f);
                }, 0, flip);
            c.Solid(Svg("M-46 2 Q-30 -10 -28 -40 Q-30 -70 -24 -80 H24 Q30 -70 28 -40 Q30 -10 46 2 Q24 -2 16 4 Q0 -6 -16 4 Q-24 -2 -46 2 Z"), t, 3.4f);
            c.Solid(Soft(-50, -76, -54, -98, -32, -116, -6, -124, 24, -118, 50, -102, 52, -78, 26, -72, 0, -80, -28, -70), Leaf, 3.4f);
            c.Fill(Oval(-22, -104, 13, 7), White.Alpha(.5f));
            c.Solid(Circle(30, -90, 6), Coral, 2.4f);
            c.Solid(Circle(-8, -94, 6), Coral, 2.4f);
            Eyes(c, 0, -50, 12, 8, angry: true);
            c.Fill(Soft(-12, -24, 0, -32, 12, -24, 8, -12, -8, -12), t.Ink());
        }),
        new("火灵", Rgb(0xFF8A2B), (c, t) =>
        {
            c.Fill(Circle(0, -54, 76), Glow(0, -54, 76, t.Light(.4f).Alpha(.55f), t.Alpha(0)));
            c.Solid(Svg("M4 -124 Q44 -92 46 -46 Q46 0 0 0 Q-46 0 -46 -46 Q-48 -72 -34 -92 Q-30 -74 -20 -74 Q-22 -104 4 -124 Z"), t, 3.4f);
            c.Fill(Svg("M4 -84 Q32 -56 30 -34 Q28 -8 0 -8 Q-28 -8 -30 -34 Q-28 -52 -14 -64 Q-8 -54 -2 -58 Q-4 -72 4 -84 Z"), Gold.Light(.35f));
            Eyes(c, 0, -38, 14, 10, angry: true);
            Grin(c, 0, -20, 12);
        }),
        new("铁甲虫", Rgb(0x3D8FE0), (c, t) =>
        {
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () =>
                {
                    for (int i = 0; i < 3; i++) { var leg = Curve(26, -36 + i * 10, 56, -46 + i * 14, 62, -14 + i * 6); c.Line(leg, Dark, 8); }
                }, 0, flip);
            c.Solid(Soft(-44, -44, -36, -84, 0, -100, 36, -84, 44, -44, 30, -14, -30, -14), t, 3.4f);
            c.Line(0, -98, 0, -50, t.Ink(), 3.4f);
            c.Fill(Oval(-22, -78, 9, 12), White.Alpha(.55f));
            c.Solid(Soft(-30, -30, -24, -50, 0, -56, 24, -50, 30, -30, 16, -8, -16, -8), t.Dark(.35f), 3.2f);
            c.Solid(Svg("M-7 -52 Q-12 -84 0 -96 Q-2 -84 8 -80 Q14 -90 20 -90 Q20 -68 7 -52 Z"), Gold, 3);
            Eyes(c, 0, -34, 13, 9);
            Grin(c, 0, -18, 8);
        }),
        new("夜蝠", Rgb(0x7A5BD0), (c, t) =>
        {
            foreach (var flip in new[] { false, true })
                c.At(0, -20, 1, () =>
                {
                    c.Solid(Svg("M18 -52 Q44 -96 92 -84 Q82 -70 88 -50 Q74 -54 66 -40 Q56 -48 46 -34 Q34 -40 22 -26 Z"), t.Dark(.15f), 3.2f);
                    c.Line(Svg("M24 -48 L66 -42 M24 -48 L86 -80"), t.Ink().Alpha(.6f), 2.6f);
                    c.Solid(Poly(5, 8, -72, 28, -104, 34, -62), t, 3.2f);
                    c.Fill(Poly(3, 15, -74, 26, -92, 28, -68), Rgb(0xFFB0C4));
                }, 0, flip);
            c.Solid(Circle(0, -66, 35), t, 3.4f);
            Eyes(c, 0, -72, 14, 11);
            Grin(c, 0, -52, 13);
            foreach (var x in new[] { -10f, 10 }) c.Solid(Oval(x, -28, 6, 5), t.Dark(.3f), 2.4f);
        }),
        new("发条卫士", Rgb(0x9DB2CE), (c, t) =>
        {
            foreach (var x in new[] { -18f, 18 }) { c.Line(x, -24, x, -8, t.Ink(), 12); c.Solid(Box(x - 15, -12, 30, 13, 5), Coral, 3); }
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () =>
                {
                    var arm = Curve(36, -54, 56, -50, 58, -32);
                    c.Tube(arm, t.Dark(.2f), 7);
                    c.Solid(Circle(58, -27, 11), Gold, 3);
                }, 0, flip);
            c.Solid(Box(-36, -68, 72, 46, 12), t, 3.4f);
            c.Solid(Circle(0, -45, 12), Gold, 3);
            c.Fill(Star(0, -45, 7), White);
            c.Line(0, -112, 0, -126, t.Ink(), 5);
            c.Solid(Circle(0, -129, 7), Coral, 2.8f);
            c.Solid(Box(-32, -114, 64, 46, 16), t.Light(.1f), 3.4f);
            c.Solid(Box(-24, -104, 48, 24, 10), Dark, 2);
            foreach (var x in new[] { -11f, 11 })
            {
                c.Fill(Circle(x, -92, 10), Glow(x, -92, 10, Shallow, Shallow.Alpha(0)));
                c.Fill(Circle(x, -92, 5.5f), Rgb(0xB9FFF4));
            }
        }),
        new("仙人掌", Rgb(0x55B86A), (c, t) =>
        {
            foreach (var flip in new[] { false, true })
                c.At(0, flip ? 10 : 0, 1, () => { var arm = Svg("M26 -48 H48 V-76"); c.Tube(arm, t, 18.5f); }, 0, flip);
            c.Solid(Box(-32, -110, 64, 112, 31), t, 3.4f);
            foreach (var x in new[] { -14f, 2, 18 }) c.Line(x, -100, x, -8, t.Dark(.3f).Alpha(.45f), 3);
            foreach (var (x, y) in new[] { (-22f, -86f), (22, -92), (-24, -20), (24, -26), (48, -66), (-48, -56) })
                c.Line(Svg($"M{x - 4} {y - 3} l8 6 M{x + 4} {y - 3} l-8 6"), White, 2.4f);
            c.At(8, -112, .42f, () =>
            {
                for (int i = 0; i < 6; i++) c.At(0, 0, 1, () => c.Solid(Oval(0, -22, 14, 18), Rgb(0xFF7FA8), 5), i * 60);
                c.Solid(Circle(0, 0, 13), Gold, 5);
            });
            Eyes(c, 0, -64, 13, 10, angry: true);
            Grin(c, 0, -42, 11);
        }),
        new("赤翼龙", Rgb(0xE9504A), (c, t) =>
        {
            c.Solid(Svg("M20 -18 Q58 -6 66 -34 L74 -44 L60 -44 Q52 -26 24 -34 Z"), t.Dark(.1f), 3);
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () => c.Solid(Svg("M20 -60 Q36 -112 84 -108 Q74 -92 80 -72 Q64 -78 58 -62 Q46 -68 26 -44 Z"), Gold.Dark(.05f), 3.2f), 0,
                    flip);
            foreach (var x in new[] { -18f, 18 }) c.Solid(Oval(x, -6, 14, 9), t.Dark(.15f), 3);
            c.Solid(Soft(-28, -8, -32, -36, -20, -58, 20, -58, 32, -36, 28, -8), t, 3.2f);
            c.Fill(Soft(-16, -8, -18, -34, 0, -46, 18, -34, 16, -8), Gold.Light(.5f));
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () => c.Solid(Svg("M16 -106 Q22 -128 40 -130 Q36 -112 30 -100 Z"), Bone, 3), 0, flip);
            c.Solid(Soft(-38, -72, -34, -100, 0, -116, 34, -100, 38, -72, 20, -54, -20, -54), t, 3.4f);
            c.Solid(Soft(-20, -66, 0, -74, 20, -66, 16, -52, -16, -52), t.Light(.3f), 2.4f);
            foreach (var x in new[] { -7f, 7 }) c.Fill(Circle(x, -66, 2.4f), Dark);
            Eyes(c, 0, -86, 17, 11, angry: true);
        }),
        new("宝箱怪", Wood, (c, t) =>
        {
            c.Solid(Box(-52, -48, 104, 50, 8), t, 3.6f);
            c.Fill(Box(-46, -66, 92, 26), Mouth.Dark(.3f));
            c.Solid(Svg("M-14 -52 Q0 -60 14 -52 L18 -18 Q4 -4 -8 -14 Z"), Coral, 3);
            c.Solid(Svg("M-56 -66 L-46 -104 Q0 -132 46 -104 L56 -66 Z"), t.Light(.1f), 3.6f);
            for (int i = 0; i < 7; i++)
            {
                float x = -44 + i * 14.6f;
                c.Solid(Poly(1, x - 7, -67, x + 7, -67, x, -52), Bone, 2.4f);
                if (i is not (2 or 3 or 4)) c.Solid(Poly(1, x - 7, -44, x + 7, -44, x, -59), Bone, 2.4f);
            }
            foreach (var x in new[] { -34f, 34 })
            {
                c.Solid(Poly(2, x - 7, -66, x + 7, -66, x * .86f + 6, -112, x * .86f - 6, -112), Gold, 2.8f);
                c.Solid(Box(x - 7, -46, 14, 48, 2), Gold, 2.8f);
            }
            Eyes(c, 0, -88, 16, 11, angry: true);
        }),
        new("骷髅船长", Rgb(0x7E3F56), (c, t) =>
        {
            foreach (var x in new[] { -13f, 13 })
            {
                c.Tube(x, -26, x, -6, Bone, 6);
                c.Solid(Oval(x + 3, -4, 13, 7), Dark.Light(.15f), 3);
            }
            c.At(50, -46, .95f, () => c.At(6, -14, 1, () => Items.Named("sword").Paint(c, Gold)), -10);
            foreach (var flip in new[] { false, true })
                c.At(0, 0, 1, () =>
                {
                    var arm = Curve(24, -58, 44, -50, 46, -38);
                    c.Tube(arm, t, 13);
                    c.Solid(Circle(46, -34, 8), Bone, 2.8f);
                }, 0, flip);
            c.Solid(Svg("M-28 -66 H28 L34 -18 Q0 -8 -34 -18 Z"), t, 3.4f);
            for (int i = 0; i < 3; i++) c.Line(-10, -50 + i * 9, 10, -50 + i * 9, Bone, 4);
            c.Line(0, -58, 0, -26, Bone, 4);
            c.Solid(Svg("M-32 -88 Q-32 -118 0 -120 Q32 -118 32 -88 Q32 -76 20 -74 V-62 H-20 V-74 Q-32 -76 -32 -88 Z"), Bone, 3.4f);
            foreach (var x in new[] { -13f, 13 }) { c.Fill(Oval(x, -88, 9.5f, 11), Dark); c.Fill(Circle(x, -88, 4), Coral.Light(.2f)); }
            c.Fill(Poly(1, -3.5f, -76, 3.5f, -76, 0, -82), Dark);
            for (int i = -2; i <= 2; i++) c.Line(i * 6, -70, i * 6, -63, Dark, 2.4f);
            c.Solid(Svg("M-54 -100 Q-40 -146 0 -142 Q40 -146 54 -100 Q28 -116 0 -114 Q-28 -116 -54 -100 Z"), t.Dark(.3f), 3.4f);
            c.Line(Svg("M-52 -101 Q-28 -118 0 -116 Q28 -118 52 -101"), Gold, 4);
            c.Solid(Circle(0, -128, 8), Bone, 2.4f);
        }),
    ];

    /// <summary>A monster by number; beyond the list, the species come again in other colours.</summary>
    public static Kind ById(int id)
    {
        var kind = All[id % All.Length];
        return id < All.Length ? kind : kind with { Color = Emblems.Tone(id % All.Length * 3 + id / All.Length * 5 + 2) };
    }

    /// <summary>The masters of the sea's chapters, from this number on: a kind with the sign of its master, and where that sits.</summary>
    public const int FirstMaster = 32;

    static readonly (int Figure, string Sign, float X, float Y, float Size, float Turn)[] masters =
    [
        (0, "crown", 0, -96, .5f, 0), (2, "crown", 0, -108, .46f, 0), (3, "crown", 0, -128, .5f, 0), (5, "feather", 30, -122, .5f, 30),
        (4, "crown", 2, -122, .54f, 0), (6, "crown", 0, -122, .5f, 0), (7, "crown", 0, -130, .54f, 0), (11, "crown", 0, -126, .54f, 0),
        (13, "crown", 0, -126, .44f, 0), (15, "feather", 32, -144, .5f, 30), (20, "crown", 2, -122, .54f, 0),
    ];

    public static int Count => FirstMaster + masters.Length;

    public static void Draw(SKCanvas c, int id, SKColor? color = null)
    {
        if (id >= FirstMaster)
        {
            var master = masters[id - FirstMaster];
            Draw(c, master.Figure, color);
            c.At(master.X, master.Y, master.Size, () => Items.Named(master.Sign).Paint(c, master.Sign == "crown" ? Gold : Coral), master.Turn);
            return;
        }
        var kind = ById(id);
        c.Blur(Oval(0, 0, 52, 12), NavyDeep.Alpha(.4f), 5);
        kind.Paint(c, color ?? kind.Color);
    }

    static void Eyes(SKCanvas c, float x, float y, float gap, float r, bool angry = false)
    {
        foreach (var side in new[] { -1f, 1 })
        {
            float ex = x + side * gap;
            using var ball = Circle(ex, y, r);
            c.Solid(ball, White, r * .24f, .4f);
            c.Fill(Circle(ex - side * r * .22f, y + r * .12f, r * .56f), Dark);
            c.Fill(Circle(ex - side * r * .22f - r * .2f, y - r * .16f, r * .22f), White);
            if (angry) c.Line(ex - side * r * 1.05f, y - r * .62f, ex + side * r * 1.05f, y - r * 1.35f, Dark, r * .46f);
        }
    }

    static void Grin(SKCanvas c, float x, float y, float w)
    {
        using var m = Svg(
            $"M{x - w} {y - w * .3f} Q{x} {y + w * .1f} {x + w} {y - w * .3f} Q{x + w * .8f} {y + w * .75f} {x} {y + w * .75f} " +
            $"Q{x - w * .8f} {y + w * .75f} {x - w} {y - w * .3f} Z");
        c.Fill(m, Mouth);
        c.Inside(m, () => c.Fill(Oval(x, y + w * .75f, w * .5f, w * .34f), Coral));
        c.Line(m, Dark, 2.6f);
        foreach (var side in new[] { -1f, 1 })
            c.Fill(Poly(1, x + side * w * .66f, y - w * .16f, x + side * w * .28f, y - w * .1f, x + side * w * .46f, y + w * .3f), White);
    }
}
