namespace Table;

public class TablePersonBusinessSkillDescDao : DaoBase<TablePersonBusinessSkillDesc>;

/// <summary>Not in use.</summary>
public class TablePersonBusinessSkillDesc
{
    public int businessSkillId, businessSkillMaxLevel, businessSkillCurLevel;
    public string shopRate;
    public int businessSkillIcon;
    public string businessSkillName, businessSkillDesc;
}
