namespace Yunfan.Game;

public class LifeTreeSystem : Proxy<LifeTreeSystem>;
