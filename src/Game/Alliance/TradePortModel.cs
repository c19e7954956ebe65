namespace Yunfan.Game;

public class TradePortModel : Proxy<TradePortModel>;
