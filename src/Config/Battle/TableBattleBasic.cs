namespace Table;

public class TableBattleBasicDao : DaoBase<TableBattleBasic>;

/// <summary>The only string list of this Part is imgPrefixList.</summary>
public class TableBattleBasic
{
    public int id;
    public string name, exclusion, directMix, triggerAttack;
    public string[] imgPrefixList;
    public int maxLevel;
    public string atkUpBonusList, atkTimesBonusList, effectLevelList, effectSizeList, effectDependentElement;
}
