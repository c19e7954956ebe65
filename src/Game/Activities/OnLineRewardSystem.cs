namespace Yunfan.Game;

public class OnLineRewardSystem : Proxy<OnLineRewardSystem>;
