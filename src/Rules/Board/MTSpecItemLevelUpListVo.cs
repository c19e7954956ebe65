namespace Yunfan.Rules;

/// <summary>The level-ups of one cell, latest first.</summary>
public sealed class MTSpecItemLevelUpListVo(CellPos pos)
{
    readonly List<MTSpecItemLevelUpVo> _itemUpLevelVoList = [];

    public CellPos pPos => pos;

    public void AppendItem(MTSpecItemLevelUpVo item)
    {
        int index = _itemUpLevelVoList.FindIndex(other => other.pHappenTime < item.pHappenTime);
        _itemUpLevelVoList.Insert(index < 0 ? _itemUpLevelVoList.Count : index, item);
    }

    /// <summary>Takes the first level-up of a kind that came after the given time, and gives its levels; 0 when there is none.</summary>
    public int TryGetSpecItemLevelUp(float happenTime, E_Stone_Effect stoneEffect)
    {
        int index = _itemUpLevelVoList.FindLastIndex(item => item.pHappenTime > happenTime && item.pStoneEffect == stoneEffect);
        if (index < 0) return 0;
        int levelUp = _itemUpLevelVoList[index].pLevelUp;
        _itemUpLevelVoList.RemoveAt(index);
        return levelUp;
    }
}
