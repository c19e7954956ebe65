namespace Yunfan.Game;

public class PersonModel : Proxy<PersonModel>;
