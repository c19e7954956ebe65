namespace Table;

public class TableActivityOneYuanDao : DaoBase<TableActivityOneYuan>;

/// <summary>Presents for the player's power, for whoever has paid one yuan.</summary>
public class TableActivityOneYuan
{
    public int id, needStrength;
    public string Tiptext;
    [Refers<TableItems>(KeysIn.First)] public int[] RewardItem;
}
