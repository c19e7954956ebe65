namespace Yunfan.Game;

public class MileStoneSystem : Proxy<MileStoneSystem>;
