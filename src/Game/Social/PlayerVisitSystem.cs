namespace Yunfan.Game;

public class PlayerVisitSystem : Proxy<PlayerVisitSystem>;
