namespace Yunfan.Game;

public class CityCollegeSystem : Proxy<CityCollegeSystem>;
