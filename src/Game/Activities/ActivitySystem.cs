namespace Yunfan.Game;

public class ActivitySystem : Proxy<ActivitySystem>;
