namespace Yunfan.Game;

public class PersonConfig : Proxy<PersonConfig>;
