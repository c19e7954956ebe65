using System.Numerics;
using SkiaSharp;
using Yunfan.Engine;

namespace Yunfan.Tests;

/// <summary>A screen with a camera on a root node, and quick ways to put things there.</summary>
static class Stage
{
    /// <summary>The folder of all pictures that tests take.</summary>
    public static readonly string Pictures =
        Directory.CreateDirectory(Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../pictures"))).FullName;

    /// <summary>Everything below it shows; the middle of the screen is (0, 0).</summary>
    public static Node Set(int width = 720, int height = 1280)
    {
        Screen.Resize(width, height);
        var root = new Node("page", Scene.Keep);
        root.AddBox().Size = new(width, height);
        var camera = new Node("camera", Scene.Keep).Add<Camera>();
        (camera.Root, camera.OrthographicSize) = (root, height / 2f);
        return root;
    }

    public static T Put<T>(this Node parent, float x, float y, float width, float height, string name = "thing") where T : Component, new()
    {
        var node = new Node(name, parent);
        node.AddBox().Size = new(width, height);
        node.LocalPosition = new(x, y, 0);
        return node.Add<T>();
    }

    public static Image Fill(this Node parent, float x, float y, float width, float height, string color)
    {
        var image = parent.Put<Image>(x, y, width, height, color);
        (image.Sprite, image.Color) = (Sprite.Of(Texture.White), Color.Parse(color));
        return image;
    }

    public static Label Write(this Node parent, string text, float x, float y, float width, float height, float size = 22)
    {
        var label = parent.Put<Label>(x, y, width, height, "text");
        (label.Text, label.FontSize) = (text, size);
        return label;
    }

    /// <summary>A texture drawn by code.</summary>
    public static Texture Paint(int width, int height, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap)) draw(canvas);
        return new(width, height, bitmap.Bytes);
    }

    /// <summary>What the screen shows after a few frames, as a texture. It is kept among the build's results, to be looked at.</summary>
    public static Texture Look(string name, int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Loop.Step(1 / 60f);
            Pointer.Picture.Take();
        }
        var shown = Pointer.Picture.Paint();
        shown.Save(Path.Combine(Pictures, name + ".png"));
        return shown;
    }
}
