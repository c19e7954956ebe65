namespace Yunfan.Game;

public class CityMapSystem : Proxy<CityMapSystem>;
