namespace Table;

public class TableTrainDuelObtainDao : DaoBase<TableTrainDuelObtain>;

public class TableTrainDuelObtain
{
    public int id;
    [Refers<TableItems>] public string itemList;
}
