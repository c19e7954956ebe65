namespace Yunfan.Game;

public class MTSystem : Proxy<MTSystem>;
