namespace Table;

public class TableBattleNewItemRuleDao : DaoBase<TableBattleNewItemRule>;

public class TableBattleNewItemRule
{
    public int id, typeID, level;
}
