namespace Yunfan.Game;

public class MunicipalHallModel : Proxy<MunicipalHallModel>;
