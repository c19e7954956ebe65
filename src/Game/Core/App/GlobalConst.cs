namespace Yunfan.Game;

/// <summary>Between the kinds of money and the items that stand for them.</summary>
public static class GlobalConst
{
    /// <summary>Also for the kinds that only the client knows. 0 when no item stands for it.</summary>
    public static int MoneyTypeToItemId(MONEY_TYPE moneyType) =>
        MoneyItems.ItemOf(moneyType) is > 0 and var item ? item : (int)(BagConfig.Instance.GetItemConfigByMoneyType((int)moneyType)?.id ?? 0);

    /// <summary>Gold for gold and for everything that is no money: ask <see cref="IsMoney"/> where that matters.</summary>
    public static MONEY_TYPE ItemIdToMoneyType(int itemId) => MoneyItems.KindOf(itemId) ?? default;

    public static bool IsMoney(int itemId, out MONEY_TYPE moneyType)
    {
        var kind = MoneyItems.KindOf(itemId);
        moneyType = kind ?? default;
        return kind != null;
    }
}
