namespace Yunfan.Game;

public class PvpRankModel : Proxy<PvpRankModel>;
