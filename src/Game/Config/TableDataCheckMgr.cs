namespace Yunfan.Game;

/// <summary>
/// The last of the proxies. Tables are checked by the content build, before they reach a player, so nothing is left to do here.
/// </summary>
public class TableDataCheckMgr : Proxy<TableDataCheckMgr>;
