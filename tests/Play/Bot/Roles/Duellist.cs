namespace Yunfan.Tests.Bot;

/// <summary>Meets other players in the arena, once a day, and on the ladder when a task asks.</summary>
sealed class Duellist(Seat seat, Fighter fighter) : Role(seat)
{
    int lastDay;

    public override void Pursue(Goal task)
    {
        if (task.Fact == Fact.ArenaFights) Challenge();
        if (task is { Fact: Fact.BattlesWon, Argument: (int)E_Fight_Type.FightFightPvp }) PlayMatch();
    }

    public override void Tend(Goal task)
    {
        if (IsOpen(TableOpenFuncEnum.PvpArena) && lastDay < Seat.Day) Challenge();
    }

    void Challenge()
    {
        if (State.Arena.Fights < 1) return;
        lastDay = Seat.Day;
        Do(new cm_arena_fight_list());
        Seat.Try(new cm_arena_getTimeReward());
        Do(new cm_arena_fight { FightPos = Me.RoomsInReach()[0] }, 3 * Seat.Tap);
    }

    void PlayMatch()
    {
        Do(new cm_ladder_start_match { MatchType = battle_match.BattleLadder }, 0);
        Seat.WaitUntil(Me.IsFighting, "a rival is found");
        fighter.Finish();
    }
}
