namespace Yunfan.Game;

public class LootModel : Proxy<LootModel>;
