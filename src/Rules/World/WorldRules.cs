using System.Globalization;

namespace Yunfan.Rules;

/// <summary>What client and server both know of the world map.</summary>
public static class WorldRules
{
    public const int Fleets = 4, MaxGatheringFleets = 2;

    /// <summary>The types of mines.</summary>
    public const int Gold = 1, Oil = 2, Steel = 3;

    /// <summary>A farm pays this item, at most once in so many seconds.</summary>
    public const int FarmIncomeItem = 103, CollectSeconds = 600;

    public const int SmallSpeedUpItem = 101039, LargeSpeedUpItem = 101040;

    const int HomeCell = 1;

    /// <summary>The id of a place in a map's point table.</summary>
    public static int PointId(int cellType, int subType, int id) => cellType * 100000 + subType * 1000 + id;
    public static int HomeId(int alliance, int place) => PointId(HomeCell, alliance, place);

    /// <summary>Null for a point without a row.</summary>
    public static (int X, int Y)? CellOf(int pointId) =>
        TableDataManager.GetById<TableNWPoint>(pointId, false)?.cellCoord.Split('|') is [var x, var y]
            ? (int.Parse(x, CultureInfo.InvariantCulture), int.Parse(y, CultureInfo.InvariantCulture)) : null;

    /// <summary>The index counts from 0. The last fleet comes with a privilege.</summary>
    public static bool IsFleetOpen(int index, int cityLevel, bool hasPrivilege) => index switch
    {
        0 => true,
        1 => cityLevel >= TableNWorldBase.MainUI_team2_need,
        2 => cityLevel >= TableNWorldBase.MainUI_team3_need,
        3 => hasPrivilege,
        _ => false,
    };

    /// <summary>Null for a target that is no mine.</summary>
    public static TableNWResPointInfo Mine(int id) => TableDataManager.GetById<TableNWResPointInfo>(id, false);

    /// <summary>What a mine yields in so many seconds. Its row counts hundredths a minute.</summary>
    public static (int Item, long Count) Yield(TableNWResPointInfo mine, double seconds)
    {
        var (item, rate) = ItemList.Parse(mine.giftsSpeed)[0];
        return (item, (long)(rate * seconds / 6000));
    }
}
