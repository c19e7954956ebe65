namespace Yunfan.Game;

public class LoginModel : Proxy<LoginModel>;
