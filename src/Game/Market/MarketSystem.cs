namespace Yunfan.Game;

public class MarketSystem : Proxy<MarketSystem>
{
    /// <summary>How often stamina was bought today.</summary>
    public int EnergyBought { get; set; }
}
