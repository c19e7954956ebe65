namespace Yunfan.Game;

public class MTSkillConfig : Proxy<MTSkillConfig>;
