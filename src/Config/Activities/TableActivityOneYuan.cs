namespace Table;

public class TableActivityOneYuanDao : DaoBase<TableActivityOneYuan>;

/// <summary>The low-price gift of the activity list.</summary>
public class TableActivityOneYuan
{
    public int id, needStrength;
    public string Tiptext;
    [Refers<TableItems>(KeysIn.First)] public int[] RewardItem;
}
