namespace Table;

public class TableNWTeamBossInfoDao : DaoBase<TableNWTeamBossInfo>;

/// <summary>Sea monsters for teams, by level.</summary>
public class TableNWTeamBossInfo
{
    public int id;
    public string level;
    [Refers<TableItems>(KeysIn.Pairs)] public string gifts;
    [Refers<TableNWPoint>] public int pointId;
    public int costPower;
}
