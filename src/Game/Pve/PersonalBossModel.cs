namespace Yunfan.Game;

public class PersonalBossModel : Proxy<PersonalBossModel>;
