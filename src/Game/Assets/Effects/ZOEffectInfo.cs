namespace Yunfan.Game;

/// <summary>What a place for one effect holds at the moment.</summary>
public struct ZOEffectInfo
{
    public int pID;
    public long pUUID;
    public int pSortingOrder;

    /// <summary>Makes room for an effect. False when the same one runs there already and may stay.</summary>
    public bool TryRemoveEffect(int id, int sortingOrder)
    {
        if (id < 1 || (id == pID && sortingOrder == pSortingOrder && ZOEffectMgr.Instance.IsEffectRunning(pUUID))) return false;
        ZOEffectMgr.Instance.RemoveEffect(pUUID);
        return true;
    }

    public void Clear() => this = default;
}
