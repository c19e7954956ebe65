namespace Table;

public class TableRolePlayerHeadDao : DaoBase<TableRolePlayerHead>;

/// <summary>Heads of players.</summary>
public class TableRolePlayerHead
{
    public int id;
    [Refers<TableResource>] public int roleResID;
    public bool isFlipOnSeaBattleUI;
}
