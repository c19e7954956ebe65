namespace Table;

public class TablePersonEquipSkillDao : DaoBase<TablePersonEquipSkill>;

/// <summary>Gear skills, listed by the gear's CanSkillLis.</summary>
public class TablePersonEquipSkill
{
    public int id;
    public string Name, Desc;
    public int Rank, Level;
    public string BeiDongDesc, CDDesc;
    public int IconId;
}
