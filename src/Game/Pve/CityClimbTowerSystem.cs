namespace Yunfan.Game;

public class CityClimbTowerSystem : Proxy<CityClimbTowerSystem>;
