namespace Table;

public class TableTaskActiveDao : DaoBase<TableTaskActive>;

/// <summary>Milestones, in chains of rising targets.</summary>
public class TableTaskActive
{
    public int id, groupId;
    public string activeConditions;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewardList;
    public string titleName, desc, icon;
}
