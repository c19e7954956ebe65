namespace Table;

public class TablePersonAttributeTypeDao : DaoBase<TablePersonAttributeType>;

/// <summary>Display rules of the attribute types.</summary>
public class TablePersonAttributeType
{
    public int AttributeType;
    public string AllName, simpleName;
    public bool IsRate;
    public int IconId, detailShowType;
    public int[] detailElementLimitList, detailPersonLimitList;
    public int detailSortTag;
    public int[] totalCalu;
}
