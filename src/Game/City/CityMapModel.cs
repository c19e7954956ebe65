namespace Yunfan.Game;

public class CityMapModel : Proxy<CityMapModel>;
