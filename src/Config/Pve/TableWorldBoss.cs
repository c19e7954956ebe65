namespace Table;

public class TableWorldBossDao : DaoBase<TableWorldBoss>;

public class TableWorldBoss
{
    public int dungeonId;
    [Refers<TableMTNewDungeon>] public int fightId;
    public int propId;
}
