namespace Table;

public class TableTaskActiveDao : DaoBase<TableTaskActive>;

/// <summary>Walked as a list by the milestone model.</summary>
public class TableTaskActive
{
    public int id, groupId;
    public string activeConditions;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewardList;
    public string titleName, desc;
}
