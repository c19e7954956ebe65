namespace Table;

public class TablePersonUpLevelPropsDao : DaoBase<TablePersonUpLevelProps>;

/// <summary>What each hero level costs and opens.</summary>
public class TablePersonUpLevelProps
{
    public int level;
    [Refers<TableItems>] public int consumeId1;
    public long consumeNum1;
    [Refers<TableItems>] public int consumeId2;
    public long consumeNum2;
    public string openSkillPos;
    public bool isNeedSummount;
    public int NeedStar, NeedLifeTreeLevel;
    public string OrderDes, skillPosCurLevel, skillPosMaxLevel;
    public int[] posUp;
}
