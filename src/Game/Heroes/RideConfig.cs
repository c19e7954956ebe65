namespace Yunfan.Game;

public class RideConfig : Proxy<RideConfig>;
