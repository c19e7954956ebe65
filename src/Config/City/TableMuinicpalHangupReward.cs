namespace Table;

public class TableMuinicpalHangupRewardDao : DaoBase<TableMuinicpalHangupReward>;

/// <summary>The idle income that a floor of the tower brings.</summary>
public class TableMuinicpalHangupReward
{
    public int id, cityClimbTowerLayerId;
    public string itemName;
    [Refers<TableItems>(KeysIn.Pairs)] public string itemInfoList;
}
