using System.Numerics;

namespace Yunfan.Engine;

/// <summary>A ribbon that its node draws behind it and that fades by itself.</summary>
public sealed class Trail : Graphic
{
    const int Most = 40;

    /// <summary>Seconds until a piece is gone.</summary>
    public float Life = .35f;
    /// <summary>Units at the node and at the far end.</summary>
    public float StartWidth = 24, EndWidth;
    public Color EndColor = Color.Clear;
    /// <summary>Painted across the ribbon; a plain colour without it.</summary>
    public Sprite Sprite;
    public bool Glowing;

    readonly Vector2[] places = new Vector2[Most];
    readonly float[] times = new float[Most];
    int first, count;
    float now;

    public Trail() => RaycastTarget = false;

    /// <summary>Takes the ribbon away.</summary>
    public void Clear() => count = 0;

    protected override void OnActivated()
    {
        if (Glowing) Material ??= Material.Glowing;
        Clear();
    }

    protected override void OnLateFrame()
    {
        now += Clock.Delta;
        while (count > 0 && now - times[first] > Life) (first, count) = ((first + 1) % Most, count - 1);
        var place = Node.ToWorld(default);
        if (count > 0 && places[Index(count - 1)] == place) return;
        if (count == Most) (first, count) = ((first + 1) % Most, count - 1);
        (places[Index(count)], times[Index(count)]) = (place, now);
        count++;
    }

    int Index(int i) => (first + i) % Most;

    public override void Draw(Brush brush)
    {
        if (count < 2 || !Matrix3x2.Invert(Node.Matrix, out var toLocal)) return;
        var texture = Sprite?.Texture ?? Texture.White;
        var (u, v, w, h) = Sprite is { } s ? (s.X, s.Y, s.Width, s.Height) : (0, 0, texture.Width, texture.Height);
        Vector2 before = default, sideBefore = default;
        Color colorBefore = default;
        for (int i = count - 1; i >= 0; i--)
        {
            var place = Vector2.Transform(places[Index(i)], toLocal);
            float age = Math.Clamp((now - times[Index(i)]) / Life, 0, 1);
            var way = Vector2.Transform(places[Index(Math.Min(i + 1, count - 1))], toLocal)
                - Vector2.Transform(places[Index(Math.Max(i - 1, 0))], toLocal);
            if (way == default) continue;
            way = Vector2.Normalize(way);
            var side = new Vector2(-way.Y, way.X) * (StartWidth + (EndWidth - StartWidth) * age) / 2;
            var color = Color.Lerp(Color, EndColor, age);
            // The ribbon lies with its length along the picture's height.
            if (i < count - 1)
                brush.Quad(texture, place - side, before - sideBefore, before + sideBefore, place + side, u, v, u + w, v + h, colorBefore, color);
            (before, sideBefore, colorBefore) = (place, side, color);
        }
    }
}
