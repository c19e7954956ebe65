namespace Yunfan.Game;

public class CityClimbTowerModel : Proxy<CityClimbTowerModel>
{
    /// <summary>The floor of the lighthouse that comes next.</summary>
    public int layerId { get; private set; } = 1;
}
