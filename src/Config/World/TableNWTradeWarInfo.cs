namespace Table;

public class TableNWTradeWarInfoDao : DaoBase<TableNWTradeWarInfo>;

/// <summary>Trade-war targets.</summary>
public class TableNWTradeWarInfo
{
    public int id, level;
    public string gifts;
    public int monsterId, monsterHeadId, searchNeedLevel, challengeNeedLevel, monsterLevel, MTDungeonId, pointId, campId;
    public int costPower;
}
