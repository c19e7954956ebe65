namespace Yunfan.Game;

public class Sea3DConfig : Proxy<Sea3DConfig>;
