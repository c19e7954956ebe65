namespace Table;

public class TableMuinicpalHangupRewardDao : DaoBase<TableMuinicpalHangupReward>;

/// <summary>Preview of the idle rewards by climbing-tower layer, one row per reward stage in file order.</summary>
public class TableMuinicpalHangupReward
{
    public int id, cityClimbTowerLayerId;
    public string itemName;
    [Refers<TableItems>(KeysIn.Pairs)] public string itemInfoList;
}
