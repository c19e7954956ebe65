namespace Yunfan.Game;

public class LoginSystem : Proxy<LoginSystem>;
