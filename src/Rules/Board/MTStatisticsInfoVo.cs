namespace Yunfan.Rules;

/// <summary>Counts what the passes of one depth clear and make, over many moves.</summary>
public sealed class MTStatisticsInfoVo
{
    /// <summary>Cleared cells by column, up to the last column that had any.</summary>
    public List<int> pAllClearList { get; } = [];
    public int pTotalClearCount { get; private set; }
    public int pTimes { get; private set; }
    public Dictionary<E_Stone_Effect, int> pClearSpItemDic { get; } = NoneYet();
    public Dictionary<E_Stone_Effect, int> pNewSpItemDic { get; } = NoneYet();

    static Dictionary<E_Stone_Effect, int> NoneYet() =>
        Enumerable.Range((int)E_Stone_Effect.TypeBomb, (int)E_Stone_Effect.TypeFood).ToDictionary(kind => (E_Stone_Effect)kind, _ => 0);

    public void ParseMatchData(MTMatchOnceInfo pass)
    {
        pTimes++;
        foreach (var data in pass.pClearDataList)
        {
            while (pAllClearList.Count <= data.pPos.y) pAllClearList.Add(0);
            pAllClearList[data.pPos.y]++;
            pTotalClearCount++;
            if (data.pCellInfo.pSpecialType > 0) pClearSpItemDic[data.pCellInfo.pSpecialType]++;
        }
        foreach (var made in pass.pNewSpItemList) pNewSpItemDic[made.pCellInfo.pSpecialType]++;
    }
}
