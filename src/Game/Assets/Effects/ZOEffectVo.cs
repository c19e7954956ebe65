using System.Numerics;
using static Yunfan.Game.ZOEffectDefines;

namespace Yunfan.Game;

/// <summary>
/// One run of an effect. The manager keeps and reuses it; everybody else knows only the uuid of the run. It shows its templates inside
/// their times and lets them follow the node that it is bound to.
/// </summary>
public sealed class ZOEffectVo(ZOEffectConfigVo _effectConfig)
{
    /// <summary>One template, and how it stands in this run.</summary>
    sealed class DataProc
    {
        public ZOEffectConfigVo.MouldInfo pMouldInfo;
        public UIEffectCtrl pEffectCtrl;
        public Vector3 pInitScale, pInitEulerAngle, pPosBornOffset;
        public string pLayer;

        public Node Node => pEffectCtrl ? pEffectCtrl.Node : null;
    }

    static int s_uuid_seed;

    readonly List<DataProc> _effectMouldList = [];
    float _localTime, _mainStartTime, _mainEndTime, _configEndTime;
    bool _isSoundPlayed, _bHasBindTsf;
    Node _bindTsf, _tsfTarget;
    Vector3 _posOffset;
    long _uuid;

    public bool pIsPlaying { get; private set; }
    public E_CreateType pCreateType => _effectConfig.pCreateType;
    public int pEffectID => _effectConfig.pMainInfo.pID;
    public int pResID => _effectConfig.pDirectResID;

    /// <summary>False when a scene has taken some of its templates with it.</summary>
    public bool IsWhole => _effectMouldList.TrueForAll(static m => m.pEffectCtrl);

    /// <summary>The config was reloaded while it ran: it plays out as it began, and the next run is made anew.</summary>
    public bool IsOutdated { get; set; }

    public long GetUUID() => _uuid;
    public UIEffectCtrl GetFirstEffectCtrl() => _effectMouldList.Count > 0 ? _effectMouldList[0].pEffectCtrl : null;
    public Node GetFirstEffectTransform() => GetFirstEffectCtrl() is { Alive: true } ctrl ? ctrl.Node : null;
    /// <summary>It would not end by itself in any time that matters.</summary>
    public bool IsEternal() => _mainEndTime - _mainStartTime >= 3600;

    /// <summary>Takes the templates that the instance keeps from then on.</summary>
    public void InitData()
    {
        var config = _effectConfig;
        ReleaseMouldList();
        float longest = 0;
        bool timed = config.pMainInfo.pIsConfigureTime;
        foreach (var mould in config.pMouldInfoList)
        {
            timed |= mould.pTimeinfo.pIsConfigureTime;
            try
            {
                var ctrl = ZOEffectMgr.Instance.GetEffectObjByResIDFromPool(mould.pResID);
                ctrl.Node.Active = false;
                longest = MathF.Max(longest, ctrl.pDurationTime);
                _effectMouldList.Add(new() { pMouldInfo = mould, pEffectCtrl = ctrl });
            }
            catch (InvalidOperationException e) { ZOLogger.LogError(E_ZOLogType.effect, e.Message); }
        }
        _configEndTime = longest > 0 && !timed ? longest : config.pMainInfo.pEndTime;
    }

    public void ReleaseMouldList()
    {
        foreach (var mould in _effectMouldList) ZOEffectMgr.Instance.SaveEffectObjToPool(mould.pMouldInfo.pResID, mould.pEffectCtrl);
        _effectMouldList.Clear();
    }

    /// <summary>Begins a new run; its templates show from the next frame on.</summary>
    public long SetData(ZOEffectContext context)
    {
        _uuid = ++s_uuid_seed;
        _posOffset = context.pPosOffset;
        (_mainStartTime, _mainEndTime) = (_effectConfig.pMainInfo.pStartTime, _configEndTime);
        if (pCreateType == E_CreateType.directResID)
        {
            float delay = MathF.Max(context.pResModeDelayTime, 0);
            (_mainStartTime, _mainEndTime) = (0, context.pResModeDurTime > 0 ? context.pResModeDurTime + delay : _configEndTime);
            foreach (var mould in _effectMouldList) mould.pMouldInfo.pTimeinfo = new(delay, _mainEndTime, false);
        }
        Bind(context);
        var position = (_bindTsf ? _bindTsf.Position : context.pInitPos) + _posOffset;
        foreach (var mould in _effectMouldList)
            if (mould.Node) Place(mould, context, position);
        (_localTime, _isSoundPlayed, pIsPlaying) = (0, false, true);
        return _uuid;
    }

    void Bind(ZOEffectContext context)
    {
        var bind = _effectConfig.pBindPointInfo;
        _bindTsf = bind.pBindType switch
        {
            E_EffectBindType.self => context.pTsfSelf,
            E_EffectBindType.hero => MTMgr.Instance.GetTsfEffectBindHero(),
            E_EffectBindType.monster => MTMgr.Instance.GetTsfEffectBindMonster(),
            E_EffectBindType.grid => MTMgr.Instance.GetTsfEffectBindGrid(),
            _ => null,
        };
        if (_bindTsf && !string.IsNullOrEmpty(bind.pBindName))
        {
            if (Utils.FindFunc(_bindTsf, bind.pBindName) is { } point) _bindTsf = point;
            else ZOLogger.LogWarning(E_ZOLogType.effect, "特效【{0}】在【{1}】中未找到绑定节点【{2}】", pEffectID, _bindTsf.Name, bind.pBindName);
        }
        _tsfTarget = context.pTsfTarget;
        _bHasBindTsf = _bindTsf && !context.pForceDontBindTsfDestroy && !bind.pDontDestroyAfterBindDestroy;
    }

    void Place(DataProc mould, ZOEffectContext context, Vector3 position)
    {
        var (node, ctrl) = (mould.Node, mould.pEffectCtrl);
        int order = context.pSortingOrder + mould.pMouldInfo.pSortingOrderInfo.pOffset;
        var parent = ZOEffectMgr.Instance.GetParent(_bindTsf, context.pSpecificCanvasSortingOrder, order, context.pSortLayerType);
        if (parent != node.Parent) node.SetParent(parent);
        node.Active = false;
        (mould.pInitScale, mould.pInitEulerAngle) = (context.pInitScaleV3, context.pInitEulerAngle);
        var born = mould.pMouldInfo.pBornOffset;
        mould.pPosBornOffset = Utils.GetRandomOffset(born.pOffsetX, born.pOffsetY, born.pOffsetZ);
        node.Position = position + mould.pPosBornOffset;
        node.LocalScale = mould.pInitScale;
        node.WorldEuler = mould.pInitEulerAngle + _effectConfig.pRotInfo.pEulerAngleOffset;
        ctrl.SetScale(new(context.pInitEffectScale));
        if (context.pSortingOrder > 0) ctrl.SetSortingOrder(order, ZOEffectHelper.ZOEffectSortLayerTypeToLayerName(context.pSortLayerType));
        if (_bindTsf && mould.pLayer != _bindTsf.Layer) LayerManager.ChangeChildLayer(node, mould.pLayer = _bindTsf.Layer);
        if (context.pLineRendererPosList is { Length: > 0 } points)
            foreach (var line in node.GetAllInChildren<Line>(inactive: true))
                line.Points = Array.ConvertAll(points, static p => new Vector2(p.X, p.Y));
    }

    /// <summary>False when the run is over.</summary>
    public bool Tick(float dt)
    {
        if (!pIsPlaying) return false;
        float t = _localTime;
        if (t >= _mainStartTime && t <= _mainEndTime)
        {
            foreach (var mould in _effectMouldList)
            {
                if (!mould.Node) continue;
                Show(mould, t);
                if (_bindTsf) Follow(mould);
            }
            PlaySound();
        }
        _localTime += dt;
        if (_bHasBindTsf && !_bindTsf)
        {
            if (GMVerboseLog.IsVerboseLog(E_SystemID.Effect))
                ZOLogger.Log(E_ZOLogType.effect, "特效Verbose: <color=#faff1a> {0} 绑定的节点 被销毁，特效也因此被 提前销毁</color>", Describe(" "));
            pIsPlaying = false;
        }
        return t <= _mainEndTime;
    }

    static void Show(DataProc mould, float t)
    {
        var time = mould.pMouldInfo.pTimeinfo;
        if (mould.Node.Active)
        {
            if (t < time.pStartTime || t > time.pEndTime) mould.Node.Active = false;
        }
        else if (t >= time.pStartTime && t < time.pEndTime)
        {
            mould.Node.Active = true;
            mould.pEffectCtrl.Reset();
        }
    }

    void Follow(DataProc mould)
    {
        var (bind, node) = (_effectConfig.pBindPointInfo, mould.Node);
        if (bind.pLockPosition) node.Position = _bindTsf.Position + _posOffset + mould.pPosBornOffset;
        if (bind.pLockScale)
        {
            node.LocalScale = _bindTsf.LocalScale * mould.pInitScale;
            mould.pEffectCtrl.SetScale(_bindTsf.LocalScale);
        }
        var offset = _effectConfig.pRotInfo.pEulerAngleOffset + mould.pInitEulerAngle;
        if (_tsfTarget && bind.pRotateToTarget)
        {
            var way = _tsfTarget.Position + _posOffset - _bindTsf.Position;
            node.WorldEuler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X))) + offset;
        }
        else if (bind.pLockRotation) node.WorldEuler = _bindTsf.WorldEuler + offset;
    }

    void PlaySound()
    {
        if (_isSoundPlayed) return;
        _isSoundPlayed = true;
        int sound = _effectConfig.pSoundInfo.pID;
        if (sound > 0) AudioManager.Instance.PlaySoundWithTimeScale(sound, GlobalManager.GetTimeScale());
    }

    /// <summary>Leaves the effect where it is; it runs to its end.</summary>
    public void RemoveBindTsf() => (_bindTsf, _bHasBindTsf) = (null, false);

    /// <summary>Ends the run at once. The templates stay with the instance.</summary>
    public void Clear()
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.MatchThree_AboutRelease))
            ZOLogger.Log(E_ZOLogType.effect, "回收相关Verbose, <color=#F05B72>清除特效：</color>{0}", Describe());
        _uuid = 0;
        _localTime = 0;
        _bindTsf = null;
        _tsfTarget = null;
        pIsPlaying = false;
        foreach (var mould in _effectMouldList)
            if (mould.Node) mould.Node.Active = false;
    }

    public string Describe(string colon = "：") => pCreateType == E_CreateType.directResID
        ? $"资源ID{colon}{pResID} ( {AssetPoolHelper.GetResourceNameByResID(pResID)} )"
        : $"特效ID{colon}{pEffectID} ( {_effectConfig.pMainInfo.pName} )";
}
