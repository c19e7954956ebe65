namespace Yunfan.Game;

public class KillsCityModel : Proxy<KillsCityModel>
{
    public bool RedPoint => false;
}
