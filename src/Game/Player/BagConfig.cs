namespace Yunfan.Game;

public class BagConfig : Proxy<BagConfig>;
