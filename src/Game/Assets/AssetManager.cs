namespace Yunfan.Game;

public class AssetManager : Manager<AssetManager>;
