namespace Yunfan.Art;

public enum Plate { Disc, Square, Shield, Hexagon, Rhombus, Flower, Drop, Gate }

/// <summary>
/// Signs for families of ids: a symbol on a plate. Where nothing more is known than a number, shape, symbol and colour all
/// follow from it, so that no two neighbours look alike.
/// </summary>
public static class Emblems
{
    static readonly SKColor[] Tones = [Leaf, Sky, Violet, Amber, Coral, Rgb(0x2FB3A8), Rgb(0xF2708F), Rgb(0x5E7BE0)];

    /// <summary>Symbols that read well at small sizes.</summary>
    public static readonly string[] Symbols =
    [
        "sword", "shield", "heart", "flame", "bolt", "star", "crown", "gem", "bow", "staff", "hammer", "anchor", "feather", "leaf", "skull", "orb",
        "burst", "fist", "target", "moon", "sun", "storm", "snow", "wind", "potion", "book", "helm", "cannon", "dagger", "spear", "axe", "bomb",
        "crystal", "rune", "speed", "heal", "eye", "tooth", "paw", "mask", "key", "compass", "trophy", "coins", "magnet", "hourglass", "gear",
        "shell",
        "starfish", "fish", "wheat", "flower", "dice", "chest", "ring", "bell", "horn", "drum", "harp", "lantern", "talisman", "seal", "map", "flag",
    ];

    public static SKColor Tone(int id) => Tones[id % Tones.Length];

    public static SKPath Shape(Plate plate) => plate switch
    {
        Plate.Square => Box(-42, -42, 84, 84, 18),
        Plate.Shield => Svg("M0 -46 L38 -34 V2 Q36 32 0 46 Q-36 32 -38 2 V-34 Z"),
        Plate.Hexagon => Ngon(0, 0, 47, 6, 9),
        Plate.Rhombus => Ngon(0, 0, 48, 4, 12),
        Plate.Flower => Star(0, 0, 48, 8, .84f, 8),
        Plate.Drop => Svg("M0 -47 Q42 -10 40 12 Q36 45 0 45 Q-36 45 -40 12 Q-42 -10 0 -47 Z"),
        Plate.Gate => Svg("M-38 44 V-8 A38 38 0 0 1 38 -8 V44 Z"),
        _ => Circle(0, 0, 43),
    };

    /// <summary>A symbol on an enamel plate with a bright rim.</summary>
    public static void Draw(SKCanvas c, Plate plate, SKColor tone, string symbol, float size = 62)
    {
        using var outer = Shape(plate);
        using var inner = outer.With(SKMatrix.CreateScale(.84f, .84f));
        c.Fill(outer.Moved(0, 3), NavyDeep.Alpha(.3f));
        c.Fill(outer, Down(outer.Bounds, White, Rgb(0xFFE6A8)));
        c.Line(outer, tone.Dark(.55f), 3);
        c.Fill(inner, Glow(-8, -14, 62, tone.Light(.5f), tone, tone.Dark(.18f)));
        c.Rim(inner, 0, -3, tone.Dark(.45f).Alpha(.5f));
        Items.Draw(c, symbol, 0, plate == Plate.Drop ? 5 : 0, size);
    }

    /// <summary>The sign of a number within its family, or of what is said about it.</summary>
    public static Sprite ById(int id, string about = "", int family = 0) => Sprite.Icon(c =>
        Draw(c, (Plate)((id / 7 + id + family) % 8), Tone(id + family * 3), Meaning.Symbol(about, id + family * 11)));

    /// <summary>A skill: its sign large before a field of force, square for the frame that pages put around it.</summary>
    public static void Skill(SKCanvas c, int n, string about = "")
    {
        var tone = Tone(n * 3 + n / 8);
        using var field = Box(-50, -50, 100, 100, 14);
        c.Inside(field, () =>
        {
            c.Fill(field, Glow(0, 4, 72, tone.Light(.45f), tone.Dark(.05f), tone.Dark(.5f)));
            Force(c, n / 3 % 6, tone.Light(.7f).Alpha(.55f));
            c.Fill(Circle(0, 2, 40), Glow(0, 2, 40, White.Alpha(.55f), White.Alpha(0)));
            c.At(0, 1, 1, () => Items.Draw(c, Meaning.Symbol(about, n), 0, 0, 74), n % 3 * 8 - 8);
        });
        c.Line(Box(-48.5f, -48.5f, 97, 97, 13), tone.Dark(.62f), 3);
    }

    static void Force(SKCanvas c, int kind, SKColor light)
    {
        switch (kind)
        {
            case 0: Fx.Rays(c, 0, 0, 74, light, 10, 9); break;
            case 1: foreach (var r in new[] { 24f, 37, 50 }) c.Line(Circle(0, 2, r), light, 3.5f); break;
            case 2: for (int i = 0; i < 5; i++) c.At(0, 0, 1, () => c.Fill(Svg("M0 0 Q26 -16 18 -62 Q-2 -30 0 0 Z"), light), i * 72); break;
            case 3: for (int i = -3; i < 5; i++) c.Line(i * 24 - 40, 54, i * 24 + 20, -54, light, 6); break;
            case 4: for (int i = 0; i < 4; i++) c.Line(Svg($"M-54 {-34 + i * 24} q18 -14 36 0 q18 14 36 0 q18 -14 36 0"), light, 5); break;
            default: for (int i = 0; i < 9; i++) c.Fill(Star(-40 + i * 37 % 84, -42 + i * 53 % 88, 5 + i % 3 * 3, 4, .3f, 0), light); break;
        }
    }
}
