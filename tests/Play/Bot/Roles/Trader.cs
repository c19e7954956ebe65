namespace Yunfan.Tests.Bot;

/// <summary>Sends heroes from the trade port on voyages, and fetches what they bring.</summary>
sealed class Trader(Seat seat) : Role(seat)
{
    List<TradeTask> Voyages => State.Trade.Tasks;

    public override void Pursue(Goal task)
    {
        if (task.Fact == Fact.TradeVoyages) Voyages.ToList().ForEach(Man);
    }

    public override void Tend(Goal task)
    {
        var back = Voyages.FindAll(voyage => voyage.Crew.Count > 0 && voyage.End <= Now);
        if (back.Count > 0) Do(new cm_camp_trade_reward { TradeIds = { back.Select(voyage => voyage.Id) } });
        Voyages.ToList().ForEach(Man);
    }

    /// <summary>One hero is crew enough; the extras are not worth the search to it.</summary>
    void Man(TradeTask voyage)
    {
        var price = Row<TableTradePortRank>(voyage.Rank);
        if (voyage.Crew.Count > 0 || !CanPay(price.consumeIcon, price.consumeNum)) return;
        var fit = State.Heroes.Where(hero => hero.Star >= voyage.Star && voyage.Types.Contains(hero.Row().personType) && Me.WhyAtSea(hero) == null);
        if (fit.MinBy(hero => hero.Star) is { } sailor) Do(new cm_camp_trade_go { TradeId = voyage.Id, WaiterIds = { sailor.Id } }, 2 * Seat.Tap);
    }
}
