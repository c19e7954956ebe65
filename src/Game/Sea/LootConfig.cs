namespace Yunfan.Game;

public class LootConfig : Proxy<LootConfig>;
