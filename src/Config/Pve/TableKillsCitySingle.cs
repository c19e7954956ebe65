namespace Table;

public class TableKillsCitySingleDao : DaoBase<TableKillsCitySingle>;

/// <summary>The stages of the single challenge, one row per round, in order of round.</summary>
public class TableKillsCitySingle
{
    public int Id, round, needPersonLevel;
    [Refers<TableItems>(KeysIn.Pairs)] public string firstAwardList;
    [Refers<TableItems>(KeysIn.Pairs)] public string sweepAwardList;
    [Refers<TableMTNewDungeon>] public int fightId;
    [Refers<TablePerson>] public int recommendPersonId;
}
