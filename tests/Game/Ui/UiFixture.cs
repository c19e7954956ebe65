using System.Numerics;
using Table;

namespace Yunfan.Game.Tests;

/// <summary>A game with nothing but its interface: the root nodes, three layers and the pages that a test names. Time runs by hand.</summary>
public sealed class UiFixture : IDisposable
{
    const float Frame = 1 / 60f;

    readonly List<string> errors = [];
    readonly Action restore;

    public UIManager Pages => UIManager.Instance;

    public UiFixture()
    {
        Loop.Reset();
        GameMain.Reset();
        PageClasses.Add(typeof(UiFixture).Assembly);
        if (!AssetSystem.Layouts.Has(nameof(MsgBoxUI))) AddContent();
        var layers = StaticTableDao<TableUILayer>.list;
        var pages = StaticTableDao<TablePage>.dicKeyString;
        var resources = StaticTableDao<TableResource>.dicKeyInt;
        restore = () =>
        {
            StaticTableDao<TableUILayer>.list = layers;
            StaticTableDao<TablePage>.dicKeyString = pages;
            StaticTableDao<TableResource>.dicKeyInt = resources;
        };
        StaticTableDao<TableUILayer>.list =
        [
            new() { id = 1, name = "World", layer = 1, thickness = 300, autoPileSort = 1, mutexed = 1 },
            new() { id = 2, name = "Page", layer = 2, thickness = 900, autoPileSort = 1, mutexed = 1 },
            new() { id = 3, name = "PopUp", layer = 3, thickness = 900 },
            new() { id = 4, name = "Top", layer = 4, thickness = 300, autoPileSort = 1, mutexed = 1 },
        ];
        StaticTableDao<TablePage>.dicKeyString = [];
        StaticTableDao<TableResource>.dicKeyInt = [];
        var root = new Node("UIRoot", new Node("GameMain", Scene.Keep));
        root.AddBox();
        new Node("UICamera", root).Add<Camera>().Root = root;
        Pages.InitAsset();
        Log.Written += Note;
        root.Add<LateFrames>();
    }

    /// <summary>In the game its main component does this.</summary>
    sealed class LateFrames : Component
    {
        protected override void OnLateFrame() => UIManager.Instance.OnLateUpdate(Clock.Delta);
    }

    void Note(string message, string stack, LogLevel level)
    {
        if (level is LogLevel.Error or LogLevel.Exception) errors.Add(message + "\n" + stack);
    }

    /// <summary>What went wrong since the last question.</summary>
    public string TakeErrors()
    {
        var all = string.Join('\n', errors);
        errors.Clear();
        return all;
    }

    static void AddContent()
    {
        LayoutNames.Add();
        ReadAll("layouts", "*.layout", AssetSystem.Layouts.Add);
        ReadAll("clips", "*" + ClipLibrary.Extension, Animator.Library.Add);
        Animator.Library.Finish(e => throw e);
    }

    static void ReadAll(string folder, string files, Action<string, string> add)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(Repository.Root, "content", folder), files, SearchOption.AllDirectories))
            add(File.ReadAllText(file), Path.GetFileName(file));
    }

    public TablePage Row(
        string id, string page = null, int layer = 2, int pile = 0, int pileMutexed = 2, int style = 0, bool keep = false, bool temporary = false) =>
        StaticTableDao<TablePage>.dicKeyString[id] = new()
        {
            id = id, ObjectCtrl = page ?? id, layer = layer, pileType = pile, pileMutexed = pileMutexed, showStyle = style, dontDestroy = keep,
            isTemporaryPage = temporary,
        };

    /// <summary>Lets code ask for a template by a number.</summary>
    public void Part(int id, string template) => StaticTableDao<TableResource>.dicKeyInt[id] = new() { id = id, path = "UI/" + template };

    /// <summary>Builds a layout below the interface's root, so that its components live.</summary>
    public Node Show(string layout)
    {
        var library = AssetSystem.Layouts;
        var name = "Test" + Guid.NewGuid().ToString("N");
        library.Add($"part {name}\n" + string.Join('\n', layout.Split('\n').Select(l => "  " + l)), name);
        var node = library.Build(name);
        node.SetParent(Pages.mPageRoot);
        return node;
    }

    public void Run(float seconds)
    {
        for (float t = 0; t < seconds - Frame / 2; t += Frame) Loop.Step(Frame);
    }

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) Loop.Step(Frame);
    }

    public void Press(Node node)
    {
        Pointer.Press(Camera.PixelOf(node));
        Frames(1);
    }

    public void Release(Node node, Vector2 moved = default)
    {
        Pointer.Release(Camera.PixelOf(node) + moved);
        Frames(1);
    }

    /// <summary>Presses and releases; the button's click comes two frames later.</summary>
    public void Tap(Node node)
    {
        Press(node);
        Release(node);
    }

    public void Drag(Node node, Vector2 way, int steps = 10)
    {
        var from = Camera.PixelOf(node);
        Pointer.Press(from);
        for (int i = 1; i <= steps; i++)
        {
            Frames(1);
            Pointer.Move(from + way * i / steps);
        }
        Frames(2);
        Pointer.Release(from + way);
        Frames(1);
    }

    public void Dispose()
    {
        Log.Written -= Note;
        restore();
        Loop.Reset();
        GameMain.Reset();
    }
}
