namespace Yunfan.Game;

public class MunicipalHallSystem : Proxy<MunicipalHallSystem>;
