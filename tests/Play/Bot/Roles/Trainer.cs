namespace Yunfan.Tests.Bot;

/// <summary>Raises the levels of the team, the lowest first.</summary>
sealed class Trainer(Seat seat) : Role(seat)
{
    /// <summary>For a task it pushes one hero only when he lacks no more than so many levels.</summary>
    const int Sprint = 10;

    public override void Pursue(Goal task)
    {
        var best = Team.MaxBy(hero => hero.Level);
        int lacking = (int)(task.Target - task.Value(Me));
        if (task.Fact == Fact.HeroLevelsGained) Raise(Team.MinBy(hero => hero.Level), lacking);
        if (task.Fact == Fact.HeroLevel && task.Target - best.Level <= Sprint) Raise(best, (int)task.Target - best.Level);
    }

    public override void Tend(Goal task)
    {
        // A hero who waits for a star or a break does not hold the others back.
        while (Team.Where(CanGrow).MinBy(hero => hero.Level) is { } lowest && Raise(lowest, HeroCosts.MostLevelsAtOnce)) { }
    }

    static TablePersonSurmountProps DueBreak(HeroState hero) =>
        HeroCosts.NextBreak(hero.BrokenLevel) is { } next && next.level == hero.Level ? next : null;

    bool CanGrow(HeroState hero) => !Me.IsBound(hero) && hero.Level < hero.Row().level
        && (DueBreak(hero) is not { } step || hero.Star >= step.starLimit && CanPay(ItemList.Parse(step.consumeItemIdNum)));

    bool Raise(HeroState hero, int wanted)
    {
        if (!CanGrow(hero)) return false;
        if (DueBreak(hero) is { } step)
        {
            if (!CanPay(HeroCosts.Of(step))) return false;
            Do(new cm_waiter_up_level_broken { WaiterObjId = hero.Id });
            return true;
        }
        wanted = Math.Min(wanted, HeroCosts.MostLevelsAtOnce);
        var (levels, _) = HeroCosts.LevelsWithin(hero.Growth(), hero.BrokenLevel, wanted, State.LifeTree.Level, Me.Count);
        if (levels > 0) Do(new cm_waiter_up_level { ObjId = hero.Id, AddLevel = levels });
        return levels > 0;
    }
}
