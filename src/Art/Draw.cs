namespace Yunfan.Art;

/// <summary>Shapes and the few ways they are painted. Everything in the game is made of these.</summary>
public static class Draw
{
    // ---- Shapes ----

    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data);

    public static SKPath Circle(float x, float y, float r) => Oval(x, y, r, r);

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        using var b = new SKPathBuilder();
        b.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry), SKPathDirection.Clockwise);
        return b.Detach();
    }

    public static SKPath Box(float x, float y, float w, float h, float r = 0)
    {
        using var b = new SKPathBuilder();
        b.AddRoundRect(SKRect.Create(x, y, w, h), r, r, SKPathDirection.Clockwise);
        return b.Detach();
    }

    public static SKPath Box(SKRect r, float radius) => Box(r.Left, r.Top, r.Width, r.Height, radius);

    /// <summary>A polygon of x, y pairs with rounded corners.</summary>
    public static SKPath Poly(float round, params ReadOnlySpan<float> xy)
    {
        using var b = new SKPathBuilder();
        int n = xy.Length / 2;
        for (int i = 0; i < n; i++)
        {
            SKPoint p = new(xy[2 * i], xy[2 * i + 1]), prev = new(xy[(2 * i + 2 * n - 2) % (2 * n)], xy[(2 * i + 2 * n - 1) % (2 * n)]),
                next = new(xy[(2 * i + 2) % (2 * n)], xy[(2 * i + 3) % (2 * n)]);
            SKPoint a = Toward(p, prev, round), z = Toward(p, next, round);
            if (i == 0) b.MoveTo(a);
            else b.LineTo(a);
            b.QuadTo(p, z);
        }
        b.Close();
        return b.Detach();
    }

    static SKPoint Toward(SKPoint from, SKPoint to, float d)
    {
        var len = SKPoint.Distance(from, to);
        var t = len < .001f ? 0 : MathF.Min(d / len, .5f);
        return new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t);
    }

    /// <summary>A soft closed outline through x, y pairs: bodies, hair, leaves, clouds.</summary>
    public static SKPath Soft(params ReadOnlySpan<float> xy) => Spline(true, xy);

    /// <summary>A soft open line through x, y pairs.</summary>
    public static SKPath Curve(params ReadOnlySpan<float> xy) => Spline(false, xy);

    static SKPath Spline(bool closed, ReadOnlySpan<float> xy)
    {
        using var b = new SKPathBuilder();
        int n = xy.Length / 2, last = closed ? n : n - 1;
        b.MoveTo(xy[0], xy[1]);
        for (int i = 0; i < last; i++)
        {
            SKPoint p0 = P(xy, i - 1), p1 = P(xy, i), p2 = P(xy, i + 1), p3 = P(xy, i + 2);
            b.CubicTo(p1.X + (p2.X - p0.X) / 6, p1.Y + (p2.Y - p0.Y) / 6, p2.X - (p3.X - p1.X) / 6, p2.Y - (p3.Y - p1.Y) / 6, p2.X, p2.Y);
        }
        if (closed) b.Close();
        return b.Detach();

        SKPoint P(ReadOnlySpan<float> v, int i)
        {
            i = closed ? (i + n) % n : Math.Clamp(i, 0, n - 1);
            return new(v[2 * i], v[2 * i + 1]);
        }
    }

    public static SKPath Star(float x, float y, float r, int points = 5, float inner = .5f, float round = 3, float turn = 0)
    {
        var xy = new float[points * 4];
        for (int i = 0; i < points * 2; i++)
        {
            float a = PI * i / points - PI / 2 + turn, d = i % 2 == 0 ? r : r * inner;
            (xy[2 * i], xy[2 * i + 1]) = (x + d * Cos(a), y + d * Sin(a));
        }
        return Poly(round, xy);
    }

    public static SKPath Ngon(float x, float y, float r, int n, float round = 4, float turn = 0)
    {
        var xy = new float[n * 2];
        for (int i = 0; i < n; i++)
            (xy[2 * i], xy[2 * i + 1]) = (x + r * Cos(2 * PI * i / n - PI / 2 + turn), y + r * Sin(2 * PI * i / n - PI / 2 + turn));
        return Poly(round, xy);
    }

    public static SKPath Moved(this SKPath p, float dx, float dy) => p.With(SKMatrix.CreateTranslation(dx, dy));

    public static SKPath With(this SKPath p, SKMatrix m)
    {
        var q = new SKPath();
        p.Transform(in m, q);
        return q;
    }

    /// <summary>The shape that a line of this width along the path covers.</summary>
    public static SKPath Thick(this SKPath p, float width)
    {
        using var paint = new SKPaint { IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        return paint.GetFillPath(p).Simplify() ?? p;
    }

    public static SKPath Plus(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Union) ?? a;
    public static SKPath Minus(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Difference) ?? a;

    // ---- Paint ----

    public static void Fill(this SKCanvas c, SKPath p, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        c.DrawPath(p, paint);
    }

    public static void Fill(this SKCanvas c, SKPath p, SKShader shader)
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        c.DrawPath(p, paint);
        shader.Dispose();
    }

    public static void Line(this SKCanvas c, SKPath p, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = color, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round
        };
        c.DrawPath(p, paint);
    }

    public static void Line(this SKCanvas c, float x1, float y1, float x2, float y2, SKColor color, float width)
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = color, StrokeCap = SKStrokeCap.Round };
        c.DrawLine(x1, y1, x2, y2, paint);
    }

    /// <summary>A broken line with round ends; a dash of length 0 is a dot.</summary>
    public static void Dashes(this SKCanvas c, SKPath p, SKColor color, float width, float dash, float gap)
    {
        using var broken = SKPathEffect.CreateDash([Max(dash, .1f), gap], 0);
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = color, StrokeCap = SKStrokeCap.Round, PathEffect = broken,
        };
        c.DrawPath(p, paint);
    }

    /// <summary>A line with an outline, for all that is long and thin: arms, handles, ropes.</summary>
    public static void Tube(this SKCanvas c, SKPath p, SKColor color, float width)
    {
        c.Line(p, color.Ink(), width + 5.8f);
        c.Line(p, color, width);
    }

    public static void Tube(this SKCanvas c, float x1, float y1, float x2, float y2, SKColor color, float width)
    {
        c.Line(x1, y1, x2, y2, color.Ink(), width + 5.8f);
        c.Line(x1, y1, x2, y2, color, width);
    }

    /// <summary>Colours from top to bottom.</summary>
    public static SKShader Down(SKRect r, params SKColor[] colors) => Across(r.Left, r.Top, r.Left, r.Bottom, colors);

    public static SKShader Across(float x1, float y1, float x2, float y2, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(x1, y1), new(x2, y2), colors, SKShaderTileMode.Clamp);

    public static SKShader Glow(float x, float y, float r, params SKColor[] colors) =>
        SKShader.CreateRadialGradient(new(x, y), r, colors, SKShaderTileMode.Clamp);

    /// <summary>A soft shape: shadows below things, light around them.</summary>
    public static void Blur(this SKCanvas c, SKPath p, SKColor color, float sigma)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = blur };
        c.DrawPath(p, paint);
    }

    /// <summary>
    /// The house style of every object: a body lit from the upper left, a bright rim on that side, a shaded rim on the other,
    /// and an outline of the body's own dark hue.
    /// </summary>
    public static void Solid(this SKCanvas c, SKPath p, SKColor color, float ink = 2.6f, float depth = 1)
    {
        var b = p.TightBounds;
        c.Fill(p, Across(b.Left, b.Top, b.Left + b.Width * .5f, b.Bottom, color.Light(.26f * depth), color, color.Dark(.14f * depth)));
        var rim = Math.Clamp(MathF.Min(b.Width, b.Height) * .09f, 1f, 5f);
        c.Rim(p, rim, rim, color.Dark(.42f).Alpha(.55f * depth));
        c.Rim(p, -rim * .6f, -rim * .6f, color.Light(.8f).Alpha(.75f * depth));
        if (ink > 0) c.Line(p, color.Ink(), ink);
    }

    /// <summary>Paints the strip of a shape that it would uncover when moved by (-dx, -dy).</summary>
    public static void Rim(this SKCanvas c, SKPath p, float dx, float dy, SKColor color)
    {
        c.Save();
        c.ClipPath(p, SKClipOperation.Intersect, true);
        using var moved = p.Moved(-dx, -dy);
        c.ClipPath(moved, SKClipOperation.Difference, true);
        c.Fill(p, color);
        c.Restore();
    }

    /// <summary>Paints inside a shape only.</summary>
    public static void Inside(this SKCanvas c, SKPath p, Action paint)
    {
        c.Save();
        c.ClipPath(p, SKClipOperation.Intersect, true);
        paint();
        c.Restore();
    }

    /// <summary>
    /// Cuts a finished painting to a shape, once. Use it where the edge itself stays visible: clipping each stroke by itself lets the
    /// lower ones shine through along the edge.
    /// </summary>
    public static void Cut(this SKCanvas c, SKPath p, Action paint)
    {
        c.SaveLayer();
        paint();
        using var mask = new SKPaint { BlendMode = SKBlendMode.DstIn };
        c.SaveLayer(mask);
        c.Fill(p, SKColors.White);
        c.Restore();
        c.Restore();
    }

    /// <summary>Paints with the origin moved, scaled and turned.</summary>
    public static void At(this SKCanvas c, float x, float y, float scale, Action paint, float turn = 0, bool flip = false)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(flip ? -scale : scale, scale);
        c.RotateDegrees(turn);
        paint();
        c.Restore();
    }

    // ---- Text ----

    static readonly SKTypeface Bold = Face(SKFontStyle.Bold), Regular = Face(SKFontStyle.Normal);

    static SKTypeface Face(SKFontStyle style) =>
        SKFontManager.Default.MatchCharacter("Noto Sans CJK SC", style, ["zh-Hans"], '城') ?? SKTypeface.Default;

    public static float TextWidth(string text, float size, bool bold = true)
    {
        using var font = new SKFont(bold ? Bold : Regular, size);
        return font.MeasureText(text);
    }

    /// <summary>One line of text; y is its middle. With an outline it stays readable on any picture.</summary>
    public static void Write(this SKCanvas c, string text, float x, float y, float size, SKColor color,
        SKTextAlign align = SKTextAlign.Center, SKColor outline = default, float width = 0, bool bold = true, SKColor? below = null)
    {
        using var font = new SKFont(bold ? Bold : Regular, size) { Subpixel = true, Edging = SKFontEdging.Antialias };
        float baseline = y + size * .365f;
        if (outline.Alpha > 0)
        {
            width = width > 0 ? width : MathF.Max(3, size * .2f);
            using var line = new SKPaint
            {
                IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round,
                Color = outline
            };
            c.DrawText(text, x, baseline + width * .3f, align, font, line);
            c.DrawText(text, x, baseline, align, font, line);
        }
        using var fill = new SKPaint { IsAntialias = true, Color = color };
        if (below is { } low) fill.Shader = Across(0, y - size * .42f, 0, y + size * .45f, color, low);
        c.DrawText(text, x, baseline, align, font, fill);
        fill.Shader?.Dispose();
    }

    // ---- Repeatable chance ----

    /// <summary>A number in [0, 1) that depends on the seed and the index alone.</summary>
    public static float Chance(int seed, int i = 0)
    {
        uint h = (uint)seed * 2654435761u ^ (uint)(i + 1) * 2246822519u;
        h ^= h >> 15;
        h *= 2246822519u;
        h ^= h >> 13;
        h *= 3266489917u;
        h ^= h >> 16;
        return (h >> 8) / 16777216f;
    }

    public static T Pick<T>(this T[] from, int seed, int i = 0) => from[(int)(Chance(seed, i) * from.Length)];
}
