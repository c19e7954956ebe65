namespace Table;

public class TableRolePlayerHeadFrameDao : DaoBase<TableRolePlayerHeadFrame>;

/// <summary>Frames around the heads.</summary>
public class TableRolePlayerHeadFrame
{
    public int id;
    public string HeadFrameName, Des, ActicityAttributeDes, UseAttributeDes, TipText;
    public int GetAccessType;
    [Refers<TableItems>(KeysIn.Pairs)] public string NeedItem;
    [Jump] public int JumpId;
}
