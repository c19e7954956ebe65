namespace Table;

public class TableEquipDescDao : DaoBase<TableEquipDesc>;

/// <summary>The description of a keepsake for one item at one rank and star.</summary>
[SharedKey]
public class TableEquipDesc
{
    [Refers<TableItems>] public int itemId;
    public int rank, star;
    public string name, basisDesc, purpleDesc, organgeDesc, noExclusiveName, exclusiveName;
}
