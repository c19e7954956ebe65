namespace Table;

public class TablePersonEquipLevelDao : DaoBase<TablePersonEquipLevel>;

/// <summary>Gear level curves.</summary>
public class TablePersonEquipLevel
{
    public int id, level, maxExp, totalMaxExp;
    public float CostMoneyNum;
}
