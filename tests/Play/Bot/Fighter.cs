using Google.Protobuf;

namespace Yunfan.Tests.Bot;

/// <summary>Fights battles move by move, as the game's own hints suggest, and remembers where it has lost.</summary>
sealed class Fighter(Seat seat)
{
    const double MoveSeconds = 3, SecondsAround = 12;
    const int Tries = 2;

    /// <summary>After its tries the bot comes back to a foe when the team is so much stronger, or on another day.</summary>
    const double Growth = 1.05;

    readonly Dictionary<object, (int Count, long Power, int Day)> defeats = [];

    public int Won { get; private set; }
    public int Lost { get; private set; }

    Player Me => seat.Me;
    long Wins => Facts.Count(Me, Fact.BattlesWon);

    public bool Dares(object foe) => DefeatsBy(foe) < Tries;

    int DefeatsBy(object foe) =>
        defeats.TryGetValue(foe, out var last) && last.Day == seat.Day && Me.TeamPower(0) < last.Power * Growth ? last.Count : 0;

    /// <summary>Sends the request that leads into a battle, and fights it. False when it is lost, or the bot does not dare.</summary>
    public bool Beat(object foe, IMessage challenge)
    {
        if (!Dares(foe)) return false;
        seat.Do(challenge);
        if (Me.OfferedFight != null) seat.Do(new cm_fight_start());
        if (Finish()) return true;
        defeats[foe] = (DefeatsBy(foe) + 1, Me.TeamPower(0), seat.Day);
        return false;
    }

    /// <summary>Fights the running battle to its end. Only an island's is never skipped.</summary>
    public bool Finish()
    {
        long winsBefore = Wins;
        var battle = Me.Battle;
        bool wouldSkip = battle.Fight.Type != E_Fight_Type.FightFightIsland && Me.IsOpen(TableOpenFuncEnum.mtFightSkip);
        if (battle.IsMatch) LetPlay(battle.Fight.Type);
        else if (wouldSkip) seat.Try(new cm_fight_quick_finish());
        while (Me.IsFighting()) seat.Do(battle.Session.Suggest(), MoveSeconds);
        seat.Spend(SecondsAround);

        bool isWon = Wins > winsBefore;
        if (isWon) Won++;
        else Lost++;
        return isWon;
    }

    /// <summary>A match goes by the server's clock, so the server makes the moves.</summary>
    void LetPlay(E_Fight_Type type)
    {
        seat.Do(new cm_fight_ready_ok());
        seat.Do(new cm_fight_set_auto { IsAuto = true });
        while (Me.IsFighting()) seat.Do(new cm_fight_unlock_time { FightType = type }, MoveSeconds);
    }
}
