namespace Yunfan.Game;

public class HPChangeMgr : Proxy<HPChangeMgr>;
