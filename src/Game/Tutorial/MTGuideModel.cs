namespace Yunfan.Game;

public class MTGuideModel : Proxy<MTGuideModel>;
