namespace Yunfan.Game;

public class CollectChipSystem : Proxy<CollectChipSystem>;
