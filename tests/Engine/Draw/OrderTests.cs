using System.Runtime.CompilerServices;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class OrderTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    static string Drawn()
    {
        Pointer.Picture.Take();
        return string.Join(' ', Enumerable.Range(0, Pointer.Picture.Count).Select(i => Pointer.Picture[i].Graphic.Node.Name));
    }

    static SpriteRenderer Sprite(string name, Node parent, float y = 0, int order = 0)
    {
        var sprite = new Node(name, parent).Add<SpriteRenderer>();
        (sprite.Sprite, sprite.SortingOrder) = (new() { Texture = Texture.White, Width = 100, Height = 100 }, order);
        sprite.Node.LocalPosition = new(0, y, 0);
        return sprite;
    }

    static Canvas Canvas(Node node, int order, string layer = "")
    {
        var canvas = node.Add<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder, canvas.SortingLayer) = (true, order, layer);
        return canvas;
    }

    [Fact]
    public void Canvases_sort_by_layer_and_order_and_all_else_by_the_tree()
    {
        var back = stage.Root.Fill(0, 0, 9, 9, "red").Node;
        var page = stage.Root.Fill(0, 0, 9, 9, "orange").Node;
        Canvas(page, 30);
        page.Fill(0, 0, 9, 9, "yellow");
        var plate = page.Fill(0, 0, 9, 9, "green").Node;
        Sprite("figure", page, order: 31);
        stage.Root.Fill(0, 0, 9, 9, "blue");
        Assert.Equal("red blue orange yellow green figure", Drawn());
        Canvas(plate, 32);
        Assert.Equal("red blue orange yellow figure green", Drawn());
        Canvas(back, -5, "UI");
        Assert.Equal("blue orange yellow figure green red", Drawn());
        plate.Get<Canvas>().Destroy();
        Assert.Equal("blue orange yellow green figure red", Drawn());
    }

    [Fact]
    public void In_the_world_the_lower_one_covers_and_a_group_is_one()
    {
        var world = new Node("world", Scene.Keep);
        var camera = new Node("map", Scene.Keep).Add<Camera>();
        (camera.Root, camera.Priority) = (world, -1);
        Sprite("low", world, -50);
        Sprite("high", world, 50);
        Sprite("roof", world, -90, order: 1);
        foreach (var (name, y) in new[] { ("A", 0f), ("B", -10f) })
        {
            var figure = new Node(name, world) { LocalPosition = new(0, y, 0) };
            figure.Add<SortingGroup>();
            Sprite(name + "head", figure, 40, order: 2);
            Sprite(name + "leg", figure, -40);
        }
        Assert.Equal("high Aleg Ahead Bleg Bhead low roof", Drawn());
    }

    [Fact]
    public void Many_sprites_sort_right_and_equal_ones_stay_in_their_order()
    {
        var world = new Node("world", Scene.Keep);
        new Node("map", Scene.Keep).Add<Camera>().Root = world;
        var random = new Random(7);
        var all = Enumerable.Range(0, 500).Select(i => (Name: "s" + i, Y: random.Next(-9, 9) * 1.5f, Order: random.Next(-2, 300))).ToList();
        foreach (var (name, y, order) in all) Sprite(name, world, y, order);
        Assert.Equal(string.Join(' ', all.OrderBy(s => s.Order).ThenByDescending(s => s.Y).Select(s => s.Name)), Drawn());
    }

    sealed class Broken : Graphic
    {
        public override void Draw(Brush brush) => throw new InvalidOperationException("no ink");
    }

    [Fact]
    public void A_graphic_that_fails_is_told_once_and_the_others_show()
    {
        var told = new List<string>();
        Log.Listener listen = (message, _, _) => told.Add(message);
        Log.Written += listen;
        stage.Root.Put<Broken>(0, 0, 9, 9, "broken");
        stage.Root.Fill(0, 0, 9, 9, "blue");
        for (int i = 0; i < 3; i++) Assert.Equal("broken blue", Drawn());
        Log.Written -= listen;
        Assert.Contains("Broken.Draw on Stage/broken: InvalidOperationException: no ink", Assert.Single(told));
    }

    [Fact]
    public void A_mask_holds_the_figures_of_its_orders_in_its_frame()
    {
        // Two cards side by side, each with a mask and a figure that is far too big; the orders are the same.
        foreach (float x in new[] { -100f, 100f })
        {
            var card = stage.Root.Put<SpriteMask>(x, 0, 100, 100);
            (card.BackOrder, card.FrontOrder) = (1, 2);
            Sprite("big", card.Node, order: 2).Node.LocalScale = new(5);
        }
        var free = Sprite("free", stage.Root, y: 300, order: 3);
        free.Node.LocalScale = new(2);
        var shown = Pictures.Look("masks");
        (int X, int Y)[] places = [(-100, 0), (100, 0), (0, 0), (-100, 70), (-160, 0), (0, 300)];
        Assert.Equal([true, true, false, false, false, true], places.Select(p => shown.At(360 + p.X, 640 - p.Y).R > 0));
        Assert.Empty(Pointer.Picture.At(Stage.Pixel(0, 0)));
    }

    [Fact]
    public void A_smaller_frame_lets_go_of_what_only_the_last_one_showed()
    {
        stage.Root.Fill(0, 0, 9, 9, "blue");
        var gone = DrawAndDestroy();
        Assert.Equal("blue", Drawn());
        GC.Collect();
        Assert.False(gone.TryGetTarget(out _));

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference<Image> DrawAndDestroy()
        {
            var image = stage.Root.Fill(0, 0, 9, 9, "red");
            Assert.Equal("blue red", Drawn());
            image.Node.Destroy();
            Stage.Wait(.1f);
            return new(image);
        }
    }
}
