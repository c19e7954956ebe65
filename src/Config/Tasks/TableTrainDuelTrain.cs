namespace Table;

public class TableTrainDuelTrainDao : DaoBase<TableTrainDuelTrain>;

public class TableTrainDuelTrain
{
    public int id;
    public string name, desc;
    [Jump] public int jumpId;
    public int tab, iconId;
}
