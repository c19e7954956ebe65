namespace Yunfan.Game;

public class AccountSystem : Proxy<AccountSystem>;
