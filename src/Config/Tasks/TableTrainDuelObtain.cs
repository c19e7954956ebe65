namespace Table;

public class TableTrainDuelObtainDao : DaoBase<TableTrainDuelObtain>;

/// <summary>What the training ground gives.</summary>
public class TableTrainDuelObtain
{
    public int id;
    [Refers<TableItems>] public string itemList;
}
