namespace Table;

public class TablePersonRebirthRewardDao : DaoBase<TablePersonRebirthReward>;

/// <summary>What a hero who begins anew gives back.</summary>
public class TablePersonRebirthReward
{
    public int star;
    [Refers<TableItems>] public int ItemId;
}
