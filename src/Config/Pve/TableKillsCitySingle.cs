namespace Table;

public class TableKillsCitySingleDao : DaoBase<TableKillsCitySingle>;

/// <summary>The rounds in which one hero defends the city.</summary>
public class TableKillsCitySingle
{
    public int Id, round, needPersonLevel;
    [Refers<TableItems>(KeysIn.Pairs)] public string firstAwardList;
    [Refers<TableItems>(KeysIn.Pairs)] public string sweepAwardList;
    [Refers<TableMTNewDungeon>] public int fightId;
    [Refers<TablePerson>] public int recommendPersonId;
}
