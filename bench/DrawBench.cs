using Yunfan.Engine;

namespace Yunfan.Bench;

/// <summary>What a frame costs from the first component to the last draw call, beside the same quads drawn by bare calls.</summary>
static class DrawBench
{
    const int WarmUp = 200, Frames = 400;

    public static void Run()
    {
        Console.WriteLine($"{"frame with",-22}{"graphics",10}{"quads",8}{"batches",9}{"ours",11}{"bare",11}{"ratio",8}{"allocated",12}");
        Measure("a full page", Pages.Full);
        Measure("a list that scrolls", Pages.List);
        Measure("2,000 sorted sprites", Pages.Sprites);
    }

    static void Measure(string name, Action build)
    {
        var times = new List<double>(Frames);
        long allocated = 0;
        int frame = 0, batches = 0, graphics = 0;
        var quads = new List<BareQuad>();
        var window = new GameWindow(name) { PaintsEveryFrame = true };
        window.FrameDone += seconds =>
        {
            if (++frame == WarmUp) allocated = GC.GetAllocatedBytesForCurrentThread();
            if (frame > WarmUp) times.Add(seconds);
            if (frame < WarmUp + Frames) return;
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
            (batches, graphics) = (window.BatchCount, Pointer.Picture.Count);
            BareQuad.Copy(Pointer.Picture, quads);
            window.Close();
        };
        window.Run(build);
        Loop.Reset();
        double ours = Median(times), bare = Median(BareQuad.Draw(quads, WarmUp, Frames));
        Console.WriteLine($"{name,-22}{graphics,10}{quads.Count,8}{batches,9}{ours * 1000,8:F3} ms{bare * 1000,8:F3} ms"
            + $"{ours / bare,8:F2}{allocated / Frames,10} B");
    }

    public static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }
}
