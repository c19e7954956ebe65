namespace Table;

public class TableNWRobUpFightDao : DaoBase<TableNWRobUpFight>;

/// <summary>Fight boosts bought before a farm robbery.</summary>
public class TableNWRobUpFight
{
    public int id, cost, upFight;
}
