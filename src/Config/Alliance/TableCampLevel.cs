namespace Table;

public class TableCampLevelDao : DaoBase<TableCampLevel>;

/// <summary>One row per alliance level.</summary>
public class TableCampLevel
{
    public int id, mumberNum, viceNum, eliteNum, maxExp;
}
