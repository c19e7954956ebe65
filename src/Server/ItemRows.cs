namespace Yunfan.Server;

/// <summary>What the rules of the bag ask the item table.</summary>
public static class ItemRows
{
    const int Gear = 23;

    /// <summary>Keepsakes, briefcases, manuals and gear: each piece is one of its kind.</summary>
    static readonly HashSet<int> singleKinds = [1, 16, 21, 22, Gear];

    public static TableItems Find(int item) => TableDataManager.GetById<TableItems>(item, false);

    public static bool IsGear(int item) => Find(item)?.itemType == Gear;

    public static bool IsSingle(int item) => Find(item) is { } row && singleKinds.Contains(row.itemType);
    public static int Slot(int item) => Find(item) is { itemType: Gear } row ? row.subType - GearRules.FirstSlotSubType : 0;
}
