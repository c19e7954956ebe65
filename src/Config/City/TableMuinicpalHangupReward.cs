namespace Table;

public class TableMuinicpalHangupRewardDao : DaoBase<TableMuinicpalHangupReward>;

/// <summary>What idle income holds, for whoever is not above this floor of the tower.</summary>
public class TableMuinicpalHangupReward
{
    public int id, cityClimbTowerLayerId;
    public string itemName;
    [Refers<TableItems>(KeysIn.Pairs)] public string itemInfoList;
}
