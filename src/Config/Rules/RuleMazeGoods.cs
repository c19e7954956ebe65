namespace Table;

public class RuleMazeGoodsDao : DaoBase<RuleMazeGoods>;

/// <summary>What the maze's merchants may carry.</summary>
public class RuleMazeGoods
{
    public int id;
    [Refers<TableItems>] public string goods, price;
}
