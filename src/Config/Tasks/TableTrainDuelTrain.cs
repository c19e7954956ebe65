namespace Table;

public class TableTrainDuelTrainDao : DaoBase<TableTrainDuelTrain>;

public class TableTrainDuelTrain
{
    public int id;
    public string name, desc;
    public int jumpId, tab, iconId;
}
