namespace Yunfan.Rules;

/// <summary>Each kind of money stands in the item table too: prices and rewards name it by that item.</summary>
public static class MoneyItems
{
    /// <summary>On the wire these three are <c>MONEY_TYPE.Coin</c>, <c>Gold</c> and <c>WaiterUpCoin</c>: its "gold" is diamonds.</summary>
    public const int SeaCoins = 101, Diamonds = 102, Gold = 103;

    const int ItemType = 7, FirstSubType = 7000;

    /// <summary>The kind of money that an item stands for; null for an item of the bag.</summary>
    public static MONEY_TYPE? KindOf(int item) =>
        TableDataManager.GetById<TableItems>(item, false) is { itemType: ItemType } row
        && row.subType - FirstSubType is >= 0 and < (int)MONEY_TYPE.MaxMoneyType and var kind ? (MONEY_TYPE)kind : null;

    /// <summary>0 when no item stands for it.</summary>
    public static int ItemOf(MONEY_TYPE kind) =>
        TableDataManager.GetAll<TableItems>()?.Find(row => row.itemType == ItemType && row.subType == FirstSubType + (int)kind)?.id ?? 0;
}
