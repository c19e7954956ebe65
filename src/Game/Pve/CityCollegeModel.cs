namespace Yunfan.Game;

public class CityCollegeModel : Proxy<CityCollegeModel>
{
    public bool RedPoint => false;
}
