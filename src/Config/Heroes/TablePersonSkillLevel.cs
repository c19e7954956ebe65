namespace Table;

public class TablePersonSkillLevelDao : DaoBase<TablePersonSkillLevel>;

/// <summary>Not in use.</summary>
[SharedKey]
public class TablePersonSkillLevel
{
    [Refers<TablePerson>] public int id;
    public int star;
    [Refers<TableMTSkill>] public int mTskillId;
    [Refers<TableMTPassiveSkill>] public int passiveSkillId;
}
