namespace Table;

public class TableMTSkillAttackTypeDao : DaoBase<TableMTSkillAttackType>;

/// <summary>Labels of skill attack types.</summary>
public class TableMTSkillAttackType
{
    public int id;
    public string Dec;
    public int TagID;
    public string OutLine;
}
