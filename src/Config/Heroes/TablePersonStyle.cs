namespace Table;

public class TablePersonStyleDao : DaoBase<TablePersonStyle>;

/// <summary>Hero styles, referred to by personStyleType of TablePerson.</summary>
public class TablePersonStyle
{
    public int id;
    public string personStyleName, nameColor, personSTyleDesc;
}
