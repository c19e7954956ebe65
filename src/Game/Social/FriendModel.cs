namespace Yunfan.Game;

public class FriendModel : Proxy<FriendModel>;
