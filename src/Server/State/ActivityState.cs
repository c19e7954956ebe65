namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>What the player has done in the latest round of each activity.</summary>
    public Dictionary<ActivityId, ActivityRound> Activities = [];

    /// <summary>Activities that have given him all they had.</summary>
    public HashSet<ActivityId> ExhaustedActivities = [];

    public int ChargedToday;

    /// <summary>Milliseconds for which he has been here in all; bit n - 1 says that the reward of stage n is taken.</summary>
    public long OnlineTime;
    public int OnlineRewards;

    public Dictionary<PointGoldType, GoldTouches> GoldTouches = [];

    /// <summary>Since when the diamond island has piled up its yield; 0 before its first level.</summary>
    public long DiamondIslandSince;

    /// <summary>What lies there came in at this pace, in tenths of a diamond an hour.</summary>
    public int DiamondIslandYield;
}

/// <summary>Each kind of activity uses the fields that it needs.</summary>
public class ActivityRound
{
    /// <summary>When the round began, and when the client believes that it ends.</summary>
    public long Start, End;

    /// <summary>How often each position was bought or claimed; in a list of tasks, how far each has come.</summary>
    public Dictionary<int, int> Counts = [];

    /// <summary>When each position was last bought.</summary>
    public Dictionary<int, long> Bought = [];

    /// <summary>A bit for each reward that is taken.</summary>
    public int Taken;

    /// <summary>The days with a payment that lead up to <see cref="Day"/> without a gap.</summary>
    public int DaysInARow;

    /// <summary>What the activity counts by itself: yuan, days, signed days as bits.</summary>
    public int Value;

    /// <summary>The last day on which what is possible once a day was done.</summary>
    public int Day;

    /// <summary>Where the facts that the activity follows stood when the round began.</summary>
    public Dictionary<Fact, long> Before = [];
}

public record GoldTouches(int Ever = 0, int Today = 0);

public partial class ItemState
{
    /// <summary>For the gift that opens level by level: the level of the last stage that was opened.</summary>
    public int LastOpenLevel;
}

public partial class RealmState
{
    /// <summary>The latest round of each ranking activity.</summary>
    public Dictionary<ActivityId, ContestState> Contests = [];
}

public class ContestState
{
    public long Start, End;

    /// <summary>The ranking's message as it stood at the end; null until it is settled.</summary>
    public byte[] Result;
}
