namespace Table;

public class TableRideBasicDao : DaoBase<TableRideBasic>;

/// <summary>One column.</summary>
public class TableRideBasic
{
    public int refitScoreRatio;
}
