namespace Table;

public class TableRideRebirthRewardDao : DaoBase<TableRideRebirthReward>;

/// <summary>What a mount's rebirth returns, listed in file order on the rebirth page.</summary>
public class TableRideRebirthReward
{
    public int Id;
    [Refers<TableItems>] public int awardId;
}
