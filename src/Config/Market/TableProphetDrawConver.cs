namespace Table;

public class TableProphetDrawConverDao : DaoBase<TableProphetDrawConver>;

/// <summary>Conversions offered by the prophet draw.</summary>
public class TableProphetDrawConver
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string consume;
    [Refers<TableItems>(KeysIn.Pairs)] public string reward;
}
