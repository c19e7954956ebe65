namespace Yunfan.Game;

public class TrainDuelConfig : Proxy<TrainDuelConfig>;
