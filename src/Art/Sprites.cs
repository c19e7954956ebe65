using System.Globalization;
using System.Text.RegularExpressions;

namespace Yunfan.Art;

/// <summary>
/// The way from a sprite's name to its picture. Pages, tables and atlases ask by name; each family of names is one line here.
/// </summary>
public static class Sprites
{
    /// <summary>A picture's size, the place of its origin in it, and its recipe.</summary>
    public record Sprite(float Width, float Height, float X, float Y, Action<SKCanvas> Paint);

    static readonly Dictionary<string,
        SKColor> Tones = new() { ["amber"] = Amber, ["leaf"] = Leaf, ["sky"] = Sky, ["violet"] = Violet, ["coral"] = Coral, ["slate"] = Slate };

    static readonly (Regex Name, Func<string[], Sprite> Make)[] Families =
    [
        // Battle board: e_{kind}_{element}, bg_frame_{0 or 1}
        Family(@"e_(\d)_(\d)", a => Square(100, c => Gems.Draw(c, Int(a[1]), (Special)Int(a[0])))),
        Family(@"bg_frame_(\d)", a => new(100, 100, 0, 0, c => Gems.Cell(c, SKRect.Create(100, 100), a[0] == "1"))),

        // City: build_{id}_{version}, 1_{shore shape, 0 for the floor}, road_{kind}_{four joins}, grid_floor_{1 free, 2 taken}
        Family(@"build_(\d+)_(\d)", a => Building(Int(a[0]), Int(a[1]))),
        Family(@"1_(\d+)", a => new(130, 66, 65, 65, c => { if (a[0] == "0") Tiles.Meadow(c); else Tiles.Shore(c, Tiles.ShoreMasks[Int(a[0])]); })),
        Family(@"road_(\d)_([01])([01])([01])([01])",
            a => new(64, 32, 32, 32, c => Tiles.Road(c, Int(a[0]), a[1] == "1", a[2] == "1", a[3] == "1", a[4] == "1"))),
        Family(@"grid_floor_(\d)", a => new(64, 32, 32, 32, c => Tiles.Mark(c, a[0] == "1"))),

        // Heroes and monsters
        Family(@"PersonIcon(\d+)", a => Square(100, c => Heroes.Bust(c, Heroes.ById(Int(a[0]))))),
        Family(@"hero_(\d+)_(\w+)", a => new(200, 200, 100, 110,
            c => Heroes.Pieces.First(p => p.Name.Equals(a[1], StringComparison.OrdinalIgnoreCase)).Paint(c, Heroes.ById(Int(a[0]))))),
        Family(@"monster_(\d+)", a => new(200, 170, 100, 150, c => Monsters.Draw(c, Int(a[0])))),

        // Items: Ico_Frame_{rank}, item_{recipe or picture character}, with #rrggbb for another colour
        Family(@"Ico_Frame_(\d)", a => new(100, 104, 0, 0, c => Ui.Frame(c, SKRect.Create(1.5f, 1.5f, 97, 97), Int(a[0])))),
        Family(@"item_([^#]+)#?([0-9a-fA-F]{6})?",
            a => Square(100, c => Items.Draw(c, a[0], 0, 0, 96, a[1] == "" ? null : Rgb(uint.Parse(a[1], NumberStyles.HexNumber))))),

        // Widgets to be stretched between their corners: btn_{amber, leaf, sky, violet, coral, slate}, panel, well, card
        Family(@"btn_(\w+)", a => new(120, 76, 0, 0, c => Ui.Button(c, SKRect.Create(2, 2, 116, 68), "", Tones[a[0].ToLowerInvariant()]))),
        Family(@"(panel|well|card)", a => new(96, 96, 0, 0, c => Surface(a[0])(c, SKRect.Create(4, 3, 88, 86)))),
    ];

    static Action<SKCanvas, SKRect> Surface(string name) => name switch
    {
        "panel" => (c, r) => Ui.Panel(c, r, 24, false),
        "well" => (c, r) => Ui.Well(c, r),
        _ => (c, r) => Ui.Card(c, r),
    };

    /// <summary>The picture of this name, or nothing when no family knows it.</summary>
    public static Sprite? Find(string name)
    {
        foreach (var (pattern, make) in Families)
            if (pattern.Match(name) is { Success: true } m) return make([.. m.Groups.Values.Skip(1).Select(g => g.Value)]);
        return null;
    }

    /// <summary>Draws a sprite at this many pixels a unit.</summary>
    public static SKImage Render(this Sprite s, float scale = 2)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Ceiling(s.Width * scale), (int)Ceiling(s.Height * scale)));
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(s.X, s.Y);
        s.Paint(surface.Canvas);
        return surface.Snapshot();
    }

    static (Regex, Func<string[], Sprite>) Family(string pattern, Func<string[], Sprite> make) =>
        (new("^" + pattern + "$", RegexOptions.IgnoreCase), make);
    static Sprite Square(float size, Action<SKCanvas> paint) => new(size, size, size / 2, size / 2, paint);
    static int Int(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>A building stands with its plot's front tip in the middle of the lower edge.</summary>
    static Sprite Building(int id, int version)
    {
        float w = Buildings.ById(id).Size * 64 + 56, h = Buildings.ById(id).Size * 32 + 150 + version * 40;
        return new(w, h, w / 2, h, c => Buildings.Draw(c, id, version));
    }
}
