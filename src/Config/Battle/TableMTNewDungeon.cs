namespace Table;

public class TableMTNewDungeonDao : DaoBase<TableMTNewDungeon>;

/// <summary>The monster waves of a dungeon, under the dungeon's id.</summary>
public class TableMTNewDungeon
{
    [Refers<TableMTDungeon>] public int id;
    [Needed, Refers<TableMTMonster>(@"(?<=\|)\d+"), Refers<TableMTMonsterFormation>(@"(?<=^|,)\d+")] public string monsterList;
}
