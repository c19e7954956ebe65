namespace Table;

public class TablePersonBusinessSkillDao : DaoBase<TablePersonBusinessSkill>;

/// <summary>Business skills by star.</summary>
public class TablePersonBusinessSkill
{
    public int id, starActive, businessSkillId;
}
