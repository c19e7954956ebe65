namespace Yunfan.Game;

public class MailSystem : Proxy<MailSystem>;
