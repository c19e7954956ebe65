namespace Table;

public class TableBattleBasicDao : DaoBase<TableBattleBasic>;

/// <summary>Not in use.</summary>
public class TableBattleBasic
{
    public int id;
    public string name, exclusion, directMix, triggerAttack;
    public string[] imgPrefixList;
    public int maxLevel;
    public string atkUpBonusList, atkTimesBonusList, effectLevelList, effectSizeList, effectDependentElement;
}
