namespace Yunfan.Game;

public class TalentSystem : Proxy<TalentSystem>;
