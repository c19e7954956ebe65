using static Yunfan.Game.ZOEffectDefines;

namespace Yunfan.Game;

/// <summary>
/// Lets a layout put an effect on a node of a page. <see cref="ZOEffectParentCtrl"/> plays it, by its number or at the events of a clip.
/// </summary>
public sealed class ZOEffectCtrl : Component
{
    /// <summary>Its number below its parent; below 1 the parent gives one.</summary>
    public int pCtrlUUID;
    public int pResID;
    /// <summary>Also while the node can't be seen.</summary>
    public bool pForceCreate = true;
    public E_SortLayerType pSortLayerType;
    /// <summary>Added to the page's own order.</summary>
    public int pRelativeDepth;
    /// <summary>The events of the clips on the parent's node at which the effect begins anew, and those at which it ends.</summary>
    public int[] PlayAt = [], ClearAt = [];

    readonly List<long> _effectUUIDList = [];
    int _basicDepth;

    /// <summary>Counts for effects that are added from now on.</summary>
    public void SetBasicDepth(int depth) => _basicDepth = depth;

    public void PlayEffect()
    {
        ClearAllEffect();
        AddEffect();
    }

    public void AddEffect()
    {
        if (pResID <= 0 || (!pForceCreate && !Node.ActiveInScene)) return;
        var context = ZOEffectContext.Get().SetDataByResID(pResID, Node, sortingOrder: pRelativeDepth + _basicDepth, sortLayerType: pSortLayerType);
        _effectUUIDList.Add(ZOEffectMgr.Instance.CreateEffect(context));
        context.Release();
    }

    public void ClearAllEffect()
    {
        if (_effectUUIDList.Count == 0) return;
        ZOEffectMgr.Instance.RemoveEffect(_effectUUIDList);
        _effectUUIDList.Clear();
    }

    protected override void OnDisposed() => ClearAllEffect();
}

/// <summary>Gathers the effects below it, gives them numbers and the page's order, and plays them.</summary>
public sealed class ZOEffectParentCtrl : Component, IBasicDepth, IClipListener
{
    readonly SortedDictionary<int, ZOEffectCtrl> _effectCtrlDic = [];

    public IEnumerable<ZOEffectCtrl> pEffectCtrlList => _effectCtrlDic.Values;

    protected override void OnCreated() => FindEffectChildren();

    /// <summary>Numbers that are written down stay; of two equal ones the later gets a new one, as those without do.</summary>
    public void FindEffectChildren()
    {
        _effectCtrlDic.Clear();
        var others = new List<ZOEffectCtrl>();
        foreach (var ctrl in Node.GetAllInChildren<ZOEffectCtrl>(inactive: true))
            if (ctrl.pCtrlUUID < 1 || !_effectCtrlDic.TryAdd(ctrl.pCtrlUUID, ctrl)) others.Add(ctrl);
        int last = _effectCtrlDic.Keys.LastOrDefault();
        foreach (var ctrl in others)
        {
            ctrl.pCtrlUUID = ++last;
            _effectCtrlDic[ctrl.pCtrlUUID] = ctrl;
        }
    }

    public void SetBasicDepth(int depth)
    {
        foreach (var ctrl in _effectCtrlDic.Values) ctrl.SetBasicDepth(depth);
    }

    public void OnAnimation(int number)
    {
        foreach (var ctrl in _effectCtrlDic.Values)
        {
            if (ctrl.ClearAt.Contains(number)) ctrl.ClearAllEffect();
            if (ctrl.PlayAt.Contains(number)) ctrl.PlayEffect();
        }
    }

    public void ZOParentPlayEffect(int id) => _effectCtrlDic.GetValueOrDefault(id)?.PlayEffect();
    public void ZOParentAddEffect(int id) => _effectCtrlDic.GetValueOrDefault(id)?.AddEffect();
    public void ZOParentClearAllEffectByUUID(int id) => _effectCtrlDic.GetValueOrDefault(id)?.ClearAllEffect();

    public void ZOParentClearAllEffect()
    {
        foreach (var ctrl in _effectCtrlDic.Values) ctrl.ClearAllEffect();
    }
}
