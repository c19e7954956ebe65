using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>A letter that has its place on a page and is still to be painted there. Several may be painted at once.</summary>
/// <param name="Pen">Its place on the baseline, in the page's pixels.</param>
/// <param name="Line">The width of the outline to paint; 0 for the letter itself.</param>
sealed record GlyphPainting(GlyphPage Page, SKRectI Room, SKTextBlob Letter, SKPoint Pen, float Line)
{
    /// <summary>An outline is a little thicker at the foot, like the rim of a sign.</summary>
    public static float LipOf(float line) => line * .3f;

    public void Paint()
    {
        using var letter = Letter;
        using var canvas = Page.NewCanvas();
        using var fill = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.ClipRect(Room);
        if (Line > 0) PaintOutline(canvas);
        else canvas.DrawText(Letter, Pen.X, Pen.Y, fill);
    }

    // The letter itself is cut out: in a faded group the outline would show through it and muddy it.
    void PaintOutline(SKCanvas canvas)
    {
        using var stroke = new SKPaint { IsAntialias = true, Color = SKColors.White, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };
        using var eraser = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut };
        stroke.StrokeWidth = Line;
        canvas.DrawText(Letter, Pen.X, Pen.Y, stroke);
        canvas.DrawText(Letter, Pen.X, Pen.Y + LipOf(Line), stroke);
        canvas.DrawText(Letter, Pen.X, Pen.Y, eraser);
        // A hair of it stays under the letter's soft edge, so that no ground shines through between the two.
        stroke.StrokeWidth = 1;
        canvas.DrawText(Letter, Pen.X, Pen.Y, stroke);
    }
}
