namespace Yunfan.Rules;

/// <summary>Items that several features know by number. Money stands in <see cref="MoneyItems"/>.</summary>
public static class ItemIds
{
    /// <summary>How many stacks the bag has room for.</summary>
    public const int BagPlaces = 500;

    public const int Experience = 100, FloorPiece = 101017, Steel = 101035, ChoiceBox = 101068, RenameCard = 101070, LevelGift = 101203;
}
