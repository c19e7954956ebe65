namespace Yunfan.Tests.Bot;

/// <summary>Keeps the most gifted hero of each colour in the team, and raises their stars with the spare ones.</summary>
sealed class Coach(Seat seat) : Role(seat)
{
    /// <summary>From this level on, a hero who leaves the team is reborn for what he has cost.</summary>
    const int WorthRebirth = 20;

    public override void Pursue(Goal task)
    {
        if (task.Fact == Fact.HeroesInTeam || Team.Count < HeroRules.TeamSize) LineUp();
        if (task.Fact == Fact.HeroStar) Team.ForEach(RaiseStar);
    }

    public override void Tend(Goal task)
    {
        LineUp();
        Team.ForEach(RaiseStar);
    }

    void LineUp()
    {
        var ranked = State.Heroes.OrderByDescending(hero => (hero.Row().starNum, hero.Star, Me.TeamOf(hero), hero.Level)).ToList();
        var best = ranked.DistinctBy(hero => hero.Row().personType).Concat(ranked).DistinctBy(hero =>
            hero.Template).Take(HeroRules.TeamSize).ToList();
        foreach (var newcomer in best.Except(Team).ToList())
        {
            int place = Array.FindIndex(State.Teams[0], id => Me.Hero(id)?.Template == newcomer.Template);
            if (place < 0) place = Array.FindIndex(State.Teams[0], id => !best.Contains(Me.Hero(id)));
            var leaving = Me.Hero(State.Teams[0][place]);
            Do(new cm_waiter_one_fight { WaiterPos = place, ObjId = newcomer.Id });
            if (leaving != null) Retire(leaving);
        }
    }

    void Retire(HeroState hero)
    {
        if (Me.IsBound(hero))
        {
            int slot = 1 + State.LifeTree.Slots.FindIndex(slot => slot.Hero == hero.Id);
            Do(new CMHofBindWaiter { Item = LifeTreeRules.Unbind, Index = slot, ObjId = hero.Id });
        }
        if (hero.Level >= WorthRebirth) Seat.Try(new cm_waiter_reset { WaiterObjId = hero.Id });
        if (hero.Gear.Count > 0) Do(new cm_storage_unEquip_waiter_item { WaiterObjId = hero.Id, Pos = -1 });
    }

    void RaiseStar(HeroState hero)
    {
        if (hero.Star >= hero.Row().maxStar) return;
        var step = Row<TablePersonUpStarProps>(hero.Star);
        var spare = State.Heroes.FindAll(other => Me.WhyBusy(other) == null);
        var copies = spare.Where(other => other.Template == hero.Template && other.Star == step.OntologyStar).Take(step.OntologyNum).ToList();
        var others = spare.Except(copies).Where(other => other.Star == step.AnyStar && other.Row().personType == hero.Row().personType)
            .Take(step.AnyNum).ToList();
        var (soul, souls) = (HeroCosts.StarItem(hero.Row(), step.AnyStar), step.AnyNum - others.Count);
        if (copies.Count < step.OntologyNum || !CanPay([(soul, souls), (step.consumeId, step.consumeNum)])) return;

        var request = new cm_waiter_up_star
        {
            ObjId = hero.Id, SelfIds = { copies.Select(copy => copy.Id) }, WaiterIds = { others.Select(other => other.Id) },
        };
        if (souls > 0) request.ObjectIds.Add([new() { ItemId = soul, Num = souls }]);
        Do(request, 4 * Seat.Tap);
    }
}
