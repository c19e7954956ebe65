namespace Table;

public class TablePersonBusinessSkillDao : DaoBase<TablePersonBusinessSkill>;

/// <summary>Not in use.</summary>
public class TablePersonBusinessSkill
{
    public int id, starActive, businessSkillId;
}
