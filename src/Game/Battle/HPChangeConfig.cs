namespace Yunfan.Game;

public class HPChangeConfig : Proxy<HPChangeConfig>;
