namespace Yunfan.Game;

public class VipSystem : Proxy<VipSystem>;
