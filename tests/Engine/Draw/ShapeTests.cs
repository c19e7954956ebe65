using System.Numerics;
using SkiaSharp;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class ShapeTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    // A frame with a red corner, green edges and a blue middle tells what is stretched and what repeats.
    static readonly Sprite frame = new()
    {
        Width = 60, Height = 60, Border = new(20), Texture = Pictures.Paint(60, 60, c =>
        {
            using var paint = new SKPaint();
            for (int i = 0; i < 9; i++)
            {
                paint.Color = i == 4 ? SKColors.Blue : i % 2 == 0 ? SKColors.Red : SKColors.Lime;
                c.DrawRect(i % 3 * 20, i / 3 * 20, 20, 20, paint);
            }
        }),
    };

    Image Show(int column, int row, ImageType type, Action<Image> set = null)
    {
        var image = stage.Root.Put<Image>(-240 + column * 160, 500 - row * 160, 150, 150);
        (image.Sprite, image.Type) = (frame, type);
        set?.Invoke(image);
        return image;
    }

    [Fact]
    public void Images_are_stretched_tiled_and_filled()
    {
        Show(0, 0, ImageType.Simple);
        Show(1, 0, ImageType.Sliced);
        Show(2, 0, ImageType.Tiled);
        Show(3, 0, ImageType.Sliced, i => i.Box.Size = new(30, 30));
        Show(0, 1, ImageType.Filled, i => i.FillAmount = .4f);
        Show(1, 1, ImageType.Filled, i => (i.FillAmount, i.Fill) = (.4f, FillMethod.Vertical));
        Show(2, 1, ImageType.Filled, i => (i.FillAmount, i.Fill) = (.6f, FillMethod.Radial));
        Show(3, 1, ImageType.Simple, i => i.Node.LocalRotation = 30);
        Show(0, 2, ImageType.Simple, i => i.Material = Material.Grayed);
        Show(1, 2, ImageType.Simple, i => i.Material = new() { Flash = Color.White.Alpha(.5f) });
        Show(2, 2, ImageType.Simple, i => i.Color = Color.Parse("#FFFFFF80"));
        stage.Root.Fill(240, 180, 150, 150, "#404040");
        Show(3, 2, ImageType.Simple, i => i.Material = Material.Glowing);
        var shown = Pictures.Look("images");

        string At(int column, int row, int x, int y) => shown.At(120 + column * 160 + x, 140 + row * 160 - y).ToString()[1..7];
        Assert.Equal("FF0000", At(0, 0, -30, 30));      // stretched: the corner is 50 wide
        Assert.Equal("00FF00", At(1, 0, -65, 0));       // sliced: it is 20 wide
        Assert.Equal("0000FF", At(1, 0, -50, 50));
        Assert.Equal("0000FF", At(2, 0, 15, -15));      // tiled: 2.5 times across
        Assert.Equal(("FF0000", "000000"), (At(3, 0, -12, 12), At(3, 0, -20, 0)));
        Assert.Equal(("00FF00", "000000"), (At(0, 1, -70, 0), At(0, 1, 0, 0)));
        Assert.Equal(("00FF00", "000000"), (At(1, 1, 0, -70), At(1, 1, 0, 0)));
        Assert.Equal(("FF0000", "00FF00", "000000"), (At(2, 1, 73, -73), At(2, 1, -5, -60), At(2, 1, -60, 20)));
        Assert.Equal(("4C4C4C", "969696"), (At(0, 2, -60, 60), At(0, 2, 0, 60)));
        Assert.Equal("FF8080", At(1, 2, -60, 60));
        Assert.Equal("800000", At(2, 2, -60, 60));
        Assert.Equal("FF4040", At(3, 2, -60, 60));
    }

    [Fact]
    public void A_line_runs_through_its_points_with_changing_width_and_colour()
    {
        var line = new Node("line", stage.Root).Add<Line>();
        (line.Width, line.EndWidth, line.Points) = (60, 20, [new(-300, 0), new(0, 0), new(0, 300)]);
        line.Colors = [(0, Color.Parse("red")), (1, Color.Parse("blue"))];
        var thin = new Node("thin", stage.Root).Add<Line>();
        (thin.Width, thin.Points) = (6, [.. Enumerable.Range(0, 60).Select(i => new Vector2(-300 + i * 10, -200 + MathF.Sin(i * .3f) * 60))]);
        var shown = Pictures.Look("line");
        int High(int x) => Enumerable.Range(400, 400).Count(y => shown.At(x, y) is var c && c.R + c.B > 100);
        Assert.InRange(High(62), 58, 60);
        Assert.InRange(High(210), 49, 51);
        Assert.True(shown.At(62, 640) is { R: > 250, B: < 5 } && shown.At(360, 342) is { R: < 5, B: > 250 });
        Assert.Equal(shown.At(355, 640).R, shown.At(365, 640).R, 10.0);   // the corner is whole
    }
}
