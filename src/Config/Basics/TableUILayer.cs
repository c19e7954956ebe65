namespace Table;

public class TableUILayerDao : DaoBase<TableUILayer>;

/// <summary>The layers that pages stand on, from the lowest up.</summary>
public class TableUILayer
{
    public int id;
    public string name;
    public int layer, thickness, autoPileSort, mutexed, joystickUp;
}
