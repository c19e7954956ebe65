namespace Table;

/// <summary>What a chapter of the sea lends to the heroes who fight there. Its city buff says whom it helps.</summary>
public class RuleSeaBuff
{
    [Refers<TableSeaChapter>] public int id;
    [Refers<TableCityBuff>] public int cityBuff;

    /// <summary>A <see cref="TablePersonPropTypeEnum"/>.</summary>
    public int attribute;

    /// <summary>In percent.</summary>
    public int power;
}
