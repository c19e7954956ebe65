namespace Yunfan.Game;

public class UserSystem : Proxy<UserSystem>;
