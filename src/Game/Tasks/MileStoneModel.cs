namespace Yunfan.Game;

public class MileStoneModel : Proxy<MileStoneModel>;
