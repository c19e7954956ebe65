namespace Yunfan.Game;

public class LoginConfig : Proxy<LoginConfig>;
