namespace Yunfan.Server;

public partial class RealmState
{
    /// <summary>Who holds the arena's rooms, the best one first.</summary>
    public List<long> ArenaRooms = [];
    public LadderSeasonState Ladder = new();
}

public partial class PlayerState
{
    public ArenaState Arena = new();
    public LadderState Ladder = new();
}

public class ArenaState
{
    /// <summary>Challenges that are left, and those bought today.</summary>
    public int Fights, Bought;

    /// <summary>The last day for whose place he was paid; 0 in a game that was saved before days were counted.</summary>
    public int PaidDay;

    /// <summary>When the next challenge regrows; 0 while there are enough.</summary>
    public long NextFight;

    /// <summary>What the room has earned up to <see cref="BookedUntil"/>. It goes on earning up to <see cref="EarnsUntil"/>.</summary>
    public long Coins, BookedUntil, EarnsUntil;

    /// <summary>The oldest first.</summary>
    public List<ArenaReport> Reports = [];

    /// <summary>Whom he was last shown in which room.</summary>
    public Dictionary<int, long> Shown = [];
}

public class ArenaReport
{
    public bool IsAttack, IsWon;
    public long Rival, RivalPower, Replay;
    public int RoomBefore, RoomAfter;
}

public class LadderSeasonState
{
    /// <summary>The season that the points belong to, from 1.</summary>
    public int Season;

    /// <summary>By id, of those who have played in this season. An invented player's are added to those he gains by himself.</summary>
    public Dictionary<long, int> Points = [];
}

public class LadderState
{
    public int Wins, Losses;

    /// <summary>The most points ever, and in this season.</summary>
    public int Best, SeasonBest;

    /// <summary>Bit n says that the reward of row n of TablePvpRankRankAward is taken in this season.</summary>
    public long TakenRewards;

    /// <summary>The team that fights, and its formation; 0 until he has chosen one.</summary>
    public int Team, Formation;
    public List<FormationState> Formations = [];

    /// <summary>The newest first.</summary>
    public List<LadderMatchState> Log = [];

    /// <summary>The match that has begun and has no result yet; else null.</summary>
    public LadderMatchState Running;
}

public class FormationState
{
    public int Team, Formation;

    /// <summary>For each place of the formation, the place in the team of the hero who stands on it.</summary>
    public int[] Order = [];
}

/// <summary>Points and powers are those before the match.</summary>
public class LadderMatchState
{
    public bool IsWon;
    public long Rival, Power, RivalPower, Replay;
    public int Points, RivalPoints;
}
