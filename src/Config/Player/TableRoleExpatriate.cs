namespace Table;

public class TableRoleExpatriateDao : DaoBase<TableRoleExpatriate>;

/// <summary>Ships that march over the world map.</summary>
public class TableRoleExpatriate
{
    public int id;
    public string Name, GetAccess, TipText;
    public int GetAccessType;
    [Refers<TableItems>(KeysIn.Pairs)] public string NeedItem;
    [Jump] public int JumpId;
    [Refers<TableResource>] public int IconID;
    public float[] IconScale;
    [Refers<TableResource>] public int modelID;
    [Refers<TableResource>] public int effectResID;
    public float[] modelScale, modelLocalPos;
    public string AttributeName1, AttributeName2, AttributeName3;
    public int ActAttributeAdd1, ActAttributeAdd2, ActAttributeAdd3, UseAttributeAdd1, UseAttributeAdd2, UseAttributeAdd3;
}
