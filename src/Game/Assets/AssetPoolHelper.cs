using System.Numerics;

namespace Yunfan.Game;

/// <summary>What a pooled node carries: where it belongs, in use and at rest.</summary>
public sealed class AssetPoolHelperCtrl : Component
{
    public Node pActiveParent, pRecycleParent;
    internal int resID;
    internal long uuid;
    internal bool pooled;

    public int GetResID() => resID;
    public long GetUUID() => uuid;
}

/// <summary>Keeps instances of node templates for reuse, the last returned first.</summary>
public sealed class AssetPoolHelper
{
    static readonly Dictionary<int, string> _resNameCacheDic = [];
    static long s_uuidSeed;
    readonly Dictionary<int, Stack<Node>> _objPoolDic = [];

    /// <summary>Takes an instance and shows it under its parent. True when it had to be made.</summary>
    public bool GetObjFromPool(int resID, Node activeParent, Node recycleParent, out Node obj)
    {
        obj = null;
        // A scene that was unloaded has taken its pooled nodes with it.
        if (_objPoolDic.TryGetValue(resID, out var pool))
            while (pool.TryPop(out obj) && !obj) { }
        bool created = !obj;
        if (created && !(obj = AssetSystem.Instance.LoadAndInstanceAsset<Node>(resID))) return false;
        var ctrl = obj.GetOrAdd<AssetPoolHelperCtrl>();
        if (created) (ctrl.resID, ctrl.uuid) = (resID, ++s_uuidSeed);
        (ctrl.pActiveParent, ctrl.pRecycleParent, ctrl.pooled) = (activeParent, recycleParent, false);
        obj.SetParent(activeParent);
        obj.LocalScale = Vector3.One;
        obj.Active = true;
        return created;
    }

    /// <summary>The same, and its component of this kind, which is added when it is missing.</summary>
    public bool GetObjFromPool<T>(int resID, Node activeParent, Node recycleParent, out T component) where T : Component, new()
    {
        bool created = GetObjFromPool(resID, activeParent, recycleParent, out var obj);
        component = obj?.Get<T>();
        if (!obj || component) return created;
        component = obj.Add<T>();
        return true;
    }

    /// <summary>Puts an instance to rest. What does not come from a pool, or rests already, is left alone.</summary>
    public void SaveObjToPool(Node obj)
    {
        if (!obj || obj.Get<AssetPoolHelperCtrl>() is not { pooled: false } ctrl) return;
        (ctrl.pooled, ctrl.pActiveParent) = (true, null);      // it must not keep a closed page in memory
        obj.Active = false;
        if (ctrl.pRecycleParent) obj.SetParent(ctrl.pRecycleParent);
        if (!_objPoolDic.TryGetValue(ctrl.resID, out var pool)) _objPoolDic[ctrl.resID] = pool = new();
        pool.Push(obj);
    }

    public int GetCacheCount(int resID) => _objPoolDic.TryGetValue(resID, out var pool) ? pool.Count : 0;

    public void Clear()
    {
        foreach (var obj in _objPoolDic.Values.SelectMany(p => p)) obj.Destroy();
        _objPoolDic.Clear();
    }

    /// <summary>The last part of the resource's path; empty when there is no such resource.</summary>
    public static string GetResourceNameByResID(int resID)
    {
        if (_resNameCacheDic.TryGetValue(resID, out var name)) return name;
        var path = TableDataManager.GetById<TableResource>(resID, false)?.path ?? "";
        return _resNameCacheDic[resID] = path[(path.LastIndexOf('/') + 1)..];
    }
}
