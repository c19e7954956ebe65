namespace Table;

public class TableOfficialManulSkillDao : DaoBase<TableOfficialManulSkill>;

/// <summary>Skills of career manuals, one row per skill and skill level.</summary>
[SharedKey]
public class TableOfficialManulSkill
{
    public int manualSkillId, manualSkillLevel;
    public string manualSkillName, manualSkillDesc;
}
