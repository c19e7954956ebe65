namespace Yunfan.Game;

public class SeaSystem : Proxy<SeaSystem>;
