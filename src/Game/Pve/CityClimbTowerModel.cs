namespace Yunfan.Game;

public class CityClimbTowerModel : Proxy<CityClimbTowerModel>;
