namespace Table;

public class TableBattleNewItemRuleDao : DaoBase<TableBattleNewItemRule>;

/// <summary>Not in use.</summary>
public class TableBattleNewItemRule
{
    public int id, typeID, level;
}
