namespace Yunfan.Game;

public class KillsCitySystem : Proxy<KillsCitySystem>;
