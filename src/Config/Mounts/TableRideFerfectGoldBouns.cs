namespace Table;

public class TableRideFerfectGoldBounsDao : DaoBase<TableRideFerfectGoldBouns>;

/// <summary>The two refit bonuses of mounts, by position in the file.</summary>
public class TableRideFerfectGoldBouns
{
    public int id, bouns;
}
