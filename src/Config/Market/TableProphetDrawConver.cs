namespace Table;

public class TableProphetDrawConverDao : DaoBase<TableProphetDrawConver>;

/// <summary>Heroes that the prophet gives for crystals.</summary>
public class TableProphetDrawConver
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string consume;
    [Refers<TableItems>(KeysIn.Pairs)] public string reward;
}
