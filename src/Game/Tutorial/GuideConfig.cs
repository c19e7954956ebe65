namespace Yunfan.Game;

public class GuideConfig : Proxy<GuideConfig>;
