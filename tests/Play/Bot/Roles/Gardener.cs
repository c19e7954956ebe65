namespace Yunfan.Tests.Bot;

/// <summary>Looks after the life tree: once it has broken through, the team moves in and grows with it.</summary>
sealed class Gardener(Seat seat) : Role(seat)
{
    LifeTreeState Tree => State.LifeTree;

    public override void Tend(Goal task)
    {
        if (Tree.Phase == LifeTreeRules.BreakThroughDue) Do(new CMHofUpLevel { Item = LifeTreeRules.BreakThrough });
        if (Tree.Phase != LifeTreeRules.SecondStage) return;
        foreach (var hero in Team.Where(hero => !Me.IsBound(hero))) MoveIn(hero);
        while (Tree.Level < LifeTreeRules.TopLevel && CanPay(LifeTreeRules.LevelCost(Tree.Level)))
            Do(new CMHofUpLevel { Item = LifeTreeRules.BuyLevel });
    }

    int FreeSlot => 1 + Tree.Slots.FindIndex(slot => slot.Hero == 0 && slot.RestsUntil <= Now);

    void MoveIn(HeroState hero)
    {
        if (Tree.Slots.Count < HeroRules.TeamSize && FreeSlot == 0) Seat.Try(new CMHofSlotUnLock { Item = LifeTreeRules.ForDiamonds });
        if (FreeSlot > 0) Do(new CMHofBindWaiter { Item = LifeTreeRules.Bind, Index = FreeSlot, ObjId = hero.Id });
    }
}
