namespace Table;

/// <summary>What the tasks of titles and city ranks count; the other tasks say so in tables of their own.</summary>
public class RuleTask
{
    /// <summary>A row of TableTaskTitleLevelTask or TableUserLevelTask.</summary>
    public int id;

    /// <summary>The fact that counts, and what of it: a building, a hero's rank, 0 for all.</summary>
    public int fact, argument;
}
