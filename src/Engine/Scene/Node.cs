using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>
/// One thing in the scene: a place, an order among its siblings, and components. Positions are in the parent's units, y upwards;
/// z only decides what covers what. A node without a parent is loose: it has no life until it is put into the scene.
/// </summary>
public sealed partial class Node : EngineObject
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true;
    Node parent;
    bool isSceneRoot;

    public string Name;
    /// <summary>A mark by which others find the node, whatever its name.</summary>
    public string Tag = "";
    /// <summary>The render layer's name; see <see cref="SetLayer"/> for a whole branch.</summary>
    public string Layer = "UI";

    public Node(string name = "Node", Node parent = null)
    {
        Name = name;
        if (parent != null) SetParent(parent);
    }

    internal static Node SceneRoot(string name) => new(name) { isSceneRoot = true, ActiveInScene = true };

    // ---- Tree ----

    public IReadOnlyList<Node> Children => children;
    public int ChildCount => children.Count;
    internal ReadOnlySpan<Node> ChildSpan => CollectionsMarshal.AsSpan(children);

    public Node Parent
    {
        get => parent;
        set => SetParent(value);
    }

    /// <summary>Moves the node under another one, last among its children. It keeps its local place, or its place in the world.</summary>
    public void SetParent(Node to, bool keepWorld = false)
    {
        if (!Alive || to is { Alive: false } || ReferenceEquals(to, parent)) return;
        for (var n = to; n is not null; n = n.parent)
            if (ReferenceEquals(n, this)) throw new ArgumentException($"{Path} cannot be moved below itself");
        var world = keepWorld ? (Position, WorldScale, WorldRotation) : default;
        parent?.children.Remove(this);
        parent = to;
        to?.children.Add(this);
        MarkMoved();
        if (keepWorld)
        {
            (Position, WorldScale, WorldRotation) = world;
        }
        foreach (var c in new Walk<Component>(components)) c.CallParentChanged();
        RefreshActive();
    }

    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent is null) return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
        }
    }

    public void SetFirst() => SiblingIndex = 0;
    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>The names from the root down, for messages and look-ups.</summary>
    public string Path => parent is null or { isSceneRoot: true } ? Name : parent.Path + "/" + Name;

    /// <summary>The child of this name or "path/of/names", inactive ones included; null when there is no such child.</summary>
    public Node Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.children.Find(c => c.Name == name);
            if (at is null) return null;
        }
        return at;
    }

    /// <summary>The first node of this name anywhere below, depth first.</summary>
    public Node FindDeep(string name)
    {
        foreach (var c in children)
            if ((c.Name == name ? c : c.FindDeep(name)) is { } found) return found;
        return null;
    }

    /// <summary>This node and everything below it, parents before children.</summary>
    public IEnumerable<Node> Branch(bool inactive = true)
    {
        var open = new Stack<Node>([this]);
        while (open.TryPop(out var node))
        {
            if (!inactive && !node.active) continue;
            yield return node;
            for (int i = node.children.Count - 1; i >= 0; i--) open.Push(node.children[i]);
        }
    }

    public void SetLayer(string layer)
    {
        foreach (var n in Branch()) n.Layer = layer;
    }

    // ---- Life ----

    /// <summary>The node's own switch.</summary>
    public bool Active
    {
        get => Alive && active;
        set
        {
            if (active == value || !Alive) return;
            active = value;
            RefreshActive();
        }
    }

    /// <summary>True when the node and all above it are active and stand in the scene.</summary>
    public bool ActiveInScene { get; private set; }

    void RefreshActive()
    {
        bool now = isSceneRoot || (Alive && active && parent is { ActiveInScene: true });
        if (now == ActiveInScene) return;
        ActiveInScene = now;
        // Callbacks may add, remove and switch nodes: leave when the state has changed meanwhile.
        foreach (var c in new Walk<Component>(components))
        {
            c.Refresh();
            if (ActiveInScene != now) return;
        }
        foreach (var n in new Walk<Node>(children))
        {
            n.RefreshActive();
            if (ActiveInScene != now) return;
        }
    }

    /// <summary>Takes the node and all below it out of the game at the end of this frame.</summary>
    public void Destroy()
    {
        if (Alive && !isSceneRoot) Scene.DestroyLater(this);
    }

    /// <summary>Destroys all children. They leave at once, so that the number of children is right for what follows.</summary>
    public void DestroyChildren()
    {
        foreach (var c in new Walk<Node>(children))
        {
            c.SetParent(null);
            c.DestroyNow();
        }
    }

    internal void DestroyNow()
    {
        if (!Alive) return;
        active = false;
        RefreshActive();
        foreach (var n in new Walk<Node>(children)) n.DestroyNow();
        foreach (var c in new Walk<Component>(components)) c.Dispose();
        parent?.children.Remove(this);
        parent = null;
        Alive = false;
    }

    // ---- Components ----

    public IReadOnlyList<Component> Components => components;
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component c)
    {
        c.Node = this;
        components.Add(c);
        c.Refresh();
        return c;
    }

    internal void Remove(Component c)
    {
        c.Dispose();
        components.Remove(c);
    }

    public T Get<T>() where T : class
    {
        foreach (var c in components)
            if (c is T t) return t;
        return null;
    }

    public Component Get(Type type)
    {
        foreach (var c in components)
            if (type.IsInstanceOfType(c)) return c;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of this kind on the node itself or below it.</summary>
    public T GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !active) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var n in Branch(inactive))
            foreach (var c in n.components)
                if (c is T t) found.Add(t);
        return found;
    }

    /// <summary>The nearest component of this kind on the node itself or above it.</summary>
    public T GetInParents<T>() where T : class
    {
        for (var n = this; n is not null; n = n.parent)
            if (n.Get<T>() is { } c) return c;
        return null;
    }

    public override string ToString() => Alive ? Path : $"{Name} (destroyed)";
}
