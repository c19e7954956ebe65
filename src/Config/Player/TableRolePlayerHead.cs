namespace Table;

public class TableRolePlayerHeadDao : DaoBase<TableRolePlayerHead>;

/// <summary>The player's heads (E_FASHION TYPE_HEAD).</summary>
public class TableRolePlayerHead
{
    public int id;
    [Refers<TableResource>] public int roleResID;
    public bool isFlipOnSeaBattleUI;
}
