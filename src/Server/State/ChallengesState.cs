namespace Yunfan.Server;

public partial class PlayerState
{
    public ChallengesState Challenges = new();
}

public class ChallengesState
{
    public ChallengeState Tower = new(), LoneDefence = new();
    public CollegeState College = new();
    public TeamDefenceState TeamDefence = new();
    public WorldBossState WorldBoss = new();
    public PersonalBossState PersonalBoss = new();
}

/// <summary>What every challenge keeps.</summary>
public class ChallengeState
{
    /// <summary>The highest floor, class or round that is won.</summary>
    public int Cleared;

    /// <summary>Sweeps, or a boss's free challenges.</summary>
    public int UsedToday;

    /// <summary>The goals whose rewards are taken.</summary>
    public SortedSet<int> Claimed = [];

    /// <summary>The heroes of the last fight.</summary>
    public List<int> Team = [];
}

public class CollegeState : ChallengeState
{
    /// <summary>Of each class that is won, in their order.</summary>
    public List<ClassResult> Results = [];

    /// <summary>The classes whose stage reward is taken.</summary>
    public SortedSet<int> ClaimedStages = [];
}

/// <summary>The stars of a class besides the one for the win.</summary>
public class ClassResult
{
    public bool HadRightMix, AllSurvived;

    public int Stars() => 1 + (HadRightMix ? 1 : 0) + (AllSurvived ? 1 : 0);
}

public class TeamDefenceState : ChallengeState
{
    /// <summary>By kind; one that was never fought has no entry.</summary>
    public SortedDictionary<int, WavesHeld> Progress = [];

    /// <summary>The hero who is lent to friends, and the day on which he was.</summary>
    public int LentHero, LentDay;

    /// <summary>The friend whose hero is hired today; 0 for none.</summary>
    public long HiredFrom;
}

public class WavesHeld
{
    public int Round = 1, Waves;
}

public class WorldBossState : ChallengeState
{
    /// <summary>The last week whose place was rewarded.</summary>
    public int RewardedWeek;

    /// <summary>The most damage of one fight this week, which a sweep repeats.</summary>
    public long BestFight;

    /// <summary>Past weeks stay: players who come back later are ranked against them.</summary>
    public Dictionary<int, long> DamageByWeek = [];
}

public class PersonalBossState : ChallengeState
{
    public int BoughtToday;
    public List<StageResult> Results = [];
}

/// <summary>The best win at a stage of a personal boss.</summary>
public class StageResult
{
    public int Camp, Stage, Grade, Turns;
}
