namespace Yunfan.Art;

public enum Hair { Short, Swept, Parted, Blunt, Curly, Slick, Fluffy, Bald }
public enum Back { None, Long, Bob, Pony, Twin, Bun, Wild, Braid }
public enum Hat { None, Captain, Chef, Builder, Top, Witch, Beret, Band, Hood, Crown, Goggles, Ears, Flower, Straw, Bandana, Phones, Knight, Halo }
public enum Face { Calm, Happy, Fierce, Shy, Wink }
public enum Extra { None, Glasses, Beard, Moustache, Patch, Scar, Freckles }
public enum Dress { Coat, Robe, Armor, Apron, Suit, Tunic, Gown }

/// <summary>All that makes a hero recognisable. Heads, busts and whole figures are drawn from it.</summary>
public record Look(string Name, Hair Hair, Back Back, SKColor HairColor, SKColor Cloth, Dress Dress, Hat Hat = Hat.None,
    Face Face = Face.Calm, Extra Extra = Extra.None, string Weapon = "sword", int Skin = 1, SKColor? Eyes = null);

/// <summary>How the pieces of a figure are turned, in degrees, and how far it is lifted.</summary>
public record struct Pose(float Head = 0, float Body = 0, float ArmFront = 0, float ArmBack = 0, float LegFront = 0, float LegBack = 0,
    float Lift = 0);

public static class Heroes
{
    static readonly SKColor[] Skins = [Rgb(0xFFE3CC), Rgb(0xFFD8B8), Rgb(0xF3BC90), Rgb(0xC98757), Rgb(0xFFEBDD)];
    static readonly SKColor Black = Rgb(0x3A3550), Brown = Rgb(0x8C5A3C), Blond = Rgb(0xFFD166), Red = Rgb(0xE8623F), Silver = Rgb(0xD6DDEE),
        Blue = Rgb(0x4E8DF0), Pink = Rgb(0xFF8FB8), Green = Rgb(0x4FBF87), Purple = Rgb(0x9B6FE0), Gold2 = Rgb(0xFFC443), Navy2 = Rgb(0x3E5AA8),
            Wine = Rgb(0xB8434F);

    public static readonly Look[] All =
    [
        new("洛船长", Hair.Swept, Back.Pony, Brown, Navy2, Dress.Coat, Hat.Captain, Face.Calm, Weapon: "sword"),
        new("小满", Hair.Blunt, Back.Twin, Pink, Rgb(0xFF9A5C), Dress.Apron, Hat.Chef, Face.Happy, Weapon: "bread"),
        new("铁叔", Hair.Short, Back.None, Black, Rgb(0xF2B03A), Dress.Apron, Hat.Builder, Face.Happy, Extra.Beard, "hammer", 2),
        new("星纱", Hair.Parted, Back.Long, Purple, Rgb(0x6A55C8), Dress.Robe, Hat.Witch, Face.Calm, Weapon: "staff", Eyes: Violet),
        new("凌风", Hair.Fluffy, Back.None, Silver, Green, Dress.Tunic, Hat.Band, Face.Fierce, Weapon: "bow"),
        new("白鹭", Hair.Parted, Back.Long, Silver, White, Dress.Gown, Hat.Halo, Face.Shy, Weapon: "staff", Skin: 4, Eyes: Sky),
        new("赤炎", Hair.Fluffy, Back.Wild, Red, Wine, Dress.Armor, Hat.None, Face.Fierce, Extra.Scar, "sword", Eyes: Amber),
        new("书翁", Hair.Slick, Back.None, Silver, Rgb(0x4E8C8A), Dress.Robe, Hat.Beret, Face.Calm, Extra.Beard, "book"),
        new("可可", Hair.Curly, Back.Bun, Brown, Rgb(0xE86A8A), Dress.Apron, Hat.Flower, Face.Wink, Extra.Freckles, "coffee", 3),
        new("云雀", Hair.Blunt, Back.Bob, Blue, Rgb(0xF26B5E), Dress.Coat, Hat.Phones, Face.Happy, Weapon: "horn"),
        new("机灵", Hair.Fluffy, Back.None, Blond, Rgb(0x4FA6D8), Dress.Tunic, Hat.Goggles, Face.Happy, Weapon: "wrench"),
        new("霍爵士", Hair.Slick, Back.None, Black, Rgb(0x55496E), Dress.Suit, Hat.Top, Face.Calm, Extra.Moustache, "briefcase"),
        new("青禾", Hair.Parted, Back.Braid, Rgb(0xB5713C), Leaf, Dress.Tunic, Hat.Straw, Face.Happy, Extra.Freckles, "leaf"),
        new("黑牙", Hair.Short, Back.None, Black, Wine, Dress.Coat, Hat.Bandana, Face.Fierce, Extra.Patch, "axe", 2),
        new("银铠", Hair.Short, Back.None, Blond, Sky, Dress.Armor, Hat.Knight, Face.Calm, Weapon: "shield"),
        new("玉公主", Hair.Parted, Back.Long, Black, Pink, Dress.Gown, Hat.Crown, Face.Shy, Weapon: "flower", Skin: 4),
        new("喵侠", Hair.Blunt, Back.Bob, Rgb(0xFFB057), Rgb(0x3D4A72), Dress.Tunic, Hat.Ears, Face.Wink, Weapon: "dice", Eyes: Leaf),
        new("影客", Hair.Swept, Back.None, Purple, Rgb(0x3F3A63), Dress.Robe, Hat.Hood, Face.Fierce, Weapon: "sword", Eyes: Coral),
        new("海蓝", Hair.Fluffy, Back.Long, Rgb(0x39B8C9), Rgb(0x2F83C6), Dress.Gown, Hat.None, Face.Happy, Weapon: "shell", Eyes: Rgb(0x2FB6B0)),
        new("金算子", Hair.Slick, Back.None, Brown, Gold2, Dress.Suit, Hat.None, Face.Happy, Extra.Glasses, "coins"),
        new("药婆婆", Hair.Parted, Back.Bun, Silver, Rgb(0x8A6BC4), Dress.Robe, Hat.None, Face.Happy, Extra.Glasses, "potion"),
        new("沙罗", Hair.Curly, Back.Wild, Black, Rgb(0xE58A33), Dress.Tunic, Hat.Band, Face.Calm, Weapon: "lantern", Skin: 3),
        new("炮手阿邦", Hair.Bald, Back.None, Brown, Rgb(0x5F7FA8), Dress.Apron, Hat.Goggles, Face.Fierce, Extra.Moustache, "bomb", 2),
        new("月见", Hair.Blunt, Back.Long, Rgb(0x5B6FD8), Rgb(0x2F3A78), Dress.Robe, Hat.Flower, Face.Shy, Weapon: "feather", Skin: 4, Eyes: Gold2),
        new("熊力士", Hair.Short, Back.Wild, Brown, Coral, Dress.Armor, Hat.Ears, Face.Fierce, Extra.Beard, "meat", 2),
        new("学士林", Hair.Parted, Back.None, Black, Navy2, Dress.Suit, Hat.None, Face.Calm, Extra.Glasses, "scroll"),
        new("雪球", Hair.Fluffy, Back.Twin, White, Rgb(0x7CC8F0), Dress.Coat, Hat.Ears, Face.Happy, Weapon: "crystal", Skin: 4, Eyes: Sky),
        new("花火", Hair.Swept, Back.Twin, Red, Rgb(0xFFB52E), Dress.Tunic, Hat.Goggles, Face.Wink, Weapon: "flame", Eyes: Coral),
        new("木灵", Hair.Curly, Back.Long, Green, Rgb(0x8A6A3F), Dress.Gown, Hat.Flower, Face.Calm, Weapon: "leaf", Eyes: Leaf),
        new("龙将军", Hair.Slick, Back.Pony, Black, Rgb(0xD13B3B), Dress.Armor, Hat.Crown, Face.Fierce, Extra.Moustache, "flag"),
    ];

    /// <summary>A hero by number; numbers beyond the list get a look of their own, always the same.</summary>
    public static Look ById(int id)
    {
        if (id < All.Length) return All[id];
        SKColor[] hairs = [Black, Brown, Blond, Red, Silver, Blue, Pink, Green, Purple];
        T One<T>(int i) where T : struct, Enum => Enum.GetValues<T>().Pick(id, i);
        return new("", One<Hair>(1), One<Back>(2), hairs.Pick(id, 3), Ranks.Pick(id, 4), One<Dress>(5), One<Hat>(6), One<Face>(7),
            Chance(id, 8) < .6f ? Extra.None : One<Extra>(9), new[] { "sword", "bow", "staff", "shield", "hammer", "book" }.Pick(id, 10), id % 5);
    }

    // ---- Head: chin at y = 26, crown at -30, around the origin ----

    static SKPath Skull() => Soft(-28, -5, -25, -21, 0, -30, 25, -21, 28, -5, 25, 11, 13, 23, 0, 26, -13, 23, -25, 11);

    static SKPath Fringe(Hair hair) => hair switch
    {
        Hair.Short => Svg("M-30 -2 Q-34 -34 0 -36 Q34 -34 30 -2 L26 -12 Q20 -14 17 -19 Q10 -11 1 -13 Q-4 -17 -6 -20 Q-12 -11 -24 -11 Z"),
        Hair.Swept => Svg("M-31 2 Q-36 -34 2 -38 Q36 -34 31 2 Q28 -6 25 -14 Q8 -8 -6 -22 Q-8 -10 -24 -8 Q-29 -4 -31 2 Z"),
        Hair.Parted => Svg("M-32 10 Q-38 -34 0 -37 Q38 -34 32 10 Q27 4 25 -8 Q10 -14 3 -27 Q-8 -12 -25 -7 Q-27 4 -32 10 Z"),
        Hair.Blunt => Svg("M-32 10 Q-38 -36 0 -37 Q38 -36 32 10 Q27 6 26 -6 L17 -4 L14 -9 L9 -4 L1 -5 L-3 -9 L-7 -4 L-16 -4 L-19 -9 L-26 -5 Q-27 6 -32 10 Z"),
        Hair.Curly => Soft(-32, 4, -37, -12, -31, -27, -16, -37, 2, -40, 20, -36, 33, -25, 36, -10, 31, 4, 25, -8, 14, -8, 7, -15, -3, -8, -12, -14,
            -20, -7, -26, -6),
        Hair.Slick => Svg("M-30 0 Q-34 -36 3 -38 Q34 -36 30 0 Q27 -8 24 -16 Q8 -26 -10 -22 Q-22 -18 -25 -8 Z"),
        Hair.Fluffy => Svg("M-31 6 L-36 -6 L-34 -18 L-28 -28 L-14 -38 L-6 -36 L2 -44 L8 -37 L22 -37 L22 -30 L34 -24 L32 -14 L36 -4 L30 5 L26 -9 L18 -2 L14 -12 L4 -3 L-1 -13 L-11 -3 L-15 -11 L-25 -4 Z"),
        _ => Svg("M0 0"),
    };

    /// <summary>Hair that falls loose from the whole head.</summary>
    static SKPath Falling(Back back) => back switch
    {
        Back.Long => Svg("M-33 -8 Q-40 30 -34 50 Q-20 44 -16 50 Q0 42 16 50 Q22 44 34 50 Q40 30 33 -8 Z"),
        Back.Bob => Svg("M-34 -10 Q-42 20 -32 30 Q-18 34 0 30 Q18 34 32 30 Q42 20 34 -10 Z"),
        Back.Wild => Poly(3, -32, -20, -46, -16, -38, -2, -48, 10, -36, 16, -38, 32, -20, 28, 20, 28, 38, 32, 36, 16, 48, 10, 38, -2, 46, -16, 32, -20),
        _ => new(),
    };

    static void BackHair(SKCanvas c, Look l)
    {
        if (l.Hat is Hat.Knight or Hat.Hood) return;
        var t = l.HairColor.Dark(.1f);
        switch (l.Back)
        {
            case Back.Long or Back.Bob or Back.Wild: c.Solid(Falling(l.Back), t); break;
            case Back.Pony: c.Solid(Svg("M20 -26 Q50 -36 50 -6 Q50 18 38 34 Q36 12 26 2 Z"), t); break;
            case Back.Twin:
                foreach (var f in new[] { false, true })
                    c.At(0, 0, 1, () =>
                    {
                        c.Solid(Svg("M26 -14 Q52 -24 54 6 Q54 28 42 40 Q40 22 28 8 Z"), t);
                        c.Solid(Circle(31, -9, 5), Coral, 2);
                    }, 0, f);
                break;
            case Back.Bun: c.Solid(Circle(0, -41, 14), t); break;
            case Back.Braid:
                c.Solid(Circle(31, 18, 8), t);
                c.Solid(Circle(34, 30, 7.5f), t);
                c.Solid(Circle(35, 42, 7), t);
                c.Solid(Poly(2, 30, 47, 40, 47, 38, 58, 32, 58), Coral, 2);
                break;
        }
    }

    public static void Head(SKCanvas c, Look l)
    {
        var skin = Skins[l.Skin];
        if (l.Hat == Hat.Hood) c.Solid(Svg("M-38 30 Q-48 -46 0 -48 Q48 -46 38 30 Q20 38 0 36 Q-20 38 -38 30 Z"), l.Cloth.Dark(.12f));
        foreach (var x in new[] { -28f, 28 }) { c.Solid(Oval(x, 3, 5.5f, 7), skin, 2.4f); }
        using var skull = Skull();
        c.Solid(skull, skin, 2.8f, .3f);
        c.Rim(skull, 3, 4, Coral.Alpha(.22f));
        using var fringe = Fringe(l.Hair);
        c.Inside(skull, () =>
        {
            c.Fill(fringe.Moved(1, 4.5f), skin.Dark(.24f).Alpha(.55f));
            foreach (var x in new[] { -16f, 20 }) c.Fill(Oval(x, 13, 6, 3.6f), Coral.Alpha(.32f));
        });
        Features(c, l, skin);
        if (l.Hair != Hair.Bald && l.Hat != Hat.Knight)
        {
            c.Solid(fringe, l.HairColor, 2.8f);
            c.Inside(fringe, () => c.Line(Svg("M-22 -20 Q-4 -32 18 -24"), l.HairColor.Light(.65f).Alpha(.75f), 4.5f));
        }
        Cover(c, l);
    }

    static void Features(SKCanvas c, Look l, SKColor skin)
    {
        var eye = l.Eyes ?? Rgb(0x8F5636);
        var dark = Rgb(0x2E2440);
        for (int side = 0; side < 2; side++)
        {
            float x = side == 0 ? -10.5f : 14, y = 4, brow = side == 0 ? 1 : -1;
            if (l.Extra == Extra.Patch && side == 0) continue;
            if (l.Face == Face.Wink && side == 1) { c.Line(Svg(Invariant($"M{x - 6} {y + 1} Q{x} {y - 6} {x + 6} {y + 1}")), dark, 3); }
            else
            {
                float h = l.Face == Face.Fierce ? 7 : 8.4f;
                using var ball = Oval(x, y, 6, h);
                c.Fill(ball, Across(0, y - h, 0, y + h, dark, eye.Dark(.05f), eye.Light(.42f)));
                c.Line(ball, dark.Alpha(.5f), 1.3f);
                c.Line(Svg(Invariant($"M{x - 6.4f} {y - 3 + (l.Face == Face.Fierce ? brow * -1.5f : 0)} Q{x} {y - h - 3} {x + 6.4f} {y - 3 + (l.Face == Face.Fierce ? brow * 1.5f : 0)}")), dark, 2.6f);
                c.Fill(Circle(x - 1.9f, y - 3.2f, 2.3f), White);
                c.Fill(Circle(x + 2.2f, y + 3.2f, 1.2f), White.Alpha(.85f));
            }
            float tilt = l.Face switch { Face.Fierce => 3.4f, Face.Shy => -2.2f, _ => 0 };
            c.Line(x - 5, y - 12.5f - tilt * brow * .5f, x + 5, y - 12.5f + tilt * brow * .5f, l.HairColor.Dark(.45f), 2.6f);
        }
        c.Line(Svg("M1.5 9.5 q1.5 1.5 3 0"), skin.Dark(.4f), 1.8f);
        switch (l.Face)
        {
            case Face.Happy or Face.Wink:
                c.Fill(Svg("M-4 14 Q2 15.5 8 14 Q7 21.5 2 21.5 Q-3 21.5 -4 14 Z"), Rgb(0x9C3445));
                c.Fill(Oval(2, 20, 3, 1.7f), Rgb(0xFF9A92));
                break;
            case Face.Fierce: c.Line(Svg("M-4 18 Q2 14.5 8 17"), dark, 2.2f); break;
            case Face.Shy: c.Line(Svg("M0 16.5 Q2 18.5 4.5 16.5"), dark, 2); break;
            default: c.Line(Svg("M-3 16 Q2 19.5 7 16"), dark, 2.2f); break;
        }
        switch (l.Extra)
        {
            case Extra.Glasses:
                foreach (var x in new[] { -11f, 14.5f })
                {
                    c.Fill(Circle(x, 4, 9.5f), White.Alpha(.22f));
                    c.Line(Circle(x, 4, 9.5f), Gold.Dark(.4f), 2.4f);
                }
                c.Line(-1.5f, 3, 5, 3, Gold.Dark(.4f), 2.4f);
                break;
            case Extra.Beard:
                c.Solid(Svg("M-26 4 Q-24 12 -14 12 Q-6 8 2 12 Q10 8 17 12 Q25 12 26 4 Q30 32 2 38 Q-28 32 -26 4 Z"), l.HairColor, 2.4f);
                c.Fill(Svg("M-4 17 Q2 18.5 8 17 Q7 22 2 22 Q-3 22 -4 17 Z"), Rgb(0x9C3445));
                break;
            case Extra.Moustache:
                c.Solid(Svg("M2 12 Q-6 8 -13 16 Q-17 16 -19 13 Q-17 22 -8 20 Q0 20 2 16 Q4 20 12 20 Q21 22 23 13 Q21 16 17 16 Q10 8 2 12 Z"),
                    l.HairColor, 1.8f);
                break;
            case Extra.Patch:
                c.Line(-29, -4, 12, -18, dark, 3);
                c.Solid(Svg("M-20 -5 Q-10 -9 -2 -4 Q-2 12 -11 13 Q-20 10 -20 -5 Z"), Rgb(0x3A3350), 1.5f);
                break;
            case Extra.Scar: c.Line(Svg("M-19 10 L-11 17 M-17 15 L-13 11"), skin.Dark(.45f), 2); break;
            case Extra.Freckles:
                foreach (var (x, y) in new[] { (-17f, 11f), (-13, 13.5f), (-9, 11.5f), (15, 12), (19, 14), (22, 11.5f) })
                    c.Fill(Circle(x, y, 1.1f), skin.Dark(.42f));
                break;
        }
    }

    /// <summary>What sits on the head, over the hair.</summary>
    static void Cover(SKCanvas c, Look l)
    {
        var t = l.Cloth;
        switch (l.Hat)
        {
            case Hat.Captain:
                c.Solid(Svg("M-42 -16 Q-40 -50 0 -52 Q40 -50 42 -16 Q22 -30 0 -30 Q-22 -30 -42 -16 Z"), t, 3);
                c.Line(Svg("M-41 -18 Q-22 -32 0 -32 Q22 -32 41 -18"), Gold, 4);
                c.Solid(Circle(0, -42, 7), Gold, 2);
                c.Fill(Star(0, -42, 4.5f), White);
                break;
            case Hat.Chef:
                c.Solid(Soft(-24, -34, -34, -46, -28, -62, -10, -62, 2, -70, 16, -62, 32, -60, 34, -44, 24, -34), White, 3);
                c.Solid(Svg("M-27 -40 Q0 -46 27 -40 L29 -22 Q0 -32 -29 -22 Z"), White.Dark(.05f), 3);
                break;
            case Hat.Builder:
                c.Solid(Svg("M-33 -16 Q-34 -48 0 -49 Q34 -48 33 -16 Z"), t, 3);
                c.Solid(Svg("M-7 -50 H7 V-18 H-7 Z"), t.Light(.35f), 2.4f);
                c.Solid(Svg("M-41 -14 Q0 -28 41 -14 Q42 -7 36 -8 Q0 -19 -36 -8 Q-42 -7 -41 -14 Z"), t, 3);
                break;
            case Hat.Top:
                c.Solid(Svg("M-22 -28 L-24 -66 Q0 -72 24 -66 L22 -28 Z"), t, 3);
                c.Fill(Svg("M-22.5 -42 Q0 -47 22.5 -42 L22 -30 Q0 -35 -22 -30 Z"), Coral);
                c.Solid(Svg("M-42 -24 Q0 -40 42 -24 Q40 -16 34 -18 Q0 -29 -34 -18 Q-40 -16 -42 -24 Z"), t, 3);
                break;
            case Hat.Witch:
                c.Solid(Svg("M-24 -28 Q-14 -62 14 -80 Q34 -82 36 -66 Q26 -72 20 -62 Q20 -44 26 -28 Z"), t, 3);
                c.Fill(Svg("M-25 -30 Q0 -40 25 -30 L23 -40 Q0 -50 -21 -40 Z"), Gold);
                c.Solid(Svg("M-50 -18 Q0 -46 50 -18 Q46 -8 38 -12 Q0 -30 -38 -12 Q-46 -8 -50 -18 Z"), t, 3);
                c.Solid(Star(2, -37, 7), White, 1.6f);
                break;
            case Hat.Beret:
                c.Solid(Soft(-34, -18, -38, -32, -16, -48, 14, -50, 40, -38, 36, -22, 0, -30), t, 3);
                c.Line(4, -49, 7, -56, t.Ink(), 4);
                break;
            case Hat.Band:
                c.Solid(Svg("M-31 -14 Q0 -28 31 -14 L31 -6 Q0 -19 -31 -6 Z"), t, 2.6f);
                c.Solid(Poly(2, 29, -13, 50, -22, 48, -6, 31, -6), t.Dark(.1f), 2.4f);
                break;
            case Hat.Crown: c.At(0, -36, .62f, () => Items.Named("crown").Paint(c, Gold)); break;
            case Hat.Goggles:
                c.Line(Svg("M-32 -14 Q0 -30 32 -14"), Rgb(0x6B4A3A), 7);
                foreach (var x in new[] { -13f, 13 })
                {
                    c.Solid(Circle(x, -22, 11), Gold, 2.6f);
                    c.Solid(Circle(x, -22, 7), Glass, 1.5f);
                    c.Fill(Circle(x - 2.5f, -24.5f, 2), White);
                }
                break;
            case Hat.Ears:
                foreach (var f in new[] { false, true })
                    c.At(0, 0, 1, () =>
                    {
                        c.Solid(Poly(6, 12, -32, 30, -56, 35, -22), l.HairColor, 3);
                        c.Fill(Poly(4, 19, -33, 28, -46, 31, -26), Rgb(0xFFB9C8));
                    }, 0, f);
                break;
            case Hat.Flower:
                c.At(22, -24, .3f, () =>
                {
                    for (int i = 0; i < 6; i++) c.At(0, 0, 1, () => c.Solid(Oval(0, -24, 15, 19), i % 2 == 0 ? Rgb(0xFF8FB4) : White, 6), i * 60);
                    c.Solid(Circle(0, 0, 14), Gold, 6);
                });
                break;
            case Hat.Straw:
                c.Solid(Svg("M-26 -24 Q-26 -54 0 -55 Q26 -54 26 -24 Z"), Rgb(0xFFD98A), 3);
                c.Fill(Svg("M-27 -32 Q0 -44 27 -32 L27 -25 Q0 -36 -27 -25 Z"), Coral);
                c.Solid(Svg("M-50 -16 Q0 -42 50 -16 Q46 -8 38 -10 Q0 -27 -38 -10 Q-46 -8 -50 -16 Z"), Rgb(0xFFD98A), 3);
                break;
            case Hat.Bandana:
                c.Solid(Svg("M-32 -8 Q-36 -42 0 -44 Q36 -42 32 -8 Q0 -24 -32 -8 Z"), t, 3);
                c.Solid(Poly(3, 30, -14, 50, -18, 44, -2, 32, -6), t, 2.6f);
                foreach (var (x, y) in new[] { (-16f, -28f), (2, -35), (18, -27) }) c.Fill(Circle(x, y, 3), White);
                break;
            case Hat.Phones:
                c.Line(Svg("M-33 0 Q-38 -42 0 -43 Q38 -42 33 0"), Navy, 7);
                c.Line(Svg("M-33 0 Q-38 -42 0 -43 Q38 -42 33 0"), White, 3);
                foreach (var x in new[] { -33f, 33 }) c.Solid(Box(x - 7, -8, 14, 23, 7), Coral, 2.8f);
                break;
            case Hat.Knight:
                c.Solid(Soft(0, -40, 6, -62, 26, -66, 40, -50, 26, -40), Coral, 3);
                c.Solid(Svg("M-35 22 V-8 Q-34 -46 0 -46 Q34 -46 35 -8 V22 Q28 30 24 24 V-4 Q12 -12 2 -12 Q-10 -12 -22 -4 V24 Q-28 30 -35 22 Z"),
                    Rgb(0xCBD8EA), 3);
                c.Solid(Svg("M-28 -8 Q2 -22 32 -8 L30 -15 Q2 -29 -27 -15 Z"), Gold, 2);
                break;
            case Hat.Halo: c.Line(Oval(0, -46, 22, 6.5f), Gold.Dark(.45f), 7); c.Line(Oval(0, -46, 22, 6.5f), Gold.Light(.3f), 4); break;
            case Hat.Hood:
                c.Line(Svg("M-31 24 Q-40 -40 0 -41 Q40 -40 31 24"), t.Light(.15f), 8);
                c.Line(Svg("M-27 22 Q-36 -36 0 -37 Q36 -36 27 22"), t.Ink(), 2);
                break;
        }
    }

    /// <summary>Head and shoulders in a 100 x 100 picture around the origin: the hero's icon.</summary>
    public static void Bust(SKCanvas c, Look l)
    {
        float tall = l.Hat switch { Hat.Witch or Hat.Chef or Hat.Top => 14, Hat.Crown or Hat.Halo or Hat.Ears or Hat.Straw => 8,
            Hat.None or Hat.Band or Hat.Flower or Hat.Hood => 0, _ => 4 };
        c.At(0, 4 + tall, 1.16f - tall * .016f, () =>
        {
            BackHair(c, l);
            c.At(0, 46, 1.15f, () => Torso(c, l));
            Head(c, l);
        });
    }

    // ---- Figure: feet at the origin, about 170 high; every piece is drawn around its own joint ----

    /// <summary>The trunk, neck at y = -21, hips at 18.</summary>
    public static void Torso(SKCanvas c, Look l)
    {
        var t = l.Cloth;
        using var trunk = l.Dress switch
        {
            Dress.Gown => Svg("M-13 -20 Q0 -15 13 -20 Q18 -10 14 0 Q26 16 32 34 Q0 44 -32 34 Q-26 16 -14 0 Q-18 -10 -13 -20 Z"),
            Dress.Robe => Svg("M-15 -20 Q0 -14 15 -20 Q21 -8 19 4 L25 36 Q0 44 -25 36 L-19 4 Q-21 -8 -15 -20 Z"),
            Dress.Coat => Svg("M-16 -20 Q0 -14 16 -20 Q22 -8 18 6 L22 28 Q0 34 -22 28 L-18 6 Q-22 -8 -16 -20 Z"),
            _ => Svg("M-16 -20 Q0 -14 16 -20 Q21 -8 18 6 L18 20 Q0 27 -18 20 L-18 6 Q-21 -8 -16 -20 Z"),
        };
        c.Solid(trunk, t, 2.8f);
        c.Inside(trunk, () =>
        {
            switch (l.Dress)
            {
                case Dress.Coat:
                    c.Fill(Poly(0, -6, -22, 6, -22, 4, 34, -4, 34), White);
                    c.Line(Svg("M-8 -20 L-4 34 M8 -20 L4 34"), Gold, 3.4f);
                    c.Solid(Box(-24, 4, 48, 7), Rgb(0x7A4E36), 1.8f);
                    c.Solid(Box(-5, 3, 10, 9, 2), Gold, 1.6f);
                    break;
                case Dress.Robe:
                    c.Line(Svg("M-10 -22 L2 6 L14 -22"), Gold, 4);
                    c.Line(Svg("M2 6 V44"), Gold, 3.4f);
                    c.Line(Svg("M-30 33 Q0 42 30 33"), Gold, 4.5f);
                    break;
                case Dress.Armor:
                    c.Solid(Svg("M-17 -16 Q0 -6 17 -16 Q17 2 0 8 Q-17 2 -17 -16 Z"), Rgb(0xCBD8EA), 2.2f);
                    c.Solid(Circle(0, -4, 5), Gold, 1.8f);
                    c.Solid(Box(-22, 9, 44, 6), Gold, 1.8f);
                    break;
                case Dress.Apron:
                    c.Solid(Svg("M-11 -10 H11 V2 H16 V30 H-16 V2 H-11 Z"), Cream, 2.2f);
                    c.Line(-11, -10, -15, -22, Cream, 4);
                    c.Line(11, -10, 15, -22, Cream, 4);
                    c.Line(Box(-8, 8, 16, 10, 3), Leatherish, 1.8f);
                    break;
                case Dress.Suit:
                    c.Fill(Poly(0, -10, -22, 10, -22, 0, 4), White);
                    c.Solid(Poly(1, -3, -16, 3, -16, 4, 0, 0, 6, -4, 0), Coral, 1.4f);
                    foreach (var y in new[] { 9f, 16 }) c.Fill(Circle(0, y, 2), Gold);
                    break;
                case Dress.Tunic:
                    c.Line(Svg("M-9 -22 L0 -8 L9 -22"), White, 4);
                    c.Solid(Box(-22, 5, 44, 7), Rgb(0x7A4E36), 1.8f);
                    c.Solid(Box(-5, 4, 10, 9, 2), Gold, 1.6f);
                    break;
                case Dress.Gown:
                    c.Fill(Svg("M-34 26 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 V50 H-34 Z"), White.Alpha(.85f));
                    c.Solid(Box(-16, -3, 32, 6), Gold, 1.6f);
                    break;
            }
        });
        if (l.Dress is Dress.Robe or Dress.Armor or Dress.Coat)
            c.Solid(Svg("M-13 -22 Q0 -12 13 -22 L10 -14 Q0 -7 -10 -14 Z"), l.Dress == Dress.Robe ? Gold : Coral, 2);
    }

    static SKColor Leatherish => Rgb(0xC9A46E);

    /// <summary>An arm that hangs from its shoulder at the origin; the hand is at y = 27.</summary>
    public static void Arm(SKCanvas c, Look l, bool front)
    {
        c.Solid(Circle(0, 26, 6.5f), Skins[l.Skin], 2.6f);
        c.Solid(Svg("M-7 -3 Q0 -9 7 -3 L8 20 Q0 25 -8 20 Z"), front ? l.Cloth : l.Cloth.Dark(.12f), 2.6f);
        c.Solid(Box(-8.5f, 15, 17, 6, 3), l.Dress == Dress.Armor ? Rgb(0xCBD8EA) : White, 2);
        if (l.Dress == Dress.Armor) c.Solid(Soft(-11, 2, -9, -8, 0, -11, 9, -8, 11, 2, 0, 5), Rgb(0xCBD8EA), 2.4f);
    }

    /// <summary>A leg that hangs from the hip at the origin; the sole is at y = 32.</summary>
    public static void Leg(SKCanvas c, Look l, bool front)
    {
        var cloth = l.Dress is Dress.Suit or Dress.Armor ? l.Cloth.Dark(.3f) : Rgb(0x5A5272);
        c.Solid(Box(-7.5f, -6, 15, 28, 5), front ? cloth : cloth.Dark(.15f), 2.6f);
        c.Solid(Svg("M-9 14 H9 V24 Q17 26 16 33 H-10 Z"), Rgb(0x8A5A3C).Light(front ? .08f : 0), 2.6f);
    }

    /// <summary>
    /// One piece of a figure: its joint's place over the feet, its angle at rest, the room that it needs around the joint for
    /// every look, and its picture.
    /// </summary>
    public record Piece(string Name, float X, float Y, float Turn, SKRect Frame, Action<SKCanvas, Look> Paint);

    /// <summary>All pieces of a figure, from back to front.</summary>
    public static readonly Piece[] Pieces =
    [
        new("legBack", 10, -32, 0, new(-15, -11, 20, 37), (c, l) => Leg(c, l, false)),
        new("legFront", -9, -32, 0, new(-15, -11, 20, 37), (c, l) => Leg(c, l, true)),
        new("hair", 0, -95, 0, new(-60, -60, 60, 62), BackHair),
        new("cape", 0, -51, 0, new(-42, -24, 31, 50), Cape),
        new("armBack", 18, -63, -22, new(-16, -16, 15, 36), (c, l) => Arm(c, l, false)),
        new("body", 0, -51, 0, new(-38, -27, 37, 45), Torso),
        new("head", 0, -95, 0, new(-56, -86, 55, 43), Head),
        new("weapon", -33, -41, 0, new(-57, -71, 31, 28), Held),
        new("armFront", -18, -63, 34, new(-16, -16, 15, 36), (c, l) => Arm(c, l, true)),
    ];

    /// <summary>A whole figure. All above the hips leans with the body; the weapon stays in the hand, upright.</summary>
    public static void Figure(SKCanvas c, Look l, Pose p = default)
    {
        const float hips = -34;
        c.Blur(Oval(0, 1, 38, 9), NavyDeep.Alpha(.35f), 4);
        foreach (var piece in Pieces)
        {
            float turn = piece.Turn + piece.Name switch
            {
                "head" => p.Head, "hair" => p.Head / 2, "armFront" => p.ArmFront, "armBack" => p.ArmBack,
                "legFront" => p.LegFront, "legBack" => p.LegBack, _ => 0,
            };
            var joint = piece.Name == "weapon" ? Hand(p.ArmFront) : new(piece.X, piece.Y);
            c.At(0, hips - p.Lift, 1, () => c.At(joint.X, joint.Y - hips, 1, () => piece.Paint(c, l), turn), piece.Y < hips ? p.Body : 0);
        }
    }

    /// <summary>One of four steps of a walk through the streets, seen from the front or from behind.</summary>
    public static void Walker(SKCanvas c, Look l, bool fromBehind, int step)
    {
        float swing = step % 2 == 0 ? 0 : step % 4 == 1 ? 1 : -1, lift = step % 2 == 0 ? 2 : 0;
        c.Fill(Oval(0, 1, 30, 8), NavyDeep.Alpha(.3f));
        c.At(0, -lift, 1, () =>
        {
            // From behind, the hair falls over all else
            foreach (var piece in Pieces.OrderBy(p => fromBehind && p.Name == "head"))
            {
                if (fromBehind && piece.Name == "head") c.At(0, -51, 1, () => Cape(c, l));
                if (piece.Name == "weapon" || fromBehind && piece.Name is "hair" or "cape") continue;
                float turn = piece.Name switch
                {
                    "legFront" => swing * 20, "legBack" => swing * -20, "armFront" => 14 - swing * 24, "armBack" => -14 + swing * 24, _ => 0,
                };
                c.At(piece.X, piece.Y, 1, () => { if (fromBehind && piece.Name == "head") Nape(c, l); else piece.Paint(c, l); }, turn);
            }
        }, 0, fromBehind);
    }

    /// <summary>The head from behind: hair, or what covers it.</summary>
    static void Nape(SKCanvas c, Look l)
    {
        bool isLoose = l.Back is Back.Long or Back.Bob or Back.Wild && l.Hat is not (Hat.Knight or Hat.Hood);
        using var hair = isLoose ? Skull().Plus(Falling(l.Back)) : Skull();
        c.Solid(hair, l.Hair == Hair.Bald ? Skins[l.Skin] : l.HairColor, 2.8f);
        if (!isLoose) BackHair(c, l);
        if (l.Hair != Hair.Bald)
            c.Line(Svg("M-12 -14 Q-14 6 -10 18 M2 -16 Q0 8 2 20 M15 -14 Q17 6 13 18"), l.HairColor.Dark(.2f), 2.5f);
        if (isLoose && l.Back == Back.Long) c.Line(Svg("M-21 22 Q-22 32 -19 40 M-4 28 V38 M18 22 Q20 32 17 40"), l.HairColor.Dark(.2f), 2.5f);
        Cover(c, l);
    }

    /// <summary>Where the front hand is when its arm is turned.</summary>
    static SKPoint Hand(float arm)
    {
        var a = (34 + arm) * PI / 180;
        return new(-18 - 27 * Sin(a), -63 + 27 * Cos(a));
    }

    static void Cape(SKCanvas c, Look l)
    {
        if (l.Dress is not (Dress.Armor or Dress.Coat)) return;
        c.Solid(Svg("M-16 -18 Q-34 16 -36 42 Q-10 50 26 40 Q28 12 16 -18 Z"), (l.Dress == Dress.Armor ? Coral : l.Cloth).Dark(.2f), 2.8f);
    }

    /// <summary>What the hand at the origin holds: long things by their grip, pointing up and outwards, others upright.</summary>
    static void Held(SKCanvas c, Look l)
    {
        var kind = Items.Named(l.Weapon);
        if (l.Weapon is "sword" or "staff" or "hammer" or "axe" or "wrench" or "pickaxe" or "flag")
            c.At(0, 0, .82f, () => c.At(16, -22, 1, () => kind.Paint(c, kind.Color)), -62);
        else c.At(0, 0, .6f, () => c.At(-6, -8, 1, () => kind.Paint(c, kind.Color)), l.Weapon == "bow" ? 32 : 0);
    }
}
