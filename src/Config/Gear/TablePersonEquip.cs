namespace Table;

public class TablePersonEquipDao : DaoBase<TablePersonEquip>;

/// <summary>Gear templates.</summary>
public class TablePersonEquip
{
    public int id, UpLevelType, OpenSecondAttributeLevel;
    public int[] CanSecondAttribute;
    public int OpenSkillLevel;
    public int[] CanSkillLis;
    public int OpenRecastLevel;
    public string RecastConsume, RecastLockSkillConsume;
}
