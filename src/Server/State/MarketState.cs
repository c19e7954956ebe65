namespace Yunfan.Server;

public partial class PlayerState
{
    public MarketState Market = new();

    /// <summary>The order that waits for its payment, or null.</summary>
    public OrderState Order;
}

public class MarketState
{
    /// <summary>By row of the market table. For a card: 1 when today's gift is taken.</summary>
    public Dictionary<int, int> BoughtToday = [];

    /// <summary>How often each pack of diamonds was ever bought.</summary>
    public Dictionary<int, int> PacksBought = [];

    /// <summary>When each card runs out.</summary>
    public Dictionary<int, long> CardEnds = [];

    public long FreeDrawAt;

    /// <summary>How many draw tickets the player may still buy at half the price today. A privilege card fills it.</summary>
    public int HalfPriceTickets;

    /// <summary>The hero item that the divination may bring; 0 before the player has wished.</summary>
    public int Wish;

    public Dictionary<MarketTypeEnum, ShopState> Shops = [];
}

public class ShopState
{
    /// <summary>The rows of RuleShopGoods that lie on the shelf.</summary>
    public List<int> Goods = [];

    public int Refreshes;

    /// <summary>When the shop gets new goods, or closes.</summary>
    public long Ends;

    public Dictionary<int, PurchaseCount> Bought = [];
}

/// <summary>How often something was bought within the period with this number.</summary>
public record PurchaseCount(long Period, int Count);

public class OrderState
{
    /// <summary>Fingerprint of the secret by which the publisher reports the payment.</summary>
    public byte[] SecretHash = [];

    public int Yuan;
    public string Product;

    /// <summary>The name of the <see cref="GoodsAttribute"/> method that delivers, and its two arguments.</summary>
    public string Goods;
    public int Id, Position;
}

public partial class RealmState
{
    /// <summary>The latest heroes that divinations brought, oldest first.</summary>
    public List<DivinationRecord> Divinations = [];
}

public record DivinationRecord(string Player, int Prize, long Time);
