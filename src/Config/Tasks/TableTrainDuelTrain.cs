namespace Table;

public class TableTrainDuelTrainDao : DaoBase<TableTrainDuelTrain>;

/// <summary>Advice on how to become stronger, with a way to each place.</summary>
public class TableTrainDuelTrain
{
    public int id;
    public string name, desc;
    [Jump] public int jumpId;
    public int tab, iconId;
}
