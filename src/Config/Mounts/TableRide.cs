namespace Table;

public class TableRideDao : DaoBase<TableRide>;

/// <summary>The mounts.</summary>
public class TableRide
{
    public int id;
    public string name, des;
    public int quality, alpha;
    public int picId;
    [Refers<TableItems>(KeysIn.Pairs)] public string activeConsume;
    [Refers<TableRide>(KeysIn.Pairs)] public string activeConsumeRide;
    [Refers<TableItems>(KeysIn.Pairs)] public string activeConsumeCurrency;
    [Refers<TableItems>(KeysIn.Pairs)] public string resolveItem;
    public int attack, hp;
    public float[] carLightPos;
    [Refers<TableItems>] public int ItemId;
    public int ProduceTime, ProduceNumLimit, UnLockBuildingLevel;
    public bool IsCanProduce;
    [Refers<TableItems>(KeysIn.Pairs)] public string ProduceConsumeItem;
}
