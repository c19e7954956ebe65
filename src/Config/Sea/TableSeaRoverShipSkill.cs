namespace Table;

public class TableSeaRoverShipSkillDao : DaoBase<TableSeaRoverShipSkill>;

/// <summary>The skill that skillId names.</summary>
public class TableSeaRoverShipSkill
{
    public int id;
    public string name;
    public int icon;
    public string desc;
}
