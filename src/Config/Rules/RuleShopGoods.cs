namespace Table;

/// <summary>What the shops of TableMarketTypeShop may have on their shelves.</summary>
public class RuleShopGoods
{
    public int id;
    [Refers<TableMarketTypeShop>] public int shop;

    /// <summary>Of the goods that share a place, a refresh puts one on the shelf, by their weights. Place 0 is always there.</summary>
    public int place, weight;

    /// <summary>One item with its count; the hot-sale shop's gifts hold several.</summary>
    [Refers<TableItems>(KeysIn.Pairs)] public string goods;

    /// <summary>One kind of money, or any items.</summary>
    [Refers<TableItems>(KeysIn.Pairs)] public string price;

    /// <summary>The part of the full price that this one is, in 1/10,000.</summary>
    public int discount;

    /// <summary>How often it may be bought, and within which period: 0 until the next refresh, 1 a week, 2 a month, 3 for ever.</summary>
    public int limit, period;

    /// <summary>What the buyer must have reached; 0 asks nothing.</summary>
    public int cityLevel, heroLevel, arenaPlace, bossStage;

    public string name;
}
