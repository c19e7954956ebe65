namespace Table;

public class TableMTNewDungeonDao : DaoBase<TableMTNewDungeon>;

/// <summary>The monster waves of a dungeon, under the dungeon's id.</summary>
public class TableMTNewDungeon
{
    public int id;
    public string monsterList;
}
