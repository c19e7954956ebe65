namespace Yunfan.Server;

public partial class PlayerState
{
    public SeaState Sea = new();
}

/// <summary>How far a player has sailed, and what he has taken on the way.</summary>
public class SeaState
{
    /// <summary>The last chapter that is open. He may sail in it once he has its level.</summary>
    public int Chapter = 1;

    /// <summary>The beaten islands, by the id of their event.</summary>
    public HashSet<int> Beaten = [];

    /// <summary>All that islands have left. Taken drops stay, so that a repeated request can be confirmed again.</summary>
    public List<DropState> Drops = [];

    /// <summary>By chapter: bit i says that chest i is taken.</summary>
    public Dictionary<int, int> Chests = [];

    /// <summary>Chapters whose reward for the first clearing is taken, and targets whose reward is.</summary>
    public HashSet<int> FirstRewards = [], Targets = [];

    /// <summary>When the next free coin for sweeping comes; 0 while he has enough of them.</summary>
    public long NextSweepCoin;

    public List<FogEventState> FogEvents = [];
    public int LastFogEventId;

    public FullPower FullPower;

    /// <summary>The fleet of pirates that he looked at last, and the ships that he has sunk this week.</summary>
    public int RoverGrade;
    public HashSet<int> SunkShips = [];
    public long RoverScore;

    /// <summary>The milestones that he has reached, and whether their gift is taken.</summary>
    public Dictionary<int, bool> Milestones = [];
}

/// <summary>Once a day, a player who has lost at an island may begin his next battle for one with all skills ready.</summary>
public enum FullPower { NotYet, Offered, Taken, Used }

public class DropState
{
    public int Chapter, Index, Item, Count;
    public bool IsTaken;
}

public class FogEventState
{
    public int Id, Cell, Dungeon;
    public fog_eventType Type;
}
