namespace Yunfan.Game;

public class TradePortModel : Proxy<TradePortModel>
{
    /// <summary>How many trade coins the player may hold. Without a port nothing limits them.</summary>
    public long TRADEITEMNUM { get; set; } = long.MaxValue;
}
