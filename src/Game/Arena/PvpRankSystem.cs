namespace Yunfan.Game;

public class PvpRankSystem : Proxy<PvpRankSystem>;
