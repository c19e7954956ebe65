namespace Yunfan.Game;

public class KillsCityModel : Proxy<KillsCityModel>;
