namespace Yunfan.Game;

public class TrainDuelSystem : Proxy<TrainDuelSystem>;
