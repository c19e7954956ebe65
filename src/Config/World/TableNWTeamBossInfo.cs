namespace Table;

public class TableNWTeamBossInfoDao : DaoBase<TableNWTeamBossInfo>;

/// <summary>Team bosses of the world map, one row per boss level.</summary>
public class TableNWTeamBossInfo
{
    public int id;
    public string level;
    [Refers<TableItems>(KeysIn.Pairs)] public string gifts;
    [Refers<TableNWPoint>] public int pointId;
    public int costPower;
}
