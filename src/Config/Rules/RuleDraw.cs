namespace Table;

/// <summary>One outcome of a draw. The rows of a pool add up to 100 percent.</summary>
public class RuleDraw
{
    public int id;

    /// <summary>A row of TableMarket, or the id of an activity that draws.</summary>
    public int pool;

    public float percent;

    /// <summary>One of these is the prize, each as likely as the others.</summary>
    [Refers<TableItems>(KeysIn.Pairs)] public string prizes;

    /// <summary>Ten draws at once bring at least one of the outcomes that are marked so.</summary>
    public bool rare;
}
