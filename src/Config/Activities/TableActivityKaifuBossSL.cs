namespace Table;

public class TableActivityKaifuBossSLDao : DaoBase<TableActivityKaifuBossSL>;

/// <summary>The bosses of the week, one row per cycle; the lists run side by side.</summary>
public class TableActivityKaifuBossSL
{
    public int id;
    [Needed, Refers<TableMTMonster>] public int[] bossIds;
    [Needed, Refers<TableItems>(KeysIn.Pairs)] public string[] gifts;
    [Needed] public int[] fightNum;
}
