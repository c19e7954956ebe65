namespace Table;

public class TableSeaRoverShipSkillDao : DaoBase<TableSeaRoverShipSkill>;

/// <summary>What an escort lends its flagship.</summary>
public class TableSeaRoverShipSkill
{
    public int id;
    public string name;
    public int icon;
    public string desc;
}
