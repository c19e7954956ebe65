namespace Yunfan.Game;

public class SeaRoverSystem : Proxy<SeaRoverSystem>;
