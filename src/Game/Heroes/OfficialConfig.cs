namespace Yunfan.Game;

public class OfficialConfig : Proxy<OfficialConfig>;
