namespace Yunfan.Game;

public class MailSystem : Proxy<MailSystem>
{
    public int GetNotReadMailCount => 0;
    public bool RedPoint => GetNotReadMailCount > 0;
    public bool IsNewMail() => RedPoint;
}
