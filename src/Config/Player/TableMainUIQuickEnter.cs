namespace Table;

public class TableMainUIQuickEnterDao : DaoBase<TableMainUIQuickEnter>;

/// <summary>The quick entries of the main screen, one row per entry in file order.</summary>
public class TableMainUIQuickEnter
{
    public int id;
    [Refers<TableOpenFunc>] public int funId;
    public string funName;
    public int iconId;
    public string TextInfo, luckText;
}
