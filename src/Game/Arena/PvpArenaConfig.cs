namespace Yunfan.Game;

public class PvpArenaConfig : Proxy<PvpArenaConfig>;
