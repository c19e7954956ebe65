namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>The rankings to which he has paid his respects today.</summary>
    public HashSet<SORT_TYPE> Adored = [];
}
