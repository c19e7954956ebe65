namespace Yunfan.Game;

public class SeaConfig : Proxy<SeaConfig>;
