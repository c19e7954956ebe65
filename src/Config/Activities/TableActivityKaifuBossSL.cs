namespace Table;

public class TableActivityKaifuBossSLDao : DaoBase<TableActivityKaifuBossSL>;

/// <summary>The boss challenge of the opening days, one row per cycle, read with the data-access object's own GetById.</summary>
public class TableActivityKaifuBossSL
{
    public int id;
    [Refers<TableMTMonster>] public int[] bossIds;
    [Refers<TableItems>(KeysIn.Pairs)] public string[] gifts;
    public int[] fightNum;
}
