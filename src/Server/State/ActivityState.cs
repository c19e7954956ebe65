namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>What the player has done in the latest round of each activity.</summary>
    public Dictionary<ActivityId, ActivityRound> Activities = [];
}

public class ActivityRound
{
    /// <summary>When the round began.</summary>
    public long Start;

    /// <summary>How often each position was bought or claimed.</summary>
    public Dictionary<int, int> Counts = [];
}
