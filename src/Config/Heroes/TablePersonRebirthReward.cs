namespace Table;

public class TablePersonRebirthRewardDao : DaoBase<TablePersonRebirthReward>;

/// <summary>Not in use.</summary>
public class TablePersonRebirthReward
{
    public int star;
    [Refers<TableItems>] public int ItemId;
}
