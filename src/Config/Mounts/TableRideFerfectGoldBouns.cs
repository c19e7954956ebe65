namespace Table;

public class TableRideFerfectGoldBounsDao : DaoBase<TableRideFerfectGoldBouns>;

/// <summary>What a mount gains when all parts are golden, then when all are red.</summary>
public class TableRideFerfectGoldBouns
{
    public int id, bouns;
}
