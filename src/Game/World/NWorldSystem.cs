namespace Yunfan.Game;

public class NWorldSystem : Proxy<NWorldSystem>;
