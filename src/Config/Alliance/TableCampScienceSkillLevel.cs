namespace Table;

public class TableCampScienceSkillLevelDao : DaoBase<TableCampScienceSkillLevel>;

/// <summary>What each level of an alliance's knowledge gives and costs.</summary>
[SharedKey]
public class TableCampScienceSkillLevel
{
    [Refers<TableCampScienceSkill>] public int id;
    public string name;
    public int level, AddValue, unionLevel, costDonate;
}
