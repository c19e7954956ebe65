namespace Table;

public class TablePersonSurmountPropsDao : DaoBase<TablePersonSurmountProps>;

/// <summary>Hero surmounting.</summary>
public class TablePersonSurmountProps
{
    public int level, starLimit;
    public string consumeItemIdNum, consumeCurrentcyIDNum;
    public int curMaxLevel;
}
