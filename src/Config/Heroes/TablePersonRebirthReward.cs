namespace Table;

public class TablePersonRebirthRewardDao : DaoBase<TablePersonRebirthReward>;

/// <summary>Rebirth returns.</summary>
public class TablePersonRebirthReward
{
    public int star;
    [Refers<TableItems>] public int ItemId;
}
