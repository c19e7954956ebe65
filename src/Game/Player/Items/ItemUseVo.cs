namespace Yunfan.Game;

/// <summary>What using an item gives.</summary>
public class ItemUseVo
{
    public readonly List<ItemInfo> willGetItemList = [];
    public TableItemUse tableData;

    public void FullData(TableItemUse row)
    {
        tableData = row;
        StrParser.ParseStrToItemInfoList(row.willGetItem, willGetItemList);
    }
}
