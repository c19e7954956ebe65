namespace Yunfan.Server;

/// <summary>What the rules of the bag ask the item table.</summary>
public static class ItemRows
{
    /// <summary>The client takes items of this type for keepsakes, too.</summary>
    const int OtherKeepsake = 16;

    public static TableItems Find(int item) => TableDataManager.GetById<TableItems>(item, false);

    public static bool IsGear(int item) => Find(item)?.itemType == Pieces.Gear;

    /// <summary>Each piece is one of its kind, and never lies in a stack.</summary>
    public static bool IsSingle(int item) =>
        Find(item)?.itemType is Pieces.Keepsake or OtherKeepsake or Pieces.Briefcase or Pieces.Manual or Pieces.Gear;

    public static int Slot(int item) => Find(item) is { itemType: Pieces.Gear } row ? row.subType - GearRules.FirstSlotSubType : 0;
}
