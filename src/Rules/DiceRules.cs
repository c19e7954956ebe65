using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Rules;

/// <summary>What the dice board's pages and its server must agree on.</summary>
public static class DiceRules
{
    /// <summary>A board's squares, and the tickets that a player has at least at the start of a day.</summary>
    public const int Squares = 24, DailyTickets = 5;

    /// <summary>How often a finished city can be swept at once.</summary>
    public const int MostSweeps = 100;

    /// <summary>Rows of TableRichManCard. The others cost money.</summary>
    public const int LuckyCard = 1, LockCard = 4;

    /// <summary>What a throw and a sweep are paid in.</summary>
    public const MONEY_TYPE Fare = MONEY_TYPE.WaiterUpCoin;

    /// <summary>The kind of each square, in walking order.</summary>
    public static E_RichManEventType[] Kinds(TableRichManScene board)
    {
        var kinds = new E_RichManEventType[Squares];
        foreach (int[] entry in board.grids.Select(static text => Array.ConvertAll(text.Split('-'), int.Parse)))
            if (entry[0] < Squares) kinds[entry[0]] = (E_RichManEventType)entry[1];
        return kinds;
    }

    /// <summary>Each god adds so many times the amount, one after the other.</summary>
    public static long WithGods(long amount, IEnumerable<int> factors) => factors.Aggregate(amount, static (sum, factor) => sum + sum * factor);

    /// <summary>What an order pays for each kind of goods, before it is multiplied. The goods tell which order it is; null for none.</summary>
    public static List<(int Item, long Count)> OrderPay(List<(int Item, long Count)> wanted)
    {
        var orders = TableDataManager.GetAll<RuleDiceOffer>().FindAll(static offer => offer.kind == (int)EventTypeSuperOrder);
        return orders.Find(order => ItemList.Parse(order.price).SequenceEqual(wanted)) is { } found ? ItemList.Parse(found.goods) : null;
    }

    public static bool IsLock(E_RichManEventType kind, List<int> datas) => kind == EventTypeReward && datas is [_, LockCard, _, ..];
}

/// <summary>How far a player has come: the highest city that he has entered, and whether he has reached its end.</summary>
public readonly record struct DiceProgress(int MaxChapter, bool MaxIsFinished)
{
    /// <summary>The highest city that he may enter.</summary>
    public int Frontier => MaxChapter + (MaxIsFinished ? 1 : 0);

    public bool IsOpen(int chapter) => chapter <= Frontier;
    public bool IsFinished(int chapter) => chapter < Frontier;

    public DiceProgress Entering(int chapter) => chapter > MaxChapter ? new(chapter, false) : this;

    /// <summary>To finish an earlier city again says nothing about the highest.</summary>
    public DiceProgress Finishing(int chapter) => chapter >= MaxChapter ? new(chapter, true) : this;
}
