namespace Yunfan.Game;

public class MTGuideMgr : Proxy<MTGuideMgr>;
