namespace Table;

/// <summary>What an order, a sale, an errand, a rumour or a lucky card of the dice board may be about.</summary>
public class RuleDiceOffer
{
    public int id;

    /// <summary>The kind of the square.</summary>
    public int kind;
    [Refers<TableItems>(KeysIn.Pairs)] public string price, goods;

    /// <summary>How well an order pays, what a sale asks of its price, and how likely a rumour is to be true.</summary>
    public int percent;
}
