namespace Table;

/// <summary>A function that comes with another one or with a level of the city, or ahead of its main task with its building.</summary>
public class RuleFunction
{
    [Refers<TableOpenFunc>] public int id;
    [Refers<TableOpenFunc>] public int with;
    public int level;
    [Refers<TableBuilding>] public int building;
}
