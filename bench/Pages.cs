using System.Numerics;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>The scenes that are measured.</summary>
static class Pages
{
    // One atlas of 64 pictures of 64 pixels, as a game's common parts share one.
    static readonly Texture atlas = new(512, 512, [.. Enumerable.Range(0, 512 * 512 * 4).Select(i => (byte)(i % 4 == 3 ? 255 : i >> 3))]);

    static Sprite Part(int i) => new() { Texture = atlas, X = i % 8 * 64, Y = i / 8 % 8 * 64, Width = 64, Height = 64, Border = new(20) };

    static Node Root()
    {
        var camera = new Node("camera", Scene.Keep).Add<Camera>();
        camera.Root = new Node("page", Scene.Keep);
        camera.Root.AddBox().Size = new(720, 1280);
        return camera.Root;
    }

    static T Put<T>(Node parent, float x, float y, float width, float height) where T : Component, new()
    {
        var node = new Node("part", parent);
        node.AddBox().Size = new(width, height);
        node.Box.AnchoredPosition = new(x, y);
        return node.Add<T>();
    }

    static Image Show(Node parent, float x, float y, float width, float height, int part, ImageType type = ImageType.Sliced)
    {
        var image = Put<Image>(parent, x, y, width, height);
        (image.Sprite, image.Type) = (Part(part), type);
        return image;
    }

    static Label Write(Node parent, string text, float x, float y, float width, float size, bool outlined)
    {
        var label = Put<Label>(parent, x, y, width, size * 1.3f);
        (label.Text, label.FontSize) = (text, size);
        if (outlined) (label.OutlineColor, label.OutlineWidth) = (Color.Black, 5);
        return label;
    }

    /// <summary>A bag with 40 items in slots, a header and buttons: about the fullest page there is.</summary>
    public static void Full()
    {
        var root = Root();
        Show(root, 0, 0, 720, 1280, 0, ImageType.Simple);
        Show(root, 0, 594, 720, 92, 1);
        Write(root, "背包", 0, 594, 300, 36, true);
        var panel = Show(root, 0, -20, 692, 1000, 2).Node;
        panel.Add<Mask>();
        for (int i = 0; i < 40; i++)
        {
            var slot = Show(panel, -262 + i % 5 * 131, 430 - i / 5 * 125, 120, 120, 3 + i % 6).Node;
            Show(slot, 0, 5, 84, 84, 10 + i, ImageType.Simple);
            Write(slot, (i * 37 % 90 + 10).ToString(), 30, -44, 60, 20, true);
            if (i % 4 == 0) Show(slot, 50, 50, 28, 28, 60, ImageType.Simple);
            Write(slot, "深海宝箱", 0, -70, 120, 17, false);
        }
        for (int i = 0; i < 4; i++) Write(Show(root, -270 + i * 180, -580, 160, 72, 55 + i).Node, "一键出售", 0, 3, 150, 28, true);
    }

    /// <summary>A list of 1,000 entries that runs up and down: every few frames a row leaves and another comes.</summary>
    public static void List()
    {
        var view = Show(Root(), 0, 0, 680, 1100, 2).Node;
        view.Add<Mask>();
        var content = new Node("content", view);
        content.AddBox().Size = new(660, 100);
        var row = Show(content, 0, 0, 660, 110, 3).Node;
        Show(row, -270, 0, 90, 90, 10, ImageType.Simple);
        Write(row, "", -60, 20, 300, 24, false);
        Write(row, "每分钟收入 +1.28万", -60, -18, 300, 18, false);
        Write(Show(row, 240, 0, 150, 70, 5).Node, "前往", 0, 3, 150, 28, true);
        var scroll = view.Add<ScrollRect>();
        (scroll.Content, scroll.Vertical, scroll.Horizontal) = (content.Box, true, false);
        var list = view.Add<ExpandTipsCircularScrollView>();
        (list.m_Direction, list.m_Y_Spacing) = (UICircularScrollView.e_Direction.Vertical, 8);
        list.Init((cell, index) => cell.Children[1].Get<Label>().Text = names[index]);
        list.ShowList(1000);
        view.Add<Scroll>().List = content.Box;
    }

    static readonly string[] names = [.. Enumerable.Range(0, 1001).Select(i => $"第 {i} 座面包房")];

    sealed class Scroll : Component
    {
        public Box List;
        protected override void OnFrame() => List.AnchoredPosition = new(0, 20000 + 15000 * MathF.Sin((float)Clock.Now * .05f));
    }

    /// <summary>A map full of sprites that stand and move behind and before one another.</summary>
    public static void Sprites()
    {
        var camera = new Node("camera", Scene.Keep).Add<Camera>();
        camera.Root = new Node("map", Scene.Keep);
        var random = new Random(1);
        for (int i = 0; i < 2000; i++)
        {
            var sprite = new Node("sprite", camera.Root).Add<SpriteRenderer>();
            (sprite.Sprite, sprite.SortingOrder) = (Part(i), i % 3);
            sprite.Node.LocalPosition = new(random.Next(-330, 330), random.Next(-600, 600), 0);
            sprite.Node.LocalScale = new(.5f);
        }
        camera.Root.Add<Walk>();
    }

    sealed class Walk : Component
    {
        protected override void OnFrame()
        {
            for (int i = 0; i < Node.ChildCount; i++)
            {
                var child = Node.Children[i];
                child.LocalPosition += new Vector3(0, MathF.Sin((float)Clock.Now + i) * .5f, 0);
            }
        }
    }
}
