namespace Yunfan.Game;

public class WorldBossModel : Proxy<WorldBossModel>
{
    public bool RedPoint => false;
}
