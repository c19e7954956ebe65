namespace Yunfan.Game;

/// <summary>A level of a mount.</summary>
public class RideLevelDataVo
{
    public TableRideLevel tableData;
    public int level, resetRatio;
    public long consumeCoin;

    /// <summary>Above 0 when parts can be refitted at this level.</summary>
    public int refitLevel;
    public (int Id, long Num) consumeItem;
    public readonly int[] props = new int[(int)TablePersonPropTypeEnum.COUNT];

    /// <summary>The items that this level costs, and those of all levels up to it.</summary>
    public readonly Dictionary<int, long> rideLevelCurConsume = [], rideLevelTotalConsume = [];

    public void Fulldata(TableRideLevel row)
    {
        tableData = row;
        (level, consumeCoin, resetRatio, refitLevel) = (row.level, row.consumeCoin, row.resetRatio, row.refitLevel);
        (props[0], props[1]) = (row.attack, row.hp);
        consumeItem = StrParser.ParseItemNum(row.consumeItem);
        foreach (var (id, num) in StrParser.ParseItemNumList(row.consumeItem)) rideLevelCurConsume[id] = rideLevelTotalConsume[id] = num;
    }

    public void AppendLastLevelData(RideLevelDataVo last)
    {
        if (last == null) return;
        foreach (var (id, num) in last.rideLevelTotalConsume) rideLevelTotalConsume[id] = rideLevelTotalConsume.GetValueOrDefault(id) + num;
    }
}
