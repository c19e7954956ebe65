namespace Table;

public class TablePersonEquipResonanceDao : DaoBase<TablePersonEquipResonance>;

/// <summary>The resonance set bonus.</summary>
public class TablePersonEquipResonance
{
    public int starNum;
    [Refers<TablePersonAttributeType>(KeysIn.Pairs)] public string Attribute;
}
