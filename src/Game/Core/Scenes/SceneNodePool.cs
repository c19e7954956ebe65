using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Keeps copies of templates, by path, for reuse: they are parked switched off in place of being destroyed. What has not been asked for
/// in a long time goes.
/// </summary>
public class SceneNodePool(string name)
{
    const int perCount = 999;
    const float CheckInterval = 3.1f, KeepTime = 200;
    static readonly Vector3 OutOfSight = new(10000, 0, 0);

    sealed class Shelf
    {
        public readonly Queue<Node> Parked = new();
        public Node Template;
        public bool Loaded;
        public double LastUse;
    }

    readonly Dictionary<string, Shelf> shelves = [];
    readonly Node poolParent = new(name, Scene.Keep);
    double checkTime;

    public string Name => name;

    Shelf ShelfOf(string path) => shelves.TryGetValue(path, out var shelf) ? shelf : shelves[path] = new();

    /// <summary>An active copy, far out of sight; place it where you want it. Null when there is no such template.</summary>
    public Node Get(string path, Node parent = null)
    {
        var shelf = ShelfOf(path);
        Node node = null;
        while (!node && shelf.Parked.TryDequeue(out node)) { }
        if (!node)
        {
            if (!shelf.Loaded) (shelf.Template, shelf.Loaded) = (AssetSystem.Instance.LoadAsset<Node>(path), true);
            if (!shelf.Template) return null;
            node = shelf.Template.Copy(parent ?? poolParent);
            node.Name = path;
        }
        shelf.LastUse = Clock.Now;
        node.Active = true;
        node.Position = OutOfSight;
        node.LocalScale = Vector3.One;
        return node;
    }

    /// <summary>Parks a copy that is no longer needed.</summary>
    public void Cache(string path, Node node, Node parent = null)
    {
        if (!node) return;
        node.SetParent(parent ?? poolParent);
        node.Active = false;
        var parked = ShelfOf(path).Parked;
        if (parked.Contains(node)) return;
        if (parked.Count >= perCount) node.Destroy();
        else parked.Enqueue(node);
    }

    public void CheckCacheDelete()
    {
        if (Clock.Now - checkTime <= CheckInterval) return;
        checkTime = Clock.Now;
        foreach (var shelf in shelves.Values)
            if (Clock.Now - shelf.LastUse > KeepTime) Empty(shelf);
    }

    static void Empty(Shelf shelf)
    {
        while (shelf.Parked.TryDequeue(out var node)) node.Destroy();
    }

    public void Release()
    {
        foreach (var shelf in shelves.Values) Empty(shelf);
        shelves.Clear();
        poolParent.Destroy();
    }
}
