namespace Table;

public class TablePersonSurmountPropsDao : DaoBase<TablePersonSurmountProps>;

/// <summary>How heroes get beyond their highest level.</summary>
public class TablePersonSurmountProps
{
    public int level, starLimit;
    [Refers<TableItems>(KeysIn.Pairs)] public string consumeItemIdNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string consumeCurrentcyIDNum;
    public int curMaxLevel;
}
