namespace Yunfan.Game;

public class BagSystem : Proxy<BagSystem>;
