namespace Yunfan.Game;

public class LCWorldSystem : Proxy<LCWorldSystem>;
