namespace Yunfan.Game;

public class CityMapConfig : Proxy<CityMapConfig>;
