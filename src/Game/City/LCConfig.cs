namespace Yunfan.Game;

public class LCConfig : Proxy<LCConfig>;
