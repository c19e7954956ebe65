namespace Yunfan.Game;

public class CampSystem : Proxy<CampSystem>;
