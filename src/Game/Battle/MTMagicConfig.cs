namespace Yunfan.Game;

public class MTMagicConfig : Proxy<MTMagicConfig>;
