namespace Table;

public class TablePersonEquipSecondAttributeDao : DaoBase<TablePersonEquipSecondAttribute>;

/// <summary>Second attributes that gear can roll, with their value range, listed by the gear's CanSecondAttribute.</summary>
public class TablePersonEquipSecondAttribute
{
    public int id;
    [Refers<TablePersonAttributeType>] public int AttributeType;
    public float lowValue, HighValue;
}
