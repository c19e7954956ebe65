namespace Yunfan.Game;

public partial class GuideConfig : Proxy<GuideConfig>;
