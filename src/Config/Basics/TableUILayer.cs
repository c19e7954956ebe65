namespace Table;

public class TableUILayerDao : DaoBase<TableUILayer>;

public class TableUILayer
{
    public int id;
    public string name;
    public int layer, thickness, autoPileSort, mutexed, joystickUp;
}
