namespace Yunfan.Tests.Bot;

/// <summary>Walks the dice board, and leaves its offers alone.</summary>
sealed class Gambler(Seat seat, Fighter fighter) : Role(seat)
{
    DiceState Dice => State.Dice;

    public override void Pursue(Goal task)
    {
        if (task.Fact != Fact.DiceThrown) return;
        if (Dice.Chapter == 0 && !Seat.Try(new cm_rich_man_enter_chapter { ChapterId = 1 })) return;

        if (Dice.Events.Find(met => met.Kind == E_RichManEventType.EventTypeBoss) is { } boss)
            fighter.Beat(boss, new cm_rich_man_opr_event_data { EventId = boss.Id });
        else if (CanPay(Gold, 2 * Dice.City().cost)) Do(new cm_rich_man_throw_dice(), 3 * Seat.Tap);
    }
}
