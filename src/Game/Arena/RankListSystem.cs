namespace Yunfan.Game;

public class RankListSystem : Proxy<RankListSystem>;
