namespace Table;

public class TablePersonEquipLevelDao : DaoBase<TablePersonEquipLevel>;

/// <summary>What the levels of gear cost, by kind of gear.</summary>
[SharedKey]
public class TablePersonEquipLevel
{
    public int id, level, maxExp, totalMaxExp;
    public float CostMoneyNum;
}
