namespace Yunfan.Game;

public class SCConfig : Proxy<SCConfig>;
