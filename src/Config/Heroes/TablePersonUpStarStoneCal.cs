namespace Table;

public class TablePersonUpStarStoneCalDao : DaoBase<TablePersonUpStarStoneCal>;

/// <summary>Stones per star.</summary>
public class TablePersonUpStarStoneCal
{
    public int star, consumeStone;
}
