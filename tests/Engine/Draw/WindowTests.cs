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
        window.Painted += _ =>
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
