namespace Yunfan.Game;

public class KillsCityModel : Proxy<KillsCityModel>
{
    public bool RedPoint => false;
    /// <summary>Rounds that were won in all.</summary>
    public int GetKillsCityAllNum() => 0;
}
