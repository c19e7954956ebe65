namespace Yunfan.Game;

public class GuideTaskModel : Proxy<GuideTaskModel>;
