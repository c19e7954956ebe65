namespace Yunfan.Game;

public class MarketSystem : Proxy<MarketSystem>;
