namespace Table;

public class TableMTSkillAttackTypeDao : DaoBase<TableMTSkillAttackType>;

/// <summary>Not in use.</summary>
public class TableMTSkillAttackType
{
    public int id;
    public string Dec;
    public int TagID;
    public string OutLine;
}
