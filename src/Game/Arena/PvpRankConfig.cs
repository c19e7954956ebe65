namespace Yunfan.Game;

public class PvpRankConfig : Proxy<PvpRankConfig>;
