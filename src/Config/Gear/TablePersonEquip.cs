namespace Table;

public class TablePersonEquipDao : DaoBase<TablePersonEquip>;

/// <summary>The pieces of gear.</summary>
public class TablePersonEquip
{
    [Refers<TableItems>] public int id;
    [Refers<TablePersonEquipLevel>] public int UpLevelType;
    public int OpenSecondAttributeLevel;
    [Refers<TablePersonEquipSecondAttribute>] public int[] CanSecondAttribute;
    public int OpenSkillLevel;
    [Refers<TablePersonEquipSkill>] public int[] CanSkillLis;
    public int OpenRecastLevel;
    [Refers<TableItems>(KeysIn.Pairs)] public string RecastConsume;
    [Refers<TableItems>(KeysIn.Pairs)] public string RecastLockSkillConsume;
}
