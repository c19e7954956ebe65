namespace Yunfan.Server;

public partial class PlayerState
{
    public HallState Hall = new();

    /// <summary>Since when the idle income has been adding up.</summary>
    public long IncomeSince;
    /// <summary>What has added up until a moment, and what a minute has brought since then; both by item.</summary>
    public Dictionary<int, double> IncomeAccrued = [], IncomeRates = [];
    public long IncomeAccruedUntil;
    /// <summary>How often some hours' income was taken at once today.</summary>
    public int QuickIncomes;
}

/// <summary>The municipal hall: who serves in which department, and how far its functions have come.</summary>
public class HallState
{
    /// <summary>Five heroes for each department that has any, 0 for an empty seat.</summary>
    public Dictionary<int, int[]> Seats = [];
    public Dictionary<int, int> Functions = [];
}
