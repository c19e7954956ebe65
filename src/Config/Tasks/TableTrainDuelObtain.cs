namespace Table;

public class TableTrainDuelObtainDao : DaoBase<TableTrainDuelObtain>;

/// <summary>The items whose sources the strength guide lists.</summary>
public class TableTrainDuelObtain
{
    public int id;
    [Refers<TableItems>] public string itemList;
}
