namespace Yunfan.Game;

public class GlobalSystem : Proxy<GlobalSystem>;
