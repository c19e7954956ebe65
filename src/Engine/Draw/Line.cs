using System.Numerics;

namespace Yunfan.Engine;

/// <summary>A line through points of the world, wherever its node stands. Width and colour can change along it.</summary>
public sealed class Line : Graphic, ISorted
{
    public Vector2[] Points = [];
    public float Width = 4;
    /// <summary>Below 0 the line keeps its width.</summary>
    public float EndWidth = -1;
    /// <summary>Colours with their places from 0 to 1, multiplied with the line's own; none for one colour.</summary>
    public (float At, Color Color)[] Colors = [];
    /// <summary>What it is made of, from its left to its right edge; null for a plain line.</summary>
    public Sprite Sprite;

    public string SortingLayer { get; set; } = "Default";
    public int SortingOrder { get; set; }

    public Line() => RaycastTarget = false;

    public override void Draw(Brush brush)
    {
        if (Points.Length < 2 || Color.A == 0 || Sprite is { Texture.Alive: false }) return;
        brush.Use(brush.FromWorld);
        float length = 0, done = 0;
        for (int i = 1; i < Points.Length; i++) length += Vector2.Distance(Points[i - 1], Points[i]);
        if (length == 0) return;
        var side = SideAt(0);
        for (int i = 1; i < Points.Length; i++)
        {
            float step = Vector2.Distance(Points[i - 1], Points[i]);
            if (step == 0) continue;
            float from = done / length, to = (done += step) / length;
            var next = SideAt(i);
            Piece(brush, Points[i - 1], Points[i], side, next, from, to);
            side = next;
        }
    }

    // A stretch of one colour change at a time, so that each corner of a quad has its true colour.
    void Piece(Brush brush, Vector2 a, Vector2 b, Vector2 sideA, Vector2 sideB, float from, float to)
    {
        float at = from;
        foreach (var (key, _) in Colors)
            if (key > at && key < to) Part(key);
        Part(to);

        void Part(float end)
        {
            float t0 = (at - from) / (to - from), t1 = (end - from) / (to - from);
            Vector2 p = Vector2.Lerp(a, b, t0), q = Vector2.Lerp(a, b, t1);
            Vector2 ps = Vector2.Lerp(sideA, sideB, t0) * WidthAt(at) / 2, qs = Vector2.Lerp(sideA, sideB, t1) * WidthAt(end) / 2;
            var (u0, v0, u1, v1) = Sprite is { } s ? (s.X, s.Y, s.X + s.Width, s.Y + s.Height) : (1, 1, 3, 3);
            brush.Quad(Sprite?.Texture ?? Texture.White, p + ps, q + qs, q - qs, p - ps, u0, v0, u1, v1, ColorAt(end), ColorAt(at));
            at = end;
        }
    }

    float WidthAt(float t) => EndWidth < 0 ? Width : Width + (EndWidth - Width) * t;

    Color ColorAt(float t)
    {
        if (Colors.Length == 0) return Color;
        int i = Array.FindIndex(Colors, k => k.At >= t);
        if (i <= 0) return Color * (i < 0 ? Colors[^1] : Colors[0]).Color;
        var (a, b) = (Colors[i - 1], Colors[i]);
        return Color * Engine.Color.Lerp(a.Color, b.Color, (t - a.At) / (b.At - a.At));
    }

    // Across the line; at a corner along its middle, and longer there, so that the width stays.
    Vector2 SideAt(int i)
    {
        Vector2 before = Direction(i, -1), after = Direction(i, 1);
        if (before == default) before = after;
        if (after == default) after = before;
        var along = before + after;
        if (along.LengthSquared() < .01f) return Left(after);
        along = Vector2.Normalize(along);
        return Left(along) / MathF.Max(.5f, Vector2.Dot(along, after));

        static Vector2 Left(Vector2 v) => new(-v.Y, v.X);
    }

    Vector2 Direction(int i, int step)
    {
        for (int k = i + step; k >= 0 && k < Points.Length; k += step)
            if (Points[k] != Points[i]) return Vector2.Normalize(Points[k] - Points[i]) * step;
        return default;
    }
}
