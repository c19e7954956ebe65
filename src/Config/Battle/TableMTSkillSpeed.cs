namespace Table;

public class TableMTSkillSpeedDao : DaoBase<TableMTSkillSpeed>;

/// <summary>Texts of a monster's rage speed.</summary>
public class TableMTSkillSpeed
{
    public int id;
    public string MtSkillSpeedDesc1, MtSkillSpeedDesc2;
}
