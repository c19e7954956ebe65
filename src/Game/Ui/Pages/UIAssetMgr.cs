namespace Yunfan.Game;

/// <summary>Keeps widgets for screens that are no pages, such as the battle's marks and the city's joystick.</summary>
public sealed class UIAssetMgr : Component
{
    /// <summary>Where widgets stand in use, when nobody says otherwise, and at rest.</summary>
    public Node _tsfCtrl;

    readonly AssetPoolHelper _assetPoolHelper = new();

    public static UIAssetMgr Instance { get; private set; }

    protected override void OnCreated() => Instance = this;
    protected override void OnDisposed() => Instance = null;

    Node Home => _tsfCtrl ? _tsfCtrl : Node;

    public T GetObj<T>(int resID, Node tsfParent = null) where T : Component, new()
    {
        _assetPoolHelper.GetObjFromPool<T>(resID, tsfParent ? tsfParent : Home, Home, out var widget);
        return widget;
    }

    public void SaveObj(Node node) => _assetPoolHelper.SaveObjToPool(node);
}
