namespace Table;

public class TableActivityKaifuHappyOverChargeDao : DaoBase<TableActivityKaifuHappyOverCharge>;

/// <summary>The per-day discount offers, one row per activity id.</summary>
public class TableActivityKaifuHappyOverCharge
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int[] OriPrice, Price, LimitNum;
    public int ItemNum;
}
