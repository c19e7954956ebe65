using System.Numerics;
using SkiaSharp;
using Yunfan.Engine;

namespace Yunfan.Tests;

/// <summary>A page with everything that drawing has to master.</summary>
static class TestPage
{
    static readonly Color ink = Color.Parse("#4A3B52"), navy = Color.Parse("#2B3A67");

    static readonly Sprite panel = new()
    {
        Width = 96, Height = 96, Border = new(28), Texture = Pictures.Paint(96, 96, c =>
        {
            using var edge = new SKPaint { IsAntialias = true, Color = new(0xC7, 0x9A, 0x62) };
            using var paper = new SKPaint { IsAntialias = true, Color = new(0xFF, 0xF9, 0xEC) };
            c.DrawRoundRect(new(0, 0, 96, 96), 22, 22, edge);
            c.DrawRoundRect(new(4, 4, 92, 92), 18, 18, paper);
        }),
    };

    static readonly Sprite button = new()
    {
        Width = 72, Height = 72, Border = new(24, 28, 24, 24), Texture = Pictures.Paint(72, 72, c =>
        {
            using var dark = new SKPaint { IsAntialias = true, Color = new(0x2E, 0x7A, 0x2C) };
            using var face = new SKPaint { IsAntialias = true, Color = new(0x5C, 0xC2, 0x4E) };
            c.DrawRoundRect(new(0, 0, 72, 72), 20, 20, dark);
            c.DrawRoundRect(new(3, 3, 69, 63), 17, 17, face);
        }),
    };

    static readonly Sprite figure = Sprite.Of(Pictures.Paint(120, 160, c =>
    {
        using var body = new SKPaint { IsAntialias = true, Color = new(0x9A, 0x6B, 0xF2) };
        using var skin = new SKPaint { IsAntialias = true, Color = new(0xFF, 0xD9, 0xB0) };
        c.DrawRoundRect(new(20, 70, 100, 158), 30, 30, body);
        c.DrawCircle(60, 46, 40, skin);
        body.Color = new(0x2B, 0x3A, 0x67);
        c.DrawCircle(46, 44, 6, body);
        c.DrawCircle(74, 44, 6, body);
    }));

    public static Node Build()
    {
        var root = new Stage().Root;
        root.Fill(0, 0, 720, 1280, "#1FA3C4");
        root.Put<Sand>(0, -600, 700, 60);
        var frame = root.Put<Image>(0, -40, 640, 1000, "panel");
        (frame.Sprite, frame.Type) = (panel, ImageType.Sliced);
        var title = root.Write("云帆岛纪", 0, 540, 400, 60, 36);
        (title.OutlineColor, title.OutlineWidth, title.BottomColor) = (navy, 7, Color.Parse("#FFE9A8"));

        var view = frame.Node.Fill(0, 200, 580, 400, "#F6E6C8").Node;
        view.Add<Mask>();
        for (int i = 0; i < 5; i++) Row(view, i);
        Figures(frame.Node);

        var half = frame.Node.Fill(-200, -440, 60, 60, "#F4625C").Node;
        half.MoveToX(200, 40f / 60, Ease.Linear);
        return root;
    }

    static void Row(Node list, int i)
    {
        var row = list.Fill(0, 150 - i * 104, 560, 96, i % 2 == 0 ? "#FFF9EC" : "#FFF1D6").Node;
        var name = row.Write($"第 {i + 1} 座面包房\n<size=17><color=#94809A>每分钟收入 +{i * 12 + 8}</color></size>", -120, 0, 300, 80);
        (name.Color, name.Align) = (ink, TextAlign.MiddleLeft);
        var go = row.Put<Image>(190, 0, 140, 60, "go");
        (go.Sprite, go.Type) = (button, ImageType.Sliced);
        if (i == 1) go.Material = Material.Grayed;
        var text = go.Node.Write("前往", 0, 4, 140, 60, 26);
        (text.OutlineColor, text.OutlineWidth) = (Color.Parse("#2E7A2C"), 5);
    }

    /// <summary>More quads than 16 bits can count corners for, so that the rest of the page comes after the limit.</summary>
    sealed class Sand : Graphic
    {
        public override void Draw(Brush brush)
        {
            for (int i = 0; i < 20000; i++)
            {
                var at = Box.Min + new Vector2(i % 350 * 2, i / 350);
                brush.Rect(Texture.White, at, at + Vector2.One, 1, 1, 3, 3, new(251, (byte)(200 + i % 50), 168));
            }
        }
    }

    // A figure stands between the card and the name plate, though it comes last in the tree, and never leaves its card.
    static void Figures(Node page)
    {
        for (int i = 0; i < 3; i++)
        {
            var card = page.Fill(-190 + i * 190, -200, 170, 220, "#3FA0F5").Node;
            card.Add<Canvas>().OverrideSorting = true;
            card.Add<SpriteMask>().FrontOrder = 1;
            var plate = card.Fill(0, -85, 170, 50, "#2B3A67CC").Node;
            var over = plate.Add<Canvas>();
            (over.OverrideSorting, over.SortingOrder) = (true, 2);
            plate.Write("小满", 0, 0, 160, 50);
            var hero = new Node("hero", card).Add<SpriteRenderer>();
            (hero.Sprite, hero.SortingOrder) = (figure, 1);
            hero.Node.LocalPosition = new(0, -20, 0);
            hero.Node.LocalScale = new(1.2f + .4f * i);
        }
    }
}
