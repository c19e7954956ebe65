namespace Table;

public class TableTrainDuelObtainDao : DaoBase<TableTrainDuelObtain>;

public class TableTrainDuelObtain
{
    public int id;
    public string itemList;
}
