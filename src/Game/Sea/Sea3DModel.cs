namespace Yunfan.Game;

public class Sea3DModel : Proxy<Sea3DModel>;
