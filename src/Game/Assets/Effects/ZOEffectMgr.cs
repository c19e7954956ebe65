using static Yunfan.Game.ZOEffectDefines;

namespace Yunfan.Game;

/// <summary>
/// Plays all effects. A finished run keeps its templates and waits for the next wish of its kind, so that nothing is made while the game
/// runs.
/// </summary>
public class ZOEffectMgr : Manager<ZOEffectMgr>, IUpdate
{
    /// <summary>Effects are drawn in the units of pages; a map shows a hundred of them on one of its own.</summary>
    const float MapScale = .01f;

    readonly List<ZOEffectVo> _runningEffectList = [];
    readonly Dictionary<long, ZOEffectVo> _runningEffectDic = [];
    readonly Dictionary<int, Stack<ZOEffectVo>> _effectID_effectPoolDic = [], _resID_effectPoolDic = [];
    readonly Dictionary<int, Stack<UIEffectCtrl>> _resID_ObjPoolDic = [];
    readonly Dictionary<(Node, int, E_SortLayerType), Node> _sortinOrder_canvasTsfDic = [];
    readonly Dictionary<Camera, Node> mapRoots = [];

    public override void OnInit() => ZOEffectConfig.Instance.Init();

    public override void OnReloadConfig()
    {
        ClearEffectPool(_effectID_effectPoolDic);
        ClearEffectPool(_resID_effectPoolDic);
        foreach (var vo in _runningEffectList) vo.IsOutdated = true;
        ZOEffectConfig.Instance.Init();
    }

    public override void OnDestroy()
    {
        ZOEffectConfig.Instance.ClearConfig();
        foreach (var vo in _runningEffectList) vo.Clear();
        _runningEffectDic.Clear();
    }

    // ---- Effects ----

    /// <summary>Gives the uuid of the run, or 0 when there is no such effect.</summary>
    public long CreateEffect(ZOEffectContext context)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.MatchThree_AboutCreate)) TraceWish(context);
        try
        {
            var vo = GetEffectVo(context);
            long uuid = vo.SetData(context);
            _runningEffectList.Add(vo);
            _runningEffectDic[uuid] = vo;
            context.SetEffectVo(vo);
            return uuid;
        }
        catch (InvalidOperationException e)
        {
            ZOLogger.LogError(E_ZOLogType.effect, e.Message);
            return 0;
        }
    }

    static void TraceWish(ZOEffectContext context)
    {
        if (context?.pEffectID > 0)
            ZOLogger.Log(E_ZOLogType.effect, "创建相关Verbose, <color=#FFCF24>创建特效：特效ID：{0} </color> ( {1} )",
                context.pEffectID, ZOEffectConfig.Instance.GetEffectName(context.pEffectID));
        else if (context?.pResID > 0)
            ZOLogger.Log(E_ZOLogType.effect, "创建相关Verbose, <color=#FFCF24>创建特效：</color>资源ID：{0} ( {1} )",
                context.pResID, AssetPoolHelper.GetResourceNameByResID(context.pResID));
    }

    ZOEffectVo GetEffectVo(ZOEffectContext context)
    {
        bool direct = context?.pCreateType == E_CreateType.directResID;
        if (context != null && PoolOf(direct, direct ? context.pResID : context.pEffectID).TryPop(out var idle))
        {
            if (!idle.IsWhole) idle.InitData();
            return idle;
        }
        var config = context == null ? null : direct ? ZOEffectConfig.Instance.GetOrCreateEffectConfigByResID(context.pResID)
            : ZOEffectConfig.Instance.GetEffectConfig(context.pEffectID);
        if (config == null) throw new InvalidOperationException("[特效] 获取特效失败");
        var vo = new ZOEffectVo(config);
        vo.InitData();
        return vo;
    }

    Stack<ZOEffectVo> PoolOf(bool direct, int id)
    {
        var pools = direct ? _resID_effectPoolDic : _effectID_effectPoolDic;
        return pools.TryGetValue(id, out var pool) ? pool : pools[id] = new();
    }

    void SaveEffectVo(ZOEffectVo vo)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.MatchThree_AboutRelease))
            ZOLogger.Log(E_ZOLogType.effect, "回收相关Verbose, <color=#F05B72>回收特效：</color>{0}", vo.Describe());
        vo.Clear();
        bool direct = vo.pCreateType == E_CreateType.directResID;
        if (vo.IsOutdated) vo.ReleaseMouldList();
        else PoolOf(direct, direct ? vo.pResID : vo.pEffectID).Push(vo);
    }

    public void OnUpdate(float deltaTime)
    {
        for (int i = _runningEffectList.Count - 1; i >= 0; i--)
        {
            var vo = _runningEffectList[i];
            if (vo.Tick(deltaTime)) continue;
            _runningEffectDic.Remove(vo.GetUUID());
            _runningEffectList.RemoveAt(i);
            SaveEffectVo(vo);
        }
    }

    /// <summary>Ends an effect. Without force only one that would never end by itself; the others play out.</summary>
    public void RemoveEffect(long uuid, bool bForceRemove = true)
    {
        if (!_runningEffectDic.TryGetValue(uuid, out var vo) || !(bForceRemove || vo.IsEternal())) return;
        _runningEffectDic.Remove(uuid);
        vo.Clear();
    }

    public void RemoveEffect(List<long> uuidList, bool bForceRemove = true)
    {
        foreach (long uuid in uuidList ?? []) RemoveEffect(uuid, bForceRemove);
    }

    public int pRunningCount => _runningEffectDic.Count;
    public bool IsEffectRunning(long uuid) => _runningEffectDic.TryGetValue(uuid, out var vo) && vo.pIsPlaying;
    public bool IsHasEffectRunning(List<long> uuidList) => uuidList?.Exists(IsEffectRunning) == true;
    public Node GetEffectFirstTransform(long uuid) => _runningEffectDic.GetValueOrDefault(uuid)?.GetFirstEffectTransform();
    public void RemoveEffectBindTsf(long uuid) => _runningEffectDic.GetValueOrDefault(uuid)?.RemoveBindTsf();
    public int GetEffectDirectResID(long uuid) => _runningEffectDic.GetValueOrDefault(uuid)?.pResID ?? 0;

    static void ClearEffectPool(Dictionary<int, Stack<ZOEffectVo>> pools)
    {
        foreach (var pool in pools.Values)
            while (pool.TryPop(out var vo)) vo.ReleaseMouldList();
    }

    // ---- Templates ----

    /// <summary>A template's instance, shown. An error when there is none.</summary>
    public UIEffectCtrl GetEffectObjByResIDFromPool(int resID)
    {
        if (_resID_ObjPoolDic.TryGetValue(resID, out var pool))
            while (pool.TryPop(out var idle))
                if (idle)
                {
                    idle.Node.Active = true;
                    return idle;
                }
        var node = resID >= 1 ? AssetSystem.Instance.LoadAndInstanceAsset<Node>(resID) : null;
        if (!node) throw new InvalidOperationException($"[特效资源] 资源ID【{resID}】 创建失败");
        node.SetParent(GameNode.pEffectRoot);
        if (node.Get<UIEffectCtrl>() is { } ctrl) return ctrl;
        ZOLogger.LogWarning(E_ZOLogType.effect, "资源ID【{0}】 未找到 UIEffectCtrl 脚本", resID);
        return node.Add<UIEffectCtrl>();
    }

    public void SaveEffectObjToPool(int resID, UIEffectCtrl ctrl)
    {
        if (!ctrl) return;
        ctrl.Node.WorldEuler = default;
        ctrl.Node.Active = false;
        if (!_resID_ObjPoolDic.TryGetValue(resID, out var pool)) _resID_ObjPoolDic[resID] = pool = new();
        pool.Push(ctrl);
    }

    // ---- Where effects stand ----

    /// <summary>
    /// The node below which an effect is drawn: by the camera that shows what it is bound to, and from a canvas of its own when it asks
    /// for that.
    /// </summary>
    internal Node GetParent(Node bind, bool ownCanvas, int order, E_SortLayerType layer)
    {
        var root = RootOf(bind, layer);
        if (!ownCanvas) return root;
        if (_sortinOrder_canvasTsfDic.TryGetValue((root, order, layer), out var parent) && parent) return parent;
        parent = new Node($"EffectLayer_{layer}_{order}", root) { Layer = LayerManager.UI };
        var canvas = parent.Add<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder, canvas.SortingLayer) = (true, order, ZOEffectHelper.ZOEffectSortLayerTypeToLayerName(layer));
        return _sortinOrder_canvasTsfDic[(root, order, layer)] = parent;
    }

    Node RootOf(Node bind, E_SortLayerType layer)
    {
        var pages = GameNode.pEffectRoot;
        var camera = bind ? Camera.Of(bind) : layer == E_SortLayerType.City ? GameNode.m_MainCamera : null;
        if (!camera || camera == Camera.Of(pages)) return pages;
        if (mapRoots.TryGetValue(camera, out var root) && root) return root;
        return mapRoots[camera] = new Node("EffectRoot", camera.Shown) { LocalScale = new(MapScale, MapScale, 1) };
    }
}
