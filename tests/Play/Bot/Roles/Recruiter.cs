namespace Yunfan.Tests.Bot;

/// <summary>Gets heroes: draws, invitations, the crystal ball and the prophet; and enters them in the handbook.</summary>
sealed class Recruiter(Seat seat) : Role(seat)
{
    const int Crystal = 142, ProphetsEye = 144, FirstGem = 1301, FirstPlace = 1;
    const double Unpacking = 15;

    public override void Pursue(Goal task)
    {
        switch (task.Fact)
        {
            case Fact.Draws: Draw(); break;
            case Fact.Heroes: Seat.Try(new cm_market_buy { MarketId = MarketIds.LimitedCountDraw, Num = 1 }, Unpacking); break;
            case Fact.HeroesInvited: Invite(); break;
            case Fact.HandbookSteps: FillHandbook(); break;
            case Fact.Divinations when CanPay(Crystal, 1): Divine(); break;
            case Fact.Prophecies when CanPay(ProphetsEye, 1):
                Do(new cm_activity_get_reward { MainId = FirstGem, SubPos = ProphetDraws.Once }, Unpacking);
                break;
        }
    }

    public override void Tend(Goal task)
    {
        if (IsOpen(TableOpenFuncEnum.ChouKa_Tab)) Draw();
        if (IsOpen(TableOpenFuncEnum.PersonMap)) FillHandbook();
    }

    void Draw()
    {
        if (State.Market.FreeDrawAt <= Now) Do(new cm_market_buy { MarketId = MarketIds.HeroDraw, Num = 1 }, Unpacking);
        while (CanPay(MarketItemIds.DrawTicket, MarketIds.TenDraws))
            Do(new cm_market_buy { MarketId = MarketIds.HeroDraw, Num = MarketIds.TenDraws }, 2 * Unpacking);
        // Single tickets are saved up, unless the team still has an empty place.
        while (Team.Count == HeroRules.TeamSize - 1 && Kinds < HeroRules.TeamSize && CanPay(MarketItemIds.DrawTicket, 1))
            Do(new cm_market_buy { MarketId = MarketIds.HeroDraw, Num = 1 }, Unpacking);
    }

    int Kinds => State.Heroes.DistinctBy(hero => hero.Template).Count();

    void Invite()
    {
        var place = Row<TableTalentCenter>(FirstPlace);
        if (CanPay(place.consumeId, place.consumeNum)) Do(new cm_waiter_center_hire_start { HireId = place.id });
    }

    void Divine()
    {
        int wish = Rows<TableMarketZhanBuPersonPool>().Find(row => row.type == MarketIds.WishPrize).id;
        Do(new cm_market_divina_choose { WaiterItemId = wish });
        Do(new cm_market_divina_draw(), Unpacking);
    }

    void FillHandbook()
    {
        foreach (var row in Rows<TablePerson>())
            while (Me.HandbookRecord(row.id) is var entry && HandbookRules.NextStep(row, entry.CurActiveStar) is > 0 and var step
                && entry.Star >= step)
                Do(new cm_waiter_map_Active { PersonId = row.id });
    }
}
