namespace Yunfan.Game;

public class TradePortSystem : Proxy<TradePortSystem>;
