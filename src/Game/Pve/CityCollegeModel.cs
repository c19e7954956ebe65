namespace Yunfan.Game;

public class CityCollegeModel : Proxy<CityCollegeModel>;
