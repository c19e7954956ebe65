using Yunfan.Engine;

namespace Yunfan.Tests;

public class WindowTests : IDisposable
{
    public void Dispose() => Loop.Reset();

    [Fact]
    public void A_window_shows_what_a_picture_without_one_shows()
    {
        Assert.SkipUnless(Display.Ready, "no display, and no Xvfb to stand in for it");
        var window = new GameWindow("test");
        var file = Path.Combine(Pictures.Folder, "window.png");
        int frames = 0;
        Texture soft = null;
        window.FrameDone += _ =>
        {
            if (++frames == 19) window.Shot(file);   // of the next frame
            if (frames != 20) return;
            soft = Pointer.Picture.Paint();
            soft.Save(Path.Combine(Pictures.Folder, "page.png"));
            window.Close();
        };
        window.Run(() => TestPage.Build());
        var shown = Texture.Decode(File.ReadAllBytes(file));
        Assert.Equal((soft.Width, soft.Height), (shown.Width, shown.Height));
        long off = 0;
        for (int i = 0; i < soft.Pixels.Length; i++) off += Math.Abs(soft.Pixels[i] - shown.Pixels[i]);
        Assert.True(off < soft.Pixels.Length * .1, $"a pixel differs by {off / (double)soft.Pixels.Length} of 255 on average");
    }

    [Fact]
    public void A_frame_that_equals_the_last_is_not_painted_and_unused_textures_leave_the_GPU()
    {
        const int MostFrames = 300;
        Assert.SkipUnless(Display.Ready, "no display, and no Xvfb to stand in for it");
        var window = new GameWindow("test");
        Image below = null, ground = null;
        Stage stage = null;
        var painted = new List<int>();
        long loaded = 0, left = 0;
        int rested = 0;
        window.FrameDone += _ =>
        {
            painted.Add(window.PaintedFrames);
            below.Box.AnchoredPosition += new System.Numerics.Vector2(1, 0);
            if (painted.Count == 20) (ground.Enabled, loaded) = (true, window.TextureBytes);
            if (rested > 0)
            {
                left = window.TextureBytes;
                window.Close();
            }
            // The system may ask for the picture again, when it likes.
            else if (painted.Count >= 40 && painted[^1] == painted[^11] || painted.Count == MostFrames)
            {
                rested = painted.Count;
                Loop.Step(60);
            }
        };
        window.Run(() =>
        {
            stage = new();
            below = Add(stage, Sprite.Of(new Texture(512, 512)));
            ground = Add(stage, new() { Texture = Texture.White, Width = 4, Height = 4, Opaque = true });
            ground.Enabled = false;
        });
        Assert.Equal(10, painted[19] - painted[9]);
        Assert.InRange(rested, 40, MostFrames - 1);
        Assert.True(loaded > 1 << 20 && left < 1 << 10, $"{loaded} bytes, then {left}");

        static Image Add(Stage stage, Sprite sprite)
        {
            var node = new Node("picture", stage.Root);
            node.AddBox().Size = new(4000);
            var image = node.Add<Image>();
            image.Sprite = sprite;
            return image;
        }
    }

    [Fact]
    public void A_texture_of_a_file_holds_no_pixels_and_can_still_be_read_and_hit()
    {
        var drawn = new Texture(8, 8);
        drawn.Pixels.AsSpan(0, 8 * 4 * 4).Fill(255);
        var file = Path.Combine(Pictures.Folder, "upper-half.png");
        drawn.Save(file);
        var texture = Texture.OfFile(() => File.ReadAllBytes(file), "half");
        using var pixels = texture.Open();
        Assert.Null(texture.Pixels);
        Assert.Equal(drawn.Pixels, pixels.Span);
        Assert.Equal((1, 0), (Sprite.Of(texture).AlphaAt(new(.5f, .8f)), Sprite.Of(texture).AlphaAt(new(.5f, .2f))));
        Assert.Null(Texture.OfFile(() => [1, 2, 3], "no picture"));
    }

    [Fact]
    public void A_page_at_rest_costs_no_memory()
    {
        TestPage.Build();
        var batches = new Batches();
        long before = 0;
        for (int frame = 0; frame < 200; frame++)
        {
            if (frame == 100) before = GC.GetAllocatedBytesForCurrentThread();
            Loop.Step(1 / 60f);
            Pointer.Picture.Take();
            batches.Fill(Pointer.Picture);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
