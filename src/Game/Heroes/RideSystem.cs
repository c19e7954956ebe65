namespace Yunfan.Game;

public class RideSystem : Proxy<RideSystem>;
