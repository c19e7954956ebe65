using System.Numerics;
using static Yunfan.Game.ZOEffectDefines;

namespace Yunfan.Game;

/// <summary>
/// The wish for an effect: fill it, hand it to <see cref="ZOEffectMgr.CreateEffect"/>, release it. The returned uuid is what stays.
/// </summary>
public sealed class ZOEffectContext : IPoolRecord
{
    public int pEffectID { get; private set; }
    public int pResID { get; private set; }
    public E_CreateType pCreateType { get; private set; }
    public Node pTsfSelf { get; private set; }
    public Node pTsfTarget { get; private set; }
    public Vector3 pInitPos { get; private set; }
    public Vector3 pPosOffset { get; set; }
    public float pResModeDurTime { get; private set; }
    public float pResModeDelayTime { get; private set; }
    public float pInitEffectScale { get; private set; } = 1;
    public Vector3 pInitScaleV3 { get; private set; } = Vector3.One;
    public Vector3 pInitEulerAngle { get; private set; }
    public int pSortingOrder { get; private set; }
    public bool pForceDontBindTsfDestroy { get; set; }
    public E_SortLayerType pSortLayerType { get; private set; }
    /// <summary>Draws the effect from a node of its own sorting, shared by all effects of the same place.</summary>
    public bool pSpecificCanvasSortingOrder { get; set; }
    public Vector3[] pLineRendererPosList { get; private set; }

    ZOEffectVo _effectVo;

    public static ZOEffectContext Get() => CommonPoolHelper.Instance.Get<ZOEffectContext>();

    public void Release()
    {
        Clear();
        CommonPoolHelper.Instance.Release(this);
    }

    public void Clear() => (pLineRendererPosList, _effectVo, pTsfSelf, pTsfTarget) = (null, null, null, null);

    public ZOEffectContext SetDataByEffectID(int effectID, Node tsfSelf = null, Node tsfTarget = null, Vector3? initPos = null,
        float initEffectScale = 1, Vector3? initScaleV3 = null, Vector3? initEulerAngle = null, bool forceDontBindTsfDestroy = false,
        int sortingOrder = 0, E_SortLayerType sortLayerType = E_SortLayerType.theDefault, bool specificCanvasSortingOrder = false)
    {
        (pCreateType, pEffectID, pResID, pResModeDurTime) = (E_CreateType.effectConfig, effectID, 0, 0);
        return Set(tsfSelf, tsfTarget, initPos, initEffectScale, initScaleV3, initEulerAngle, forceDontBindTsfDestroy, sortingOrder, sortLayerType,
            specificCanvasSortingOrder);
    }

    public ZOEffectContext SetDataByResID(int resID, Node tsfParent = null, Node tsfTarget = null, Vector3? initPos = null, float durTime = 0,
        float initEffectScale = 1, Vector3? initScaleV3 = null, Vector3? initEulerAngle = null, bool forceDontBindTsfDestroy = false,
        int sortingOrder = 0, E_SortLayerType sortLayerType = E_SortLayerType.theDefault, bool specificCanvasSortingOrder = false)
    {
        (pCreateType, pEffectID, pResID, pResModeDurTime) = (E_CreateType.directResID, 0, resID, durTime);
        return Set(tsfParent, tsfTarget, initPos, initEffectScale, initScaleV3, initEulerAngle, forceDontBindTsfDestroy, sortingOrder, sortLayerType,
            specificCanvasSortingOrder);
    }

    ZOEffectContext Set(Node self, Node target, Vector3? position, float effectScale, Vector3? scale, Vector3? euler, bool dontEndWithNode, int order,
        E_SortLayerType layer, bool ownCanvas)
    {
        pTsfSelf = self;
        pTsfTarget = target;
        pInitPos = position ?? default;
        pPosOffset = default;
        pResModeDelayTime = 0;
        (pInitEffectScale, pInitScaleV3, pInitEulerAngle) = (effectScale, scale ?? Vector3.One, euler ?? default);
        (pForceDontBindTsfDestroy, pSortingOrder, pSortLayerType, pSpecificCanvasSortingOrder) = (dontEndWithNode, order, layer, ownCanvas);
        return this;
    }

    public void SetResModeDelayTime(float seconds) => pResModeDelayTime = seconds;
    public void SetPosOffset(Vector3 offset) => pPosOffset = offset;
    public void SetSortingOrder(int order) => pSortingOrder = order;
    public void SetLineRendererPosList(Vector3[] points) => pLineRendererPosList = points;

    // ---- After the effect was created ----

    public ZOEffectVo GetEffectVo() => _effectVo;
    public void SetEffectVo(ZOEffectVo vo) => _effectVo = vo;
    public Node GetFirstEffectTransform() => _effectVo?.GetFirstEffectTransform();
    public T GetEffectComponent<T>() where T : class => GetFirstEffectTransform()?.Get<T>();
}
