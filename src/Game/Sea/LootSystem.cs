namespace Yunfan.Game;

public class LootSystem : Proxy<LootSystem>;
