namespace Yunfan.Game;

public class PvpArenaSystem : Proxy<PvpArenaSystem>;
