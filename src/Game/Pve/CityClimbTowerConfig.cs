namespace Yunfan.Game;

public class CityClimbTowerConfig : Proxy<CityClimbTowerConfig>;
