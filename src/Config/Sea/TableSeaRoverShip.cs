namespace Table;

public class TableSeaRoverShipDao : DaoBase<TableSeaRoverShip>;

/// <summary>One row per rover ship (also read by the sea-side clearing monsters).</summary>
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
