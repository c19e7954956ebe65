namespace Yunfan.Game;

public class OpenFuncSystem : Proxy<OpenFuncSystem>;
