namespace Table;

/// <summary>What the tasks of titles, city ranks and activities count; the other tasks say so in tables of their own.</summary>
public class RuleTask
{
    /// <summary>A row of TableTaskTitleLevelTask or TableUserLevelTask, or 100 x an activity and the position of its task.</summary>
    public int id;

    /// <summary>The fact that counts, and what of it: a building, a hero's rank, 0 for all.</summary>
    public int fact, argument;

    /// <summary>For a task whose own table names no target.</summary>
    public int target;
}
