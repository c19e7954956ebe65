namespace Table;

// What the texts of gear skills, keepsakes and manual skills promise, in numbers. Rates are in percent.

public class RuleGearSkill
{
    [Refers<TablePersonEquipSkill>] public int id;
    [Refers<TablePersonAttributeType>] public int attribute;
    public float value;
}

public class RuleKeepsake
{
    [Refers<TableItems>] public int id;
    [Refers<TablePersonAttributeType>] public int attribute;

    /// <summary>For its own hero at level 0; every level adds 1. Any other hero gets half.</summary>
    public float value;
}

public class RuleManualSkill
{
    public int id;
    [Refers<TablePersonAttributeType>] public int attribute;
    public float perLevel;
}
