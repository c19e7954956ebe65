using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// The letters of one label as pictures, ready to be painted frame by frame. They are drawn at the size that the screen shows, and
/// drawn anew only when text, style or scale have changed for good: a label that grows or shrinks for a moment is stretched.
/// </summary>
sealed class TextInk
{
    const int RestFrames = 6;

    /// <summary>A letter's picture with its upper left corner in pixels from the label's; how far along the gradient its edges lie.</summary>
    struct Stroke
    {
        public Glyph Glyph;
        public float X, Y, Top, Bottom;
        public Color Color;
        public bool Colored;
    }

    readonly List<Stroke> outlines = [], fills = [];
    (int Layout, int Pages, float Line, bool OnPaper) made;
    float scale, lastScale;
    int rest;
    Vector2 lastOrigin = new(float.NaN);

    public void Draw(Label label, TextLayout layout, Vector2 corner, Brush brush)
    {
        var toScreen = brush.ToScreen;
        float now = MathF.Sqrt(MathF.Abs(toScreen.GetDeterminant()));
        if (now < .01f) return;
        float wanted = ScaleFor(now, brush.PixelsPerUnit);
        float line = label.OutlineColor.A > 0 ? label.OutlineWidth : 0;
        var make = (layout.Version, Glyphs.Generation, line, OnPaper: line == 0 && MarkedColors.IsDark(label.Color));
        if (wanted != scale || make != made)
        {
            (scale, made) = (wanted, make);
            Make(layout, line, make.OnPaper);
        }

        var origin = Vector2.Transform(corner, toScreen);
        bool upright = toScreen is { M12: 0, M21: 0, M11: > 0, M22: < 0 }, atRest = origin == lastOrigin || float.IsNaN(lastOrigin.X);
        lastOrigin = origin;
        // Letters at rest stand on whole pixels, so that they are sharp; moving ones glide.
        if (upright && atRest && MathF.Abs(now / scale - 1) < .004f)
            brush.Use(Matrix3x2.CreateTranslation(MathF.Round(origin.X), MathF.Round(origin.Y)));
        else brush.Use(Matrix3x2.CreateScale(1 / scale, -1 / scale) * Matrix3x2.CreateTranslation(corner) * toScreen);

        float alpha = label.Color.A / 255f, lean = label.Lean * scale;
        if (label.ShadowColor.A > 0)
        {
            var offset = label.ShadowOffset * new Vector2(scale, -scale);
            Paint(line > 0 ? outlines : fills, brush, Faded(label.ShadowColor), Color.Clear, null, offset, lean);
        }
        Paint(outlines, brush, Faded(label.OutlineColor), Color.Clear, null, default, lean);
        Paint(fills, brush, label.Color, label.BottomColor.A > 0 ? Faded(label.BottomColor) : Color.Clear, alpha, default, lean);

        Color Faded(Color c) => c.Alpha(c.A / 255f * alpha);
    }

    // Letters are made at the size of things at rest, and for another size only once that has stayed for a while.
    float ScaleFor(float now, float usual)
    {
        rest = now == lastScale ? rest + 1 : 0;
        lastScale = now;
        bool fits = scale > 0 && now > scale * .55f && now < scale * 1.7f;
        if (fits && (rest < RestFrames || MathF.Abs(now / scale - 1) < .004f)) return scale;
        // A pop-up grows from nothing: letters made for a size on its way would be thrown away in the next frame.
        float smallest = rest < RestFrames ? .1f : .55f;
        return !fits && now > usual * smallest && now < usual * 1.7f ? usual : now;
    }

    void Make(TextLayout layout, float line, bool onPaper)
    {
        outlines.Clear();
        fills.Clear();
        foreach (var row in layout.Lines)
        {
            float baseline = MathF.Round(row.Baseline * scale);
            for (int i = row.First; i < row.First + row.Count; i++)
            {
                var letter = layout.Letters[i];
                bool isHidden = letter.Color.A == 1;      // a mark has made it clear; its outline would still show
                if (letter.Blank || isHidden || letter.Character.Glyph == 0 && letter.Width == 0) continue;
                float exact = letter.Size * scale, size = Glyphs.SizeFor(exact), x = MathF.Round(letter.X * scale);
                bool colored = letter.Character.Colored;
                if (line > 0 && !colored) Add(outlines, Glyphs.Of(letter.Character, size, line * scale, letter.Slanted), Color.Clear);
                Add(fills, Glyphs.Of(letter.Character, size, 0, letter.Slanted), MarkedColors.Readable(letter.Color, onPaper));

                void Add(List<Stroke> to, Glyph glyph, Color color)
                {
                    if (glyph.Width == 0) return;
                    float top = glyph.Top, height = glyph.Height;
                    to.Add(new()
                    {
                        Glyph = glyph, X = x + glyph.Left, Y = baseline + top, Color = color, Colored = colored,
                        Top = Along(top), Bottom = Along(top + height),
                    });
                }

                float Along(float y) => y / (size * .87f) + .9f;
            }
        }
    }

    // Strokes with a colour of their own keep it and take only this alpha; without one, as for a shadow, all are painted alike.
    static void Paint(List<Stroke> strokes, Brush brush, Color top, Color bottom, float? ownAlpha, Vector2 offset, float lean)
    {
        foreach (ref readonly var s in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(strokes))
        {
            var (upper, lower) = (top, top);
            if (ownAlpha is { } alpha && (s.Colored || s.Color.A > 0))
                upper = lower = s.Colored ? Color.White.Alpha(alpha) : s.Color.Alpha(s.Color.A / 255f * alpha);
            else if (bottom.A > 0) (upper, lower) = (Color.Lerp(top, bottom, s.Top), Color.Lerp(top, bottom, s.Bottom));
            var g = s.Glyph;
            float x = s.X + offset.X, y = s.Y + offset.Y;
            brush.Quad(g.Page, new(x, y + g.Height), new(x + lean, y), new(x + lean + g.Width, y), new(x + g.Width, y + g.Height),
                g.X, g.Y, g.X + g.Width, g.Y + g.Height, upper, lower);
        }
    }
}
