using static Yunfan.Game.ZOEffectDefines;

namespace Yunfan.Game;

/// <summary>Something that flies. Its uuid tells holders whether it is still the thing that they sent off.</summary>
public class ZOFlyBasicVo
{
    protected static long s_uuidSeed;

    public long pUUID;
    public Node pTsf;

    public void ResetUUID() => pUUID = ++s_uuidSeed;

    public virtual void Release() => Clear();
    public virtual void Clear() => pUUID = 0;
    /// <summary>A step of the flight begins, or is done; the id is the one that the step was given.</summary>
    public virtual void MoveBeginCallback(int id) { }
    public virtual void MoveDoneCallback(int id) { }
}

/// <summary>A node that carries one effect along. Both are used again.</summary>
public sealed class ZOFlyQuickMoveVo : ZOFlyBasicVo
{
    static readonly ObjectPool<ZOFlyQuickMoveVo> _ZOFlyQuickMoveVoPool = new();

    long _effectUUID;

    public static ZOFlyQuickMoveVo Get()
    {
        var vo = _ZOFlyQuickMoveVoPool.Get();
        vo.ResetUUID();
        if (!vo.pTsf) vo.pTsf = new Node("zoFlyQuick", GameNode.pEffectRoot) { Layer = LayerManager.UI };
        // The last flight may have left it large or turned.
        (vo.pTsf.LocalScale, vo.pTsf.LocalEuler, vo.pTsf.Active) = (System.Numerics.Vector3.One, default, true);
        return vo;
    }

    public void Init(E_CreateType createType, int id, System.Numerics.Vector3 beginPos, int sortingOrder)
    {
        if (id < 1) return;
        pTsf.Position = beginPos;
        var context = ZOEffectContext.Get();
        // By resource id the effect stays at the beginning while the carrier goes on; the effect config can let one follow.
        if (createType == E_CreateType.directResID) context.SetDataByResID(id, initPos: beginPos, sortingOrder: sortingOrder);
        else context.SetDataByEffectID(id, pTsf, sortingOrder: sortingOrder);
        _effectUUID = ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }

    public override void Clear()
    {
        base.Clear();
        ZOEffectMgr.Instance.RemoveEffect(_effectUUID);
        _effectUUID = 0;
    }

    public override void Release()
    {
        Clear();
        if (pTsf) pTsf.Active = false;
        _ZOFlyQuickMoveVoPool.Release(this);
    }
}
