namespace Yunfan.Game;

public class PersonSystem : Proxy<PersonSystem>;
