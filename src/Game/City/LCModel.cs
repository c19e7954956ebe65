namespace Yunfan.Game;

public class LCModel : Proxy<LCModel>;
