namespace Yunfan.Game;

public class PointGoldSystem : Proxy<PointGoldSystem>;
