using SkiaSharp;
using Yunfan.Engine;

namespace Yunfan.Tests;

/// <summary>Quick ways to put things on a stage, and to look at it.</summary>
static class Pictures
{
    /// <summary>All pictures that tests take are kept here, to be looked at.</summary>
    public static readonly string Folder =
        Directory.CreateDirectory(Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../pictures"))).FullName;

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

    /// <summary>What the screen shows after a few frames, as a texture.</summary>
    public static Texture Look(string name, int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Loop.Step(1 / 60f);
            Pointer.Picture.Take();
        }
        var shown = Pointer.Picture.Paint();
        shown.Save(Path.Combine(Folder, name + ".png"));
        return shown;
    }
}
