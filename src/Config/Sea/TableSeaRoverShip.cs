namespace Table;

public class TableSeaRoverShipDao : DaoBase<TableSeaRoverShip>;

/// <summary>The ships of the fleets: a flagship each, and its escorts.</summary>
public class TableSeaRoverShip
{
    public int id, difficulty, type;
    public string title, name;
    public int shipImage;
    [Refers<TableMTMonster>] public int monsterId;
    [Refers<TableSeaRoverShipSkill>] public int skillId;
    [Refers<TableItems>(KeysIn.Pairs)] public string award;
    public int addtion;
}
