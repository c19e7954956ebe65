namespace Yunfan.Game;

public class AssetSystem : Manager<AssetSystem>;
