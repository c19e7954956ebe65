using System.Globalization;

namespace Yunfan.Rules;

/// <summary>What client and server both know of the world map.</summary>
public static class WorldRules
{
    public const int Fleets = 4, MaxGatheringFleets = 2, MillisecondsACell = 10_000;

    /// <summary>The types of mines.</summary>
    public const int Gold = 1, Oil = 2, Steel = 3;

    /// <summary>A farm pays this item, at most once in so many seconds.</summary>
    public const int FarmIncomeItem = MoneyItems.Gold, CollectSeconds = 600;

    public const int SmallSpeedUpItem = 101039, LargeSpeedUpItem = 101040;

    const int HomeCell = 1;

    /// <summary>The id of a place in a map's point table.</summary>
    public static int PointId(int cellType, int subType, int id) => cellType * 100000 + subType * 1000 + id;
    public static int HomeId(int alliance, int place) => PointId(HomeCell, alliance, place);

    /// <summary>Null for a point without a row.</summary>
    public static (int X, int Y)? CellOf(int pointId) =>
        TableDataManager.GetById<TableNWPoint>(pointId, false)?.cellCoord.Split('|') is [var x, var y] ? (Number(x), Number(y)) : null;

    /// <summary>The team that sails as a fleet, as its tab calls it. The index counts from 0.</summary>
    public static string TeamName(int index) => index switch { 0 => "第一队", 1 => "第二队", 2 => "第三队", _ => "第四队" };

    /// <summary>The index counts from 0. The last fleet comes with a privilege.</summary>
    public static bool IsFleetOpen(int index, int cityLevel, bool hasPrivilege) => index switch
    {
        0 => true,
        1 => cityLevel >= TableNWorldBase.MainUI_team2_need,
        2 => cityLevel >= TableNWorldBase.MainUI_team3_need,
        3 => hasPrivilege,
        _ => false,
    };

    // ---- Targets: the ids of mines, trade wars and team bosses are all different. Null for one of another kind. ----

    public static TableNWResPointInfo Mine(int id) => TableDataManager.GetById<TableNWResPointInfo>(id, false);
    public static TableNWTradeWarInfo TradeWar(int id) => TableDataManager.GetById<TableNWTradeWarInfo>(id, false);
    public static TableNWTeamBossInfo TeamBoss(int id) => TableDataManager.GetById<TableNWTeamBossInfo>(id, false);

    /// <summary>What a victory over a team boss brings its team's founder. Helpers get half, but something of each.</summary>
    public static List<(int Item, long Count)> TeamBossGifts(int level, bool isHelper) =>
        [.. ItemList.Parse(TeamBoss(level)?.gifts).Select(gift => (gift.Item, Math.Max(1, isHelper ? gift.Count / 2 : gift.Count)))];

    /// <summary>Where a target stands, and how much stamina it takes to go there; 0 for an unknown one.</summary>
    public static int PointOf(int target) => TeamBoss(target)?.pointId ?? Mine(target)?.pointId ?? TradeWar(target)?.pointId ?? 0;
    public static int CostOf(int target) => TeamBoss(target)?.costPower ?? Mine(target)?.costPower ?? TradeWar(target)?.costPower ?? 0;

    /// <summary>A weaker team is not let into this war.</summary>
    public static long PowerOf(TableNWTradeWarInfo war) => TableDataManager.GetById<TableMTDungeon>(war.MTDungeonId, false)?.monsterFightPower ?? 0;

    /// <summary>What a mine yields in so long. Only whole minutes count, and its row names hundredths for each.</summary>
    public static (int Item, long Count) Yield(TableNWResPointInfo mine, long milliseconds, bool isDoubled = false)
    {
        var (item, rate) = ItemList.Parse(mine.giftsSpeed)[0];
        return (item, milliseconds / TimeSpan.MillisecondsPerMinute * rate / 100 * (isDoubled ? 2 : 1));
    }

    /// <summary>The buff that doubles a mine's yield. Gold mines have none, and get the farm's.</summary>
    public static e_camp_buff_type BuffOf(TableNWResPointInfo mine) => mine?.type switch
    {
        Oil => e_camp_buff_type.CampBuffOil,
        Steel => e_camp_buff_type.CampBuffIron,
        _ => e_camp_buff_type.CampBuffFinca,
    };

    /// <summary>What a rank in the hunt for the beast earns. Each entry of the row: first rank, last rank, then items and counts.</summary>
    public static List<(int Item, long Count)> RankGifts(TableNWorldBossInfo beast, int rank)
    {
        var entries = beast.rankGifts.Split(',').Select(static entry => Array.ConvertAll(entry.Split('|'), Number));
        var numbers = entries.FirstOrDefault(entry => entry[0] <= rank && rank <= entry[1]) ?? [];
        return [.. numbers.Skip(2).Chunk(2).Where(static pair => pair.Length == 2).Select(static pair => (pair[0], (long)pair[1]))];
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
