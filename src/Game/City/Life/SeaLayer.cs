using System.Numerics;

namespace Yunfan.Game;

/// <summary>Covers all that the camera sees with one picture, laid tile by tile on the map, which drifts and sways.</summary>
public sealed class SeaLayer : Graphic, ISorted
{
    /// <summary>How large a tile lies on the map.</summary>
    public Vector2 TileSize = Vector2.One;
    /// <summary>Units a second.</summary>
    public Vector2 Drift;
    /// <summary>How far it sways, and how long it takes.</summary>
    public float Sway, SwayTime = 6;
    /// <summary>How much of it comes and goes.</summary>
    public float Breath;
    public bool Glowing;
    /// <summary>The colour at the lower edge of the screen; that of the upper one is the graphic's own.</summary>
    public Color Low;

    /// <summary>The tile; without one only the colours show.</summary>
    public Sprite Sprite;

    Texture texture;

    public string SortingLayer { get; set; } = "Default";
    public int SortingOrder { get; set; }

    protected override void OnCreated()
    {
        if (Glowing) Material = Material.Glowing;
        texture = Sprite == null ? Texture.White : Cut(Sprite);
    }

    public override void Draw(Brush brush)
    {
        if (Color.A == 0 || !Matrix3x2.Invert(brush.FromWorld, out var toWorld)) return;
        Vector2 a = Vector2.Transform(new(0, Screen.Height), toWorld), b = Vector2.Transform(new(Screen.Width, 0), toWorld);
        float time = (float)Clock.Now, angle = time / SwayTime * 2 * MathF.PI;
        var shift = Drift * time + Sway * new Vector2(MathF.Sin(angle), MathF.Sin(angle * .7f));
        Vector2 scale = new Vector2(texture.Width, -texture.Height) / TileSize, from = (a - shift) * scale, to = (b - shift) * scale;
        float strength = 1 - Breath * (.5f + .5f * MathF.Sin(angle * 1.3f));
        Color top = Color.Alpha(Color.A / 255f * strength), bottom = Low.A == 0 ? top : Low.Alpha(Low.A / 255f * strength);
        brush.Use(brush.FromWorld);
        brush.Quad(texture, a, new(a.X, b.Y), b, new(b.X, a.Y), from.X, to.Y, to.X, from.Y, top, bottom);
    }

    /// <summary>The picture by itself: only whole textures repeat.</summary>
    public static Texture Cut(Sprite s)
    {
        int width = (int)s.Width, height = (int)s.Height;
        var tile = new Texture(width, height) { Name = s.Name, Repeat = true };
        using var page = s.Texture.Open();
        for (int y = 0; y < height; y++)
            page.Span.Slice((((int)s.Y + y) * s.Texture.Width + (int)s.X) * 4, width * 4).CopyTo(tile.Pixels.AsSpan(y * width * 4));
        return tile;
    }
}
