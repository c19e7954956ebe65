namespace Yunfan.Game;

public class PersonalBossSystem : Proxy<PersonalBossSystem>;
