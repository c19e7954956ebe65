namespace Yunfan.Game;

public class CityClimbTowerConfig : Proxy<CityClimbTowerConfig>
{
    public int GetMaxLayer() => TableDataManager.GetAll<TableCityClimbTower>().Count;
}
