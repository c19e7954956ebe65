namespace Yunfan.Game;

/// <summary>
/// Stands on the root of a layout and of every list cell. It knows the nodes that carry a key, down to the next binder, and passes
/// on to the controller what happens to its node.
/// </summary>
public sealed class UIBinder : Component
{
    public enum UIType { PAGE = 0, ITEM = 1 }

    public UIType uiType = UIType.ITEM;
    public List<string> keyList;
    /// <summary>What the keys stand for: nodes, or components.</summary>
    public List<EngineObject> valueList;
    /// <summary>All that has a sorting order of its own, the lowest first.</summary>
    public List<UIOrder> orderList;

    /// <summary>The node that grows and shrinks when a page opens and closes; "Window" in the layout, or the root.</summary>
    public Node uianim_tsfWindow;
    public CanvasGroup uianim_canvasGroupMain;
    /// <summary>The dark ground behind a pop-up; "Mask" in the layout, on the root or beside the window.</summary>
    public Image uianim_bgMask;

    Dictionary<string, object> mProperty;

    public string signId { get; private set; } = "";
    public UIController mUICtrl { get; private set; }
    public List<IBasicDepth> pZOEffectParentCtrlList { get; private set; } = [];
    public float uianim_bgMaskDefaultAlpha { get; private set; }
    public bool uianim_bgMaskDefaultRaycastTarget { get; private set; }

    /// <summary>A bag for whatever users want to keep with the node.</summary>
    public object this[string key]
    {
        get => mProperty?.GetValueOrDefault(key);
        set => (mProperty ??= [])[key] = value;
    }

    public void OnInit(UIController controller, string sign = "") => (mUICtrl, signId) = (controller, sign);

    // ---- Look-up ----

    /// <summary>The component or node of this kind under the key; null when the layout has none.</summary>
    public T GetValueByKey<T>(string key) where T : class => (T)GetValueByKey(key, typeof(T));

    public object GetValueByKey(string key, Type kind)
    {
        if (keyList == null) MakeData();
        for (int i = 0; i < keyList.Count && i < valueList.Count; i++)
            if (keyList[i] == key && As(valueList[i], kind) is { } found) return found;
        return null;
    }

    public EngineObject GetValueByKey(string key)
    {
        if (keyList == null) MakeData();
        int at = keyList.IndexOf(key);
        return at >= 0 && at < valueList.Count ? valueList[at] : null;
    }

    static object As(EngineObject value, Type kind)
    {
        if (!value) return null;
        if (kind.IsInstanceOfType(value)) return value;
        if (value is not Node node) return null;
        return kind == typeof(Box) ? node.Box : node.Get(kind);
    }

    // ---- Preparation ----

    /// <summary>Finds everything that the binder has to know. Once for each layout; copies of its nodes take the result over.</summary>
    public void MakeData()
    {
        (keyList, valueList) = ([], []);
        foreach (var child in Node.Children) Collect(child);
        orderList = Node.GetAllInChildren<UIOrder>(inactive: true);
        foreach (var canvas in Node.GetAllInChildren<Canvas>(inactive: true))
            if (canvas.OverrideSorting && canvas.Get<UIOrder>() is null) orderList.Add(canvas.Node.Add<UIOrder>());
        orderList = [.. orderList.OrderBy(o => o.sortingOrder)];
        RefreshZOEffectParentList();
    }

    void Collect(Node node)
    {
        if (node.Get<LayoutKey>() is { } key)
            foreach (var name in key.Key.Split(','))
            {
                keyList.Add(name);
                valueList.Add(node);
            }
        // What lies below another binder belongs to that one.
        if (node.Get<UIBinder>() is not null) return;
        foreach (var child in node.Children) Collect(child);
    }

    public void RefreshZOEffectParentList() => pZOEffectParentCtrlList = Node.GetAllInChildren<IBasicDepth>(inactive: true);

    /// <summary>Makes a page's root ready to be sorted and animated.</summary>
    internal void Prepare()
    {
        if (uiType == UIType.PAGE)
        {
            Node.GetOrAdd<Canvas>().OverrideSorting = true;
            if (!uianim_tsfWindow) uianim_tsfWindow = FindWindow() ?? Node;
            if (!uianim_canvasGroupMain) uianim_canvasGroupMain = uianim_tsfWindow.GetOrAdd<CanvasGroup>();
            if (!uianim_bgMask) uianim_bgMask = (Node.Find("Mask") ?? uianim_tsfWindow.Parent?.Find("Mask"))?.Get<Image>();
            if (uianim_bgMask)
                (uianim_bgMaskDefaultAlpha, uianim_bgMaskDefaultRaycastTarget) = (uianim_bgMask.Color.A / 255f, uianim_bgMask.RaycastTarget);
        }
        if (keyList == null) MakeData();
    }

    /// <summary>The "Window" nearest to the root: frames such as PopUp keep theirs one level down, beside their dimming.</summary>
    Node FindWindow()
    {
        var open = new Queue<Node>(Node.Children);
        while (open.TryDequeue(out var node))
        {
            if (!node.Active || node.Get<UIBinder>() is not null) continue;
            if (node.Name == "Window") return node;
            foreach (var child in node.Children) open.Enqueue(child);
        }
        return null;
    }

    // ---- What happens to the node ----

    protected override void OnFirstFrame()
    {
        // The node was active before anybody led it, so this is the controller's first word of it.
        mUICtrl?.OnActivated();
        mUICtrl?.OnFirstFrame();
    }

    protected override void OnActivated() => mUICtrl?.OnActivated();
    protected override void OnDeactivated() => mUICtrl?.OnDeactivated();
    protected override void OnParentChanged() => mUICtrl?.OnParentChanged();
    protected override void OnDisposed() => mUICtrl?.OnDisposed();
}

/// <summary>Something below a page whose sorting orders start at the page's own.</summary>
public interface IBasicDepth { void SetBasicDepth(int depth); }
