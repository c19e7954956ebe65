namespace Yunfan.Game;

/// <summary>Lends out figures of heroes and monsters by their resource, and keeps all that are out moving.</summary>
public sealed class UIModelManager : Component
{
    const int GRAY_MAT_RESID = 1500000, DEFAULT_MAT_RESID = 1500001;

    static UIModelManager _instance;

    readonly AssetPoolHelper _assetPool = new();
    readonly List<MTRoleItem> _runningRoleItem = [];
    Material _defaultMat, _grayMat;

    /// <summary>Made when it is first needed, beside the interface's own root.</summary>
    public static UIModelManager Instance
    {
        get
        {
            if (_instance) return _instance;
            var node = new Node(nameof(UIModelManager), Scene.Keep);
            return _instance = node.Add<UIModelManager>();
        }
    }

    /// <summary>How the content's materials paint all figures, and those that have fallen.</summary>
    public Material GetDefaultMat() => _defaultMat ??= AssetSystem.Instance.LoadAndInstanceAsset<Material>(DEFAULT_MAT_RESID);
    public Material GetGrayMat() => _grayMat ??= AssetSystem.Instance.LoadAndInstanceAsset<Material>(GRAY_MAT_RESID);

    /// <summary>A figure below this node, idling at this place in the order of drawing; null when there is no such figure.</summary>
    public MTRoleItem CreateRoleModel(int resID, Node parent, int uiOrder)
    {
        var role = CreateRoleModelDontSetData(resID, parent);
        role?.SetData(uiOrder);
        return role;
    }

    public MTRoleItem CreateRoleModelDontSetData(int resID, Node parent)
    {
        bool created = _assetPool.GetObjFromPool<MTRoleItem>(resID, parent, Node, out var role);
        if (!role) return null;
        if (created)
        {
            role.Init(resID);
            _runningRoleItem.Add(role);
        }
        role.Node.LocalPosition = default;
        role.pIsInPool = false;
        return role;
    }

    public void RemoveRoleModel(MTRoleItem role)
    {
        if (!role) return;
        role.pIsInPool = true;
        role.Clear();
        _assetPool.SaveObjToPool(role.Node);
    }

    protected override void OnFrame()
    {
        for (int i = _runningRoleItem.Count - 1; i >= 0; i--)
        {
            var role = _runningRoleItem[i];
            if (!role) _runningRoleItem.RemoveAt(i);
            else if (!role.pIsInPool) role.OnTick(Clock.Delta, (float)Clock.Now);
        }
    }
}
