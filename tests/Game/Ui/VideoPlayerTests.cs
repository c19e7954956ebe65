using SkiaSharp;

namespace Yunfan.Game.Tests;

public class VideoPlayerTests : IDisposable
{
    const int Frames = 10, Shade = 20;
    const float FrameTime = .1f;

    readonly UiFixture ui = new();
    readonly string packaged = App.ContentPath, folder = Directory.CreateTempSubdirectory("films").FullName;
    readonly VideoPlayer player;

    public VideoPlayerTests()
    {
        App.ContentPath = folder;
        Background.Started += Await;
        player = ui.Show("node size=400,800 +Image +VideoPlayer").GetInChildren<VideoPlayer>();
        SKBitmap[] pictures = [.. Enumerable.Range(0, Frames).Select(static i =>
        {
            var picture = new SKBitmap(4, 8);
            picture.Erase(new((byte)(i * Shade), 0, 0));
            return picture;
        })];
        using var file = File.Create(Path.Combine(folder, "film.webp"));
        SKWebpEncoder.EncodeAnimated(file, [.. pictures.Select(static picture => new SKWebpEncoderFrame(picture, TimeSpan.FromSeconds(FrameTime)))],
            new(SKWebpEncoderCompression.Lossless, 50));
    }

    static void Await(Task work) => Task.WaitAny(work);

    public void Dispose()
    {
        Background.Started -= Await;
        App.ContentPath = packaged;
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The frame that the player's image shows.</summary>
    int Shown => player.Get<Image>().Sprite.Texture.At(0, 0).R / Shade;

    [Theory]
    [InlineData(.25f, 2)]
    [InlineData(.85f, 8)]
    [InlineData(5, 9)]
    public void A_film_shows_the_frame_that_is_due_by_real_time(float time, int due)
    {
        Clock.Scale = 0;
        player.Play("film.webp");
        ui.Run(time);
        Assert.Equal(due, Shown);
    }

    [Fact]
    public void After_a_stall_it_goes_on_with_the_frame_that_is_due_then()
    {
        player.Play("film.webp");
        ui.Run(.15f);
        Loop.Step(.5f);
        ui.Frames(1);
        Assert.Equal(6, Shown);
    }

    [Fact]
    public void A_film_that_is_missing_or_cut_off_is_logged_once()
    {
        File.WriteAllBytes(Path.Combine(folder, "cut.webp"), File.ReadAllBytes(Path.Combine(folder, "film.webp"))[..^1]);
        foreach (var name in new[] { "missing.webp", "cut.webp" })
        {
            player.Play(name);
            ui.Run(1);
            Assert.Single(ui.TakeErrors().Split('\n'), line => line.Contains(name));
            Assert.Null(player.Get<Image>().Sprite);
        }
    }

    [Fact]
    public void Nothing_is_left_of_a_film_whose_page_has_gone()
    {
        player.Play("film.webp");
        ui.Run(.3f);
        var texture = player.Texture;
        player.Node.Active = false;
        Assert.Equal((false, null, null), (texture.Alive, player.Texture, player.Get<Image>().Sprite));
        player.Node.Active = true;
        ui.Run(.3f);
        Assert.Null(player.Texture);
    }
}
