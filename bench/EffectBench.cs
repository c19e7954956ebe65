using System.Diagnostics;
using Table;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>A minute with 200 running effects that end and begin anew: what a frame costs, and whether memory stays flat.</summary>
static class EffectBench
{
    const int Effects = 200, Frames = 3600;

    public static void Run()
    {
        LayoutNames.Add();
        Sprite.Find = name => Sprite.Of(Texture.White);
        var content = Path.Combine(Repository.Root, "content");
        foreach (var file in Directory.GetFiles(Path.Combine(content, "layouts", "effects"))) AssetSystem.Layouts.Add(File.ReadAllText(file), file);
        foreach (var file in Directory.GetFiles(Path.Combine(content, "clips"), "*" + ClipLibrary.Extension, SearchOption.AllDirectories))
            Animator.Library.Add(File.ReadAllText(file), file);
        Animator.Library.Finish(static e => throw e);
        var names = AssetSystem.Layouts.Templates.Order().ToArray();
        StaticTableDao<TableResource>.dicKeyInt = names.Index().ToDictionary(n => n.Index + 1, n => new TableResource { path = n.Item });

        var main = new Node("GameMain", Scene.Keep);
        _ = new Node("EffectRoot", new Node("UIMisc", main));
        new Node("Camera", main).Add<Camera>().Root = main;
        var running = new long[Effects];
        int started = 0;
        for (int i = 0; i < 1200; i++) Frame();   // fills the pools

        long memory = GC.GetTotalMemory(true), bytes = GC.GetAllocatedBytesForCurrentThread(), quads = 0, start = Stopwatch.GetTimestamp();
        started = 0;
        for (int i = 0; i < Frames; i++)
        {
            Frame();
            quads += Pointer.Picture.Vertices.Length / 4;
        }
        double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"effects: {Effects} running, {started} started: {ms:F2} ms a frame for {quads / Frames:N0} quads, "
            + $"{bytes / Frames:N0} bytes a frame, memory {(GC.GetTotalMemory(true) - memory) / 1024:+#,0;-#,0;0} KB");

        void Frame()
        {
            for (int i = 0; i < Effects; i++)
            {
                if (ZOEffectMgr.Instance.IsEffectRunning(running[i])) continue;
                var context = ZOEffectContext.Get()
                    .SetDataByResID(i % names.Length + 1, initPos: new(i % 20 * 30 - 300, i / 20 * 100 - 500, 0), durTime: 1 + i % 5 * .2f);
                running[i] = ZOEffectMgr.Instance.CreateEffect(context);
                context.Release();
                started++;
            }
            ZOEffectMgr.Instance.OnUpdate(Clock.Delta);
            Loop.Step(1 / 60f);
            Pointer.Picture.Take();
        }
    }
}
