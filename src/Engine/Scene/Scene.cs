namespace Yunfan.Engine;

/// <summary>A scene that is being loaded or unloaded. Ask it once a frame, or wait for it in a routine.</summary>
public sealed class SceneRequest : IWait
{
    public bool IsDone { get; internal set; }
    /// <summary>0 to 1; exactly 1 when done.</summary>
    public float Progress { get; internal set; }
    public bool Ready => IsDone;
}

/// <summary>
/// The loaded scenes. Each has a root node; what must outlive them all stands below <see cref="Keep"/>.
/// How a scene's nodes are made is up to <see cref="Build"/>, which the game sets.
/// </summary>
public static class Scene
{
    static readonly Dictionary<string, Node> loaded = [];
    static readonly List<Node> dying = [];
    static string active = "";

    /// <summary>Fills the root of a scene of this name. False when there is no such scene.</summary>
    public static Func<string, Node, bool> Build = (_, _) => true;

    /// <summary>Raised with the scene's name after its nodes are gone.</summary>
    public static event Action<string> Unloaded;

    /// <summary>The root of all that lives on across scene loads.</summary>
    public static Node Keep { get; private set; } = Node.SceneRoot("");

    public static IEnumerable<Node> Roots => [Keep, .. loaded.Values];

    public static string Active
    {
        get => active;
        set { if (loaded.ContainsKey(value)) active = value; }
    }

    public static Node ActiveRoot => loaded.GetValueOrDefault(active) ?? Keep;
    public static bool IsLoaded(string name) => loaded.ContainsKey(name);
    public static Node RootOf(string name) => loaded.GetValueOrDefault(name);

    /// <summary>Loads the scene over the next frames; unless it is additive, it replaces all others.</summary>
    public static SceneRequest Load(string name, bool additive = false)
    {
        var request = new SceneRequest();
        Routines.Start(Keep, Loading());
        return request;

        System.Collections.IEnumerator Loading()
        {
            yield return null;
            request.Progress = .5f;
            var others = additive ? [] : loaded.Keys.ToArray();
            var root = Node.SceneRoot(name);
            if (loaded.Remove(name, out var old)) old.DestroyNow();
            loaded[name] = root;
            if (!additive || active == "") active = name;
            bool built = false;
            Guard.Run("scene " + name, () => built = Build(name, root));
            if (!built) Log.Error($"There is no scene {name}");
            foreach (var other in others)
                if (other != name) UnloadNow(other);
            request.Progress = 1;
            request.IsDone = true;
        }
    }

    public static SceneRequest Unload(string name)
    {
        var request = new SceneRequest();
        Routines.Start(Keep, Unloading());
        return request;

        System.Collections.IEnumerator Unloading()
        {
            yield return null;
            UnloadNow(name);
            request.Progress = 1;
            request.IsDone = true;
        }
    }

    static void UnloadNow(string name)
    {
        if (!loaded.Remove(name, out var root)) return;
        root.DestroyNow();
        if (active == name) active = loaded.Keys.FirstOrDefault("");
        Unloaded.Raise(null, name);
    }

    /// <summary>The active node at "root/child/..." in any scene.</summary>
    public static Node Find(string path)
    {
        foreach (var root in Roots)
            if (root.Find(path) is { ActiveInScene: true } node) return node;
        return null;
    }

    /// <summary>All active nodes with this tag, in tree order.</summary>
    public static IEnumerable<Node> FindByTag(string tag) =>
        Roots.SelectMany(r => r.Branch(inactive: false)).Where(n => n.Tag == tag && n.ActiveInScene);

    /// <summary>The first component of this kind in any scene.</summary>
    public static T Find<T>(bool inactive = false) where T : class =>
        Roots.Select(r => r.GetInChildren<T>(inactive)).FirstOrDefault(c => c is not null);

    internal static void DestroyLater(Node node) => dying.Add(node);

    internal static void FinishDestroying()
    {
        for (int i = 0; i < dying.Count; i++) dying[i].DestroyNow();
        dying.Clear();
    }

    /// <summary>Ends every scene: the program quits, or a test starts afresh.</summary>
    public static void Reset()
    {
        // What is kept goes last: the others may still make use of it, or add to it, as they go.
        foreach (var root in Roots.Reverse().ToArray()) root.DestroyNow();
        loaded.Clear();
        dying.Clear();
        active = "";
        Keep = Node.SceneRoot("");
    }
}
