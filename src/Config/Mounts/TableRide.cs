namespace Table;

public class TableRideDao : DaoBase<TableRide>;

/// <summary>The mount catalogue.</summary>
public class TableRide
{
    public int id;
    public string name, des;
    public int quality, alpha, picId;
    public string activeConsume, activeConsumeRide, activeConsumeCurrency, resolveItem;
    public int attack, hp;
    public float[] carLightPos;
    public int ItemId, ProduceTime, ProduceNumLimit, UnLockBuildingLevel;
    public bool IsCanProduce;
    public string ProduceConsumeItem;
}
