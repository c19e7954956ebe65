namespace Table;

public class TablePersonEquipResonanceDao : DaoBase<TablePersonEquipResonance>;

/// <summary>What a whole set of equal gear adds.</summary>
public class TablePersonEquipResonance
{
    public int starNum;
    [Refers<TablePersonAttributeType>(KeysIn.Pairs)] public string Attribute;
}
