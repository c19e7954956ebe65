namespace Yunfan.Game;

/// <summary>Between the kinds of money and the items that stand for them.</summary>
public static class GlobalConst
{
    const int CurrencyItemType = 7, FirstSubType = 7000, LastSubType = 7032;

    /// <summary>0 when no item stands for it.</summary>
    public static int MoneyTypeToItemId(MONEY_TYPE moneyType) =>
        TableDataManager.GetAll<TableItems>()?.Find(row => row.itemType == CurrencyItemType && row.subType == FirstSubType + (int)moneyType)?.id ?? 0;

    /// <summary>Gold for gold and for everything that is no money: ask <see cref="IsMoney"/> where that matters.</summary>
    public static MONEY_TYPE ItemIdToMoneyType(int itemId) => IsMoney(itemId, out var moneyType) ? moneyType : default;

    public static bool IsMoney(int itemId, out MONEY_TYPE moneyType)
    {
        var row = TableDataManager.GetById<TableItems>(itemId, false);
        bool money = row is { itemType: CurrencyItemType, subType: >= FirstSubType and <= LastSubType };
        moneyType = money ? (MONEY_TYPE)(row.subType - FirstSubType) : default;
        return money;
    }
}
