namespace Yunfan.Game;

public class MTBulletConfig : Proxy<MTBulletConfig>;
