namespace Yunfan.Game;

public class NWModel : Proxy<NWModel>;
