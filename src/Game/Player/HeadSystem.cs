namespace Yunfan.Game;

public class HeadSystem : Proxy<HeadSystem>;
