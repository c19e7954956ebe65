namespace Yunfan.Game;

public class WorldBossSystem : Proxy<WorldBossSystem>;
