namespace Table;

public class TablePersonAttributeTypeDao : DaoBase<TablePersonAttributeType>;

/// <summary>The attributes in their fixed order: names, icons and where they show.</summary>
public class TablePersonAttributeType
{
    public int AttributeType;
    public string AllName, simpleName;
    public bool IsRate;
    public int IconId, detailShowType;
    public int[] detailElementLimitList;
    [Refers<TablePerson>] public int[] detailPersonLimitList;
    public int detailSortTag;
    public int[] totalCalu;
}
