namespace Table;

public class TableCampScienceSkillLevelDao : DaoBase<TableCampScienceSkillLevel>;

/// <summary>Per science and level the bonus, the alliance level it needs and its donation cost.</summary>
[SharedKey]
public class TableCampScienceSkillLevel
{
    [Refers<TableCampScienceSkill>] public int id;
    public string name;
    public int level, AddValue, unionLevel, costDonate;
}
