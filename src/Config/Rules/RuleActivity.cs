namespace Table;

/// <summary>When an activity runs. The server's first day is day 1.</summary>
public class RuleActivity
{
    public int id, firstDay;

    /// <summary>How long a round lasts; 0 for ever.</summary>
    public int days;

    /// <summary>A new round begins every so many days; 0 for a single round.</summary>
    public int period;

    /// <summary>The first days of a round, in which the contest runs or the packs are sold. The others are for collecting. 0 for all.</summary>
    public int mainDays;
}
