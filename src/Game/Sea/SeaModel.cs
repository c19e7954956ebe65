namespace Yunfan.Game;

public class SeaModel : Proxy<SeaModel>;
