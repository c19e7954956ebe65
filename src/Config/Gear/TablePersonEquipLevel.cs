namespace Table;

public class TablePersonEquipLevelDao : DaoBase<TablePersonEquipLevel>;

/// <summary>Gear level curves.</summary>
[SharedKey]
public class TablePersonEquipLevel
{
    public int id, level, maxExp, totalMaxExp;
    public float CostMoneyNum;
}
