namespace Yunfan.Game;

public class LCPlayerSystem : Proxy<LCPlayerSystem>;
