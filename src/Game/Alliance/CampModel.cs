namespace Yunfan.Game;

public class CampModel : Proxy<CampModel>;
