using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>
/// The outline of a letter that has its place on a page and is still to be painted there. Several may be painted at once: that is why it is
/// a path and no text, of which a font makes one at a time.
/// </summary>
/// <param name="Pen">The letter's place on the baseline, in the page's pixels.</param>
sealed record GlyphOutline(GlyphPage Page, SKRectI Room, SKPath Letter, SKPoint Pen, float Line)
{
    /// <summary>An outline is a little thicker at the foot, like the rim of a sign.</summary>
    public static float LipOf(float line) => line * .3f;

    // The letter itself is cut out: in a faded group the outline would show through it and muddy it.
    public void Paint()
    {
        using var letter = Letter;
        using var canvas = Page.NewCanvas();
        using var stroke = new SKPaint { IsAntialias = true, Color = SKColors.White, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };
        using var eraser = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut };
        canvas.ClipRect(Room);
        stroke.StrokeWidth = Line;
        Draw(stroke, 0);
        Draw(stroke, LipOf(Line));
        Draw(eraser, 0);
        // A hair of it stays under the letter's soft edge, so that no ground shines through between the two.
        stroke.StrokeWidth = 1;
        Draw(stroke, 0);

        void Draw(SKPaint paint, float lower)
        {
            canvas.SetMatrix(SKMatrix.CreateTranslation(Pen.X, MathF.Round(Pen.Y + lower)));
            canvas.DrawPath(letter, paint);
        }
    }
}
