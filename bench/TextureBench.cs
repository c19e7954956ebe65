using System.Diagnostics;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>Whether textures are given back. It asks for more than all modes together could: every page of every atlas, one in each frame.</summary>
static class TextureBench
{
    const int MB = 1 << 20;

    public static void Run()
    {
        BenchGame.Start();
        var pages = Assets.GetAllAssetPaths().Where(static path => path.Contains("/Atlas/") && path.EndsWith(".png"))
            .Select(static path => AssetSystem.Instance.LoadAsset<Texture>(path)).ToList();
        var node = new Node("Picture", UIManager.Instance.mPageRoot);
        node.AddBox().Size = new(400);
        node.Add<Canvas>().OverrideSorting = true;
        node.Get<Canvas>().SortingOrder = short.MaxValue;
        var image = node.Add<RawImage>();
        var window = new GameWindow("textures");
        int shown = 0;
        long most = 0;
        window.FrameDone += _ =>
        {
            most = Math.Max(most, window.TextureBytes);
            if (shown < pages.Count) image.Texture = pages[shown++];
            else window.Close();
        };
        window.Run(static () => { });
        using var self = Process.GetCurrentProcess();
        Console.WriteLine($"textures: all {pages.Count} atlas pages, {pages.Sum(static t => t.Width * t.Height * 4L) / MB:N0} MB of pixels, in turn: "
            + $"at most {most / MB} MB on the GPU and {self.PeakWorkingSet64 / MB} MB in all, without the server");
    }
}
