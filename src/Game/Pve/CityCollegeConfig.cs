namespace Yunfan.Game;

public class CityCollegeConfig : Proxy<CityCollegeConfig>;
