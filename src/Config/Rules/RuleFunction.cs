namespace Table;

/// <summary>A function that no main task opens by itself: it comes with another one, or with a level of the city.</summary>
public class RuleFunction
{
    [Refers<TableOpenFunc>] public int id;
    [Refers<TableOpenFunc>] public int with;
    public int level;
}
