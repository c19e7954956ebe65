using System.Numerics;
using static Yunfan.Game.ZOEffectDefines;

namespace Yunfan.Game;

/// <summary>The request for a configured flight: what flies (an effect, a record's node or a node), from where, and where to.</summary>
public sealed class ZOFlyQuickContext
{
    static readonly ObjectPool<ZOFlyQuickContext> _ZOFlyQuickContextPool = new();

    public E_CreateType pCreateType;
    public int pResOrEffectID;
    public ZOFlyBasicVo pMoveVo;
    public Node pTsf;
    public Vector3 pBeginPos, pEndPos, pEndRot;
    public Action pEndCallback;
    public Vector3 pBaseScale = Vector3.One;
    bool _isFlyInit;

    /// <summary>The node that moves.</summary>
    public Node Flying => pMoveVo?.pTsf ?? pTsf;

    public static ZOFlyQuickContext Get() => _ZOFlyQuickContextPool.Get();

    public void Release()
    {
        Clear();
        _ZOFlyQuickContextPool.Release(this);
    }

    public ZOFlyQuickContext SetData(E_CreateType createType, int resOrEffectID, Vector3 beginPos, Vector3 endPos)
    {
        Clear();
        (pCreateType, pResOrEffectID, pBeginPos, pEndPos) = (createType, resOrEffectID, beginPos, endPos);
        return this;
    }

    public ZOFlyQuickContext SetData(ZOFlyBasicVo moveVo, Vector3 endPos)
    {
        Clear();
        (pMoveVo, pEndPos) = (moveVo, endPos);
        return this;
    }

    public ZOFlyQuickContext SetData(Node tsf, Vector3 endPos)
    {
        Clear();
        (pTsf, pEndPos) = (tsf, endPos);
        return this;
    }

    public void Clear()
    {
        (pResOrEffectID, pMoveVo, pTsf, pEndCallback) = (0, null, null, null);
        pBeginPos = default;
        pEndPos = default;
        pEndRot = default;
        pBaseScale = Vector3.One;
        _isFlyInit = false;
    }

    /// <summary>Creates the node that carries the effect, if an effect flies. Only the first call counts.</summary>
    public void FlyPreInit(int sortingOrder)
    {
        if (_isFlyInit) return;
        _isFlyInit = true;
        if (pResOrEffectID >= 1)
        {
            var carrier = ZOFlyQuickMoveVo.Get();
            carrier.Init(pCreateType, pResOrEffectID, pBeginPos, sortingOrder);
            pMoveVo = carrier;
        }
        if (Flying is { Alive: true } node) pBaseScale = node.LocalScale;
    }
}
