namespace Yunfan.Game;

public class NWorldModel : Proxy<NWorldModel>;
