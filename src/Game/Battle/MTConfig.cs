namespace Yunfan.Game;

public class MTConfig : Proxy<MTConfig>;
