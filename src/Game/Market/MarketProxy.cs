namespace Yunfan.Game;

public class MarketProxy : Proxy<MarketProxy>;
