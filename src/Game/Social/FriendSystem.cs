namespace Yunfan.Game;

public class FriendSystem : Proxy<FriendSystem>;
