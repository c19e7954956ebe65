namespace Table;

public class TableRideBasicDao : DaoBase<TableRideBasic>;

/// <summary>Not in use.</summary>
public class TableRideBasic
{
    public int refitScoreRatio;
}
