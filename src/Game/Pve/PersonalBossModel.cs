namespace Yunfan.Game;

public class PersonalBossModel : Proxy<PersonalBossModel>
{
    public bool RedPoint => false;
}
