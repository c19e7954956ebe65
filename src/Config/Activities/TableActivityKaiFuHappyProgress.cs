namespace Table;

public class TableActivityKaiFuHappyProgressDao : DaoBase<TableActivityKaiFuHappyProgress>;

/// <summary>The progress chests of the opening-days carnival, in row order along the progress bar.</summary>
public class TableActivityKaiFuHappyProgress
{
    public int id, Tagvalue;
    [Refers<TableItems>(KeysIn.First)] public int[] Item;
}
