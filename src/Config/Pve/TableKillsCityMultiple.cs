namespace Table;

public class TableKillsCityMultipleDao : DaoBase<TableKillsCityMultiple>;

/// <summary>The rounds in which a team defends the city.</summary>
public class TableKillsCityMultiple
{
    public int Id, type, round, totleStage;
    [Refers<TableMTNewDungeon>] public int fightId;
    [Refers<TablePerson>] public int recommendPersonId;
}
