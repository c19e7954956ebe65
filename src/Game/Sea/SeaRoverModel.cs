namespace Yunfan.Game;

public class SeaRoverModel : Proxy<SeaRoverModel>;
