namespace Table;

public class TableNWTradeWarInfoDao : DaoBase<TableNWTradeWarInfo>;

/// <summary>Pirates on the trade routes of the world map.</summary>
public class TableNWTradeWarInfo
{
    public int id, level;
    [Refers<TableItems>(KeysIn.Pairs)] public string gifts;
    [Refers<TableMTMonster>] public int monsterId;
    public int monsterHeadId, searchNeedLevel, challengeNeedLevel, monsterLevel;
    [Refers<TableMTDungeon>] public int MTDungeonId;
    [Refers<TableNWPoint>] public int pointId;
    [Refers<TableCamp>] public int campId;
    public int costPower;
}
