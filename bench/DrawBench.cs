using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Bench;

/// <summary>What a frame costs, beside the same quads drawn by bare calls.</summary>
static class DrawBench
{
    public static void Run()
    {
        var window = new GameWindow("bench");
        int frames = 0;
        window.Painted += s =>
        {
            if (++frames == 3) window.Shot("/tmp/draw-first.png");
            if (frames == 10) window.Close();
        };
        window.Run(() =>
        {
            var camera = new Node("camera", Scene.Keep).Add<Camera>();
            camera.Root = new Node("page", Scene.Keep);
            camera.Root.AddBox().Size = new(720, 1280);
            var image = new Node("a", camera.Root).Add<Image>();
            image.Node.AddBox().Size = new(300, 200);
            image.Sprite = Sprite.Of(Texture.White);
            image.Color = Color.Parse("orange");
            image.Node.LocalRotation = 20;
        });
    }
}
