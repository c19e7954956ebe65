namespace Yunfan.Game;

/// <summary>A controller that can load its own layout and own further items. It tells them of every frame.</summary>
public class UIItem : UIController
{
    public int ResourceID;
    public bool Inited;
    public Action<UIItem> OpenComplete;
    public Node parent;
    public UIItem parentItem;
    public readonly List<UIItem> ItemList = [];
    public Canvas canvas;

    /// <summary>The fields for which a layout is made when the content has none of its own.</summary>
    protected internal virtual Type ViewType => null;

    /// <summary>Loads the layout at once and leads it.</summary>
    public void LoadAsset(Node parent, Action<UIItem> OpenComplete)
    {
        (this.parent, this.OpenComplete) = (parent, OpenComplete);
        if (UILayouts.Build(ResourceID, GetType().Name, ViewType) is { } node) LoadComplete(node);
    }

    public void LoadComplete(Node node) => OnInitAsset(node, parent);

    public override void OnInitAsset(Node node, Node parent)
    {
        base.OnInitAsset(node, this.parent);
        OnInit();
        canvas = GetComponentFromParent<Canvas>(sceneNode);
        Inited = true;
        OpenComplete?.Invoke(this);
    }

    public virtual void OnInit() { }
    public virtual void UpdateDepth() { }

    public override void OnParentChanged() => canvas = GetComponentFromParent<Canvas>(sceneNode);

    public override void OnFrame()
    {
        for (int i = 0; i < ItemList.Count; i++) ItemList[i].OnFrame();
    }

    public static T GetComponentFromParent<T>(Node node) where T : class => node?.GetInParents<T>();

    // ---- Child items ----

    /// <summary>Leads a part of this layout, found through its binder, as an item of its own.</summary>
    public T AddItem<T>(UIBinder binder) where T : UIItem, new()
    {
        var item = new T();
        item.LoadComplete(binder.Node);
        item.parent = binder.Node;
        AddItemComplete(item);
        return item;
    }

    /// <summary>Loads a further layout under a node.</summary>
    public T AddItem<T>(Node parent, int resourceID) where T : UIItem, new() => (T)AddItem(parent, resourceID, typeof(T));

    public UIItem AddItem(Node parent, int resourceID, Type type)
    {
        var item = (UIItem)Activator.CreateInstance(type);
        item.ResourceID = resourceID;
        item.LoadAsset(parent, AddItemComplete);
        return item;
    }

    /// <summary>Loads the layout that the node's <see cref="UIExtend"/> names.</summary>
    public T AddExtend<T>(Node node) where T : UIItem, new() => AddItem<T>(node, node.Get<UIExtend>()?.resourceID ?? 0);

    public virtual void AddItemComplete(UIItem item)
    {
        item.parentItem = this;
        if (!ItemList.Contains(item)) ItemList.Add(item);
    }

    public virtual void RemoveItem(UIItem item)
    {
        ItemList.Remove(item);
        item.sceneNode?.Destroy();
    }
}

/// <summary>Names the layout of a part that is loaded at this node.</summary>
public sealed class UIExtend : Component
{
    public string partName = "";
    public int resourceID;
}
