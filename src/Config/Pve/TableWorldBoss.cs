namespace Table;

public class TableWorldBossDao : DaoBase<TableWorldBoss>;

public class TableWorldBoss
{
    public int dungeonId, fightId, propId;
}
