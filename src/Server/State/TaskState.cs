using System.Text.Json.Serialization;

namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>The last task of the main line whose reward was taken.</summary>
    public int DoneTask;

    public TaskState Tasks = new();
}

public class TaskState
{
    /// <summary>The last chapter whose reward was taken.</summary>
    public int DoneChapter;

    /// <summary>Tasks of chapters and titles, milestones, and groups of rank tasks whose reward was taken.</summary>
    public HashSet<int> Taken = [], Milestones = [], Badges = [];

    public TaskPeriod Day = new(), Week = new();

    public int Title;
    public bool TookTitleGift;

    /// <summary>What the client was last told of each task and milestone, so that only changes are sent.</summary>
    [JsonIgnore] public Dictionary<int, task_info> Told = [];
    [JsonIgnore] public Dictionary<int, milestone_info> ToldMilestones = [];
}

/// <summary>The tasks of one day or one week.</summary>
public class TaskPeriod
{
    /// <summary>The player's facts when it began: its tasks count from there.</summary>
    public Dictionary<long, long> Start = [];
    public HashSet<int> Taken = [];

    /// <summary>Its points, and a bit for every chest that is taken.</summary>
    public int Score, Chests;
}
