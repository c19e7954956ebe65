namespace Yunfan.Game;

public class NWConfig : Proxy<NWConfig>;
