namespace Table;

public class TableBattleLevelExpDao : DaoBase<TableBattleLevelExp>;

/// <summary>Not in use.</summary>
public class TableBattleLevelExp
{
    public int level, exp;
}
