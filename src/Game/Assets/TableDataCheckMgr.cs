namespace Yunfan.Game;

/// <summary>Table checks in the running game. They are made when the content is built, so it vouches for nothing.</summary>
public class TableDataCheckMgr : Proxy<TableDataCheckMgr>
{
    public bool IsResourceExist(TableResource row) => false;
}
