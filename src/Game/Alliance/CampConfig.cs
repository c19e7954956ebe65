namespace Yunfan.Game;

public class CampConfig : Proxy<CampConfig>;
