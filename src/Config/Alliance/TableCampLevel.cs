namespace Table;

public class TableCampLevelDao : DaoBase<TableCampLevel>;

/// <summary>What an alliance has room for at each level.</summary>
public class TableCampLevel
{
    public int id, mumberNum, viceNum, eliteNum, maxExp;
}
