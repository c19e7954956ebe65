namespace Table;

public class TableWorldBossDao : DaoBase<TableWorldBoss>;

/// <summary>The beast of each period.</summary>
public class TableWorldBoss
{
    public int dungeonId;
    [Refers<TableMTNewDungeon>] public int fightId;
    public int propId;
}
