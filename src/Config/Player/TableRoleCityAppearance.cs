namespace Table;

public class TableRoleCityAppearanceDao : DaoBase<TableRoleCityAppearance>;

/// <summary>Looks of the city on the world map.</summary>
public class TableRoleCityAppearance
{
    public int id;
    public string Name, GetAccess, TipText;
    public int GetAccessType;
    [Refers<TableItems>(KeysIn.Pairs)] public string NeedItem;
    [Jump] public int JumpId;
    [Refers<TableResource>] public int IconID;
    public float[] IconScale, IconPos;
    [Refers<TableResource>] public int modelResID;
    public float[] modelScale, modelLocalPos;
    public string AttributeName1, AttributeName2, AttributeName3;
    public int ActAttributeAdd1, ActAttributeAdd2, ActAttributeAdd3, UseAttributeAdd1, UseAttributeAdd2, UseAttributeAdd3;
}
