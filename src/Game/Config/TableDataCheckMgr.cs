namespace Yunfan.Game;

public class TableDataCheckMgr : Proxy<TableDataCheckMgr>;
