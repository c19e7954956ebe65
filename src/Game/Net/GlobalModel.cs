namespace Yunfan.Game;

public class GlobalModel : Proxy<GlobalModel>;
