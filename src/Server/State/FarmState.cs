namespace Yunfan.Server;

public partial class RealmState
{
    /// <summary>Until when a raided farm is left in peace, by its owner's id: people and invented players alike.</summary>
    public Dictionary<long, long> FarmShields = [];

    public List<BossTeamState> BossTeams = [];

    /// <summary>Of boss teams and mass attacks.</summary>
    public long LastTeamId;
}

public partial class WorldShare
{
    /// <summary>Read it by <see cref="Farms.Farm"/>, which counts the income up to the present.</summary>
    public FarmState Farm = new();
    public ScanState Scan = new();

    /// <summary>His raids and those on him, the newest first.</summary>
    public List<RaidReport> Raids = [];
    public int RaidsWon;

    /// <summary>When he last looked at who has raided him.</summary>
    public long EnemiesSeen;

    /// <summary>The mass attack that was founded for him, though he may not have accepted yet; null for none.</summary>
    public MassState Mass;

    /// <summary>He has come along on one, and leads the next.</summary>
    public bool LeadsMass;

    /// <summary>The hero team with which he helps other boss teams unasked; null for none.</summary>
    public int? HelpingTeam;

    /// <summary>The boss team to which he was called last.</summary>
    public long CalledTo;

    /// <summary>Invented members invite him no sooner.</summary>
    public long NextInvitations;
    public WorldDay Today = new();
}

public class WorldDay
{
    public int Raids, Boosts, TeamsLed, TeamsHelped;
}

public class FarmState
{
    public List<FarmPlot> Plots = [new(), new(), new()];

    /// <summary>Income that waits to be collected, and when it last was.</summary>
    public long Stored, Collected;
    public long DoubledUntil;

    /// <summary>From 0 to 100: it rises with the owner's raids, and draws raiders.</summary>
    public int Danger;

    /// <summary>What the owner's raids have brought in all.</summary>
    public long Plundered;

    /// <summary>A raider is on his way.</summary>
    public bool IsWatched;
}

public class FarmPlot
{
    /// <summary>A row of TableNWCrops; 0 for an empty plot.</summary>
    public int Crop;
    public long RipeAt;
    public bool IsWatered;

    /// <summary>The cycles whose income is stored already.</summary>
    public int PaidCycles;

    /// <summary>Cycles that end by then yield more.</summary>
    public long BonusUntil;
}

/// <summary>The farms that the last scan has found.</summary>
public class ScanState
{
    public long Time;
    public List<long> Targets = [];
}

public class RaidReport
{
    public long Time, Attacker, Defender, Loot;
    public bool AttackerWon, IsUnread;

    /// <summary>Not listed any more: it only tells who has raided whom.</summary>
    public bool IsDeleted;

    /// <summary>The battle's messages, deflated.</summary>
    public byte[] Replay = [];
}

/// <summary>A player with the heroes that he brings into a team.</summary>
public class TeamMember
{
    public long Id;

    /// <summary>Which of his fleets they are, from 1.</summary>
    public int Fleet = 1;
    public List<int> Heroes = [];
    public bool HasCollected;
}

public class BossTeamState
{
    public long Id;
    public int Alliance, Level;

    /// <summary>The leader first.</summary>
    public List<TeamMember> Members = [];

    /// <summary>When it sets out; 0 while it has too few members.</summary>
    public long StartsAt;

    /// <summary>Null until it has fought.</summary>
    public bool? HasWon;
}

public class MassState
{
    public long Id, Target, Until;

    /// <summary>The leader first. People are among them once they have accepted.</summary>
    public List<TeamMember> Members = [];

    /// <summary>Which invented members are on their way to a seat.</summary>
    public List<long> Invited = [];

    /// <summary>Which people may take a seat.</summary>
    public HashSet<long> Asked = [];
}
