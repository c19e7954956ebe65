using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

/// <summary>A screen of 720 x 1280 pixels with an interface camera, a pixel to a unit; the middle is the origin.</summary>
sealed class Stage : IDisposable
{
    public readonly Node Root = new("Stage", Scene.Keep);

    public Stage()
    {
        Screen.Resize(720, 1280);
        Root.AddBox().Size = Screen.Size;
        var camera = new Node("Camera", Scene.Keep).Add<Camera>();
        camera.Root = Root;
    }

    /// <summary>A rectangle that can be touched.</summary>
    public Node Box(string name, float x, float y, float width, float height, Node parent = null)
    {
        var node = new Node(name, parent ?? Root);
        node.AddBox().Size = new(width, height);
        node.Box.AnchoredPosition = new(x, y);
        node.Add<Image>();
        return node;
    }

    public static Vector2 Pixel(float x, float y) => new(x + 360, y + 640);

    public static void Press(float x, float y, int finger = 0)
    {
        Pointer.Press(Pixel(x, y), finger);
        Loop.Step(1 / 60f);
    }

    /// <summary>Moves the finger in a straight line, a step a frame.</summary>
    public static void Drag(float x, float y, float toX, float toY, int frames = 10, int finger = 0)
    {
        for (int i = 1; i <= frames; i++)
        {
            Pointer.Move(Vector2.Lerp(Pixel(x, y), Pixel(toX, toY), i / (float)frames), finger);
            Loop.Step(1 / 60f);
        }
    }

    public static void Release(float x, float y, int finger = 0)
    {
        Pointer.Release(Pixel(x, y), finger);
        Loop.Step(1 / 60f);
    }

    public static void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    public static void Wait(float seconds)
    {
        for (float t = 0; t < seconds; t += 1 / 60f) Loop.Step(1 / 60f);
    }

    public void Dispose() => Loop.Reset();
}
