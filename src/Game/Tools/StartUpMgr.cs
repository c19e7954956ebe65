namespace Yunfan.Game;

public class StartUpMgr : Proxy<StartUpMgr>;
