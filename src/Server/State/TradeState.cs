namespace Yunfan.Server;

public partial class PlayerState
{
    public TradeState Trade = new();
}

public class TradeState
{
    public int Level = 1, Exp, RefreshesToday, LastTaskId;
    public List<TradeTask> Tasks = [];
}

/// <summary>A voyage of the trade port.</summary>
public class TradeTask
{
    public int Id, Rank, Exp;

    /// <summary>What it asks for: a hero of each of these types, each with at least the star, all together with the power.</summary>
    public List<int> Types = [];
    public int Star;
    public long Power;

    /// <summary>The extras are lost when it sails with a crew that does not meet all of that.</summary>
    public Dictionary<int, long> Rewards = [], Extras = [];

    /// <summary>Empty until it sails.</summary>
    public List<int> Crew = [];
    public long End;
}
