namespace Table;

public class TableRoleCityHallAppearanceDao : DaoBase<TableRoleCityHallAppearance>;

/// <summary>Looks of the city hall.</summary>
public class TableRoleCityHallAppearance
{
    public int id;
    public string Name, GetAccess, TipText;
    public int GetAccessType;
    [Refers<TableItems>(KeysIn.Pairs)] public string NeedItem;
    [Jump] public int JumpId;
    public int BuildingIconID;
    public float[] IconScale;
    public int MakeMoneyAdd, ShuiShou, GangTieAdd, HaungjinAdd, LianYouAdd;
}
