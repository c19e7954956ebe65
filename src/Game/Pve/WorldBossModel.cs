namespace Yunfan.Game;

public class WorldBossModel : Proxy<WorldBossModel>;
