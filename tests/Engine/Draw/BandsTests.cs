using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

public sealed class BandsTests : IDisposable
{
    const int Width = 120, Height = 301;

    readonly Stage stage = new();

    /// <summary>Half clear, so that a pixel that two bands paint shows as well as one that none does.</summary>
    readonly Texture whole = Pictures.Paint(Width, Height, static canvas =>
    {
        for (int y = 0; y < Height; y++)
        {
            using var paint = new SkiaSharp.SKPaint { Color = new((byte)(y * 23), 200, (byte)y, (byte)(100 + y / 4)) };
            canvas.DrawRect(0, y, Width - y / 4, 1, paint);
        }
    });

    public void Dispose() => stage.Dispose();

    Texture InBands(int count) => new(new Bands([.. Bands.Plan(Height, count).Select(rows =>
        new Texture(Width, rows.Height, whole.Pixels[(rows.Top * Width * 4)..((rows.Top + rows.Height) * Width * 4)]))]));

    [Theory]
    [InlineData(ImageType.Simple, 0)]
    [InlineData(ImageType.Simple, 33)]
    [InlineData(ImageType.Sliced, 0)]
    [InlineData(ImageType.Filled, 0)]
    public void A_picture_in_bands_looks_as_it_does_in_one_piece(ImageType type, float degrees)
    {
        var image = stage.Root.Put<Image>(3, 7, 333, 777);
        (image.Type, image.Fill, image.FillAmount, image.Node.LocalRotation) = (type, FillMethod.Radial, .7f, degrees);

        var (expected, seen) = (Look(whole), Look(InBands(4)));

        // Along the picture's own edges a pixel may fall to the other side.
        Assert.InRange(expected.Chunk(4).Zip(seen.Chunk(4)).Count(static pair => Differ(pair.First, pair.Second)), 0, 20);

        byte[] Look(Texture texture)
        {
            image.Sprite = new() { Texture = texture, Width = Width, Height = Height, Border = new Vector4(10, 90, 10, 90) };
            return Pictures.Look("bands").Pixels;
        }

        static bool Differ(byte[] a, byte[] b) => a.Zip(b).Any(static channel => Math.Abs(channel.First - channel.Second) > 8);
    }

    [Fact]
    public void Bands_out_of_sight_are_not_asked_for()
    {
        var texture = InBands(4);
        stage.Root.Put<Image>(0, 640, 100, 1000).Sprite = Sprite.Of(texture);
        Pointer.Picture.Take();
        var batches = new Batches();
        batches.Fill(Pointer.Picture);
        Assert.Equal([texture.Bands[1], texture.Bands[2], texture.Bands[3]], Enumerable.Range(0, batches.Count).Select(i => batches[i].Texture));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(7)]
    [InlineData(40)]
    public void Its_pixels_are_read_and_hit_as_one_picture(int count)
    {
        var texture = InBands(count);
        using var pixels = texture.Open();
        Assert.Equal(whole.Pixels, pixels.Span);
        Assert.All(Enumerable.Range(0, Height), y => Assert.Equal(whole.AlphaAt(0, y), texture.AlphaAt(0, y)));
    }
}
