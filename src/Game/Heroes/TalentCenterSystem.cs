namespace Yunfan.Game;

public class TalentCenterSystem : Proxy<TalentCenterSystem>;
