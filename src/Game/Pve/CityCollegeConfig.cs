namespace Yunfan.Game;

public class CityCollegeConfig : Proxy<CityCollegeConfig>
{
    /// <summary>The stars of all classes.</summary>
    public int GetAllStar() => 0;
}
