namespace Table;

public class TablePersonBusinessSkillDescDao : DaoBase<TablePersonBusinessSkillDesc>;

/// <summary>Business skill descriptions.</summary>
public class TablePersonBusinessSkillDesc
{
    public int businessSkillId, businessSkillMaxLevel, businessSkillCurLevel;
    public string shopRate;
    public int businessSkillIcon;
    public string businessSkillName, businessSkillDesc;
}
