namespace Table;

public class TableBattleLevelExpDao : DaoBase<TableBattleLevelExp>;

public class TableBattleLevelExp
{
    public int level, exp;
}
