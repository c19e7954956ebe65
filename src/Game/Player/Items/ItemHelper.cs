namespace Yunfan.Game;

public static class ItemHelper
{
    /// <summary>Whether an item is of this kind; an unknown one is of none.</summary>
    public static bool CheckType(int itemID, int itemType) => TableDataManager.GetById<TableItems>(itemID, false)?.itemType == itemType;
}
