namespace Yunfan.Server;

/// <summary>Currencies have an item each, by which prices and rewards name them.</summary>
public static class Currency
{
    const int ItemType = 7, FirstSubType = 7000;

    /// <summary>The currency that an item stands for, or none for an item of the bag.</summary>
    public static MONEY_TYPE? Of(int item) =>
        TableDataManager.instance.tableItemsDao.GetById(item) is { itemType: ItemType } row
        && row.subType - FirstSubType is >= 0 and < (int)MONEY_TYPE.MaxMoneyType and var type ? (MONEY_TYPE)type : null;
}
