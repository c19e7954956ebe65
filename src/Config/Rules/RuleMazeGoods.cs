namespace Table;

/// <summary>What the maze's merchants may carry.</summary>
public class RuleMazeGoods
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string goods, price;
}
