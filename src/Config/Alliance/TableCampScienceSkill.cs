namespace Table;

public class TableCampScienceSkillDao : DaoBase<TableCampScienceSkill>;

/// <summary>What an alliance can learn.</summary>
public class TableCampScienceSkill
{
    public int id;
    public string name;
    public int iconId, quality;
    public string des;
    public int MaxLevel;
}
