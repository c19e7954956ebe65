namespace Table;

public class TablePersonUpStarStoneCalDao : DaoBase<TablePersonUpStarStoneCal>;

/// <summary>Not in use.</summary>
public class TablePersonUpStarStoneCal
{
    public int star, consumeStone;
}
