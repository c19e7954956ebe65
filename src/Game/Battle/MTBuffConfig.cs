namespace Yunfan.Game;

public class MTBuffConfig : Proxy<MTBuffConfig>;
