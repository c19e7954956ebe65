namespace Yunfan.Server;

/// <summary>The battle that a player is in: it sends what the session tells, lets its time pass, and reports its end to the mode.</summary>
sealed class RunningFight(Player player, Fight fight, BattleSetup setup)
{
    static readonly Dictionary<E_Fight_Type, Action<Player, FightEnd>> modes =
        Marked.With<FightOverAttribute, Action<Player, FightEnd>>().ToDictionary(m => m.Mark.Type, m => m.Method);
    static readonly TimeSpan beat = TimeSpan.FromSeconds(0.25);

    /// <summary>A match whose client never says that it is ready begins after so many milliseconds.</summary>
    const long LongestLoading = 20_000;

    /// <summary>The time up to which the session has been told of the clock. It lies ahead while a match waits for its client.</summary>
    long tickedUntil;

    public Fight Fight => fight;
    public BattleSession Session { get; } = new(setup);

    /// <summary>Two players take turns on two boards; such a battle goes on while the client is away.</summary>
    public bool IsMatch => setup.Enemy.HasBoard;

    /// <summary>The client enters a match from the snapshot, since only that names both players.</summary>
    public void Open()
    {
        if (IsMatch)
        {
            ReEnter();
            tickedUntil = player.Realm.Clock.Now + LongestLoading;
            player.After(beat, Tick);
            return;
        }
        player.Push(GAME.G_SMFightStart, Session.Start);
        Send(Session.Opening);
    }

    /// <summary>Sends the whole battle as it stands.</summary>
    public void ReEnter()
    {
        var cards = fight.Rival?.Cards ?? [new() { CharId = player.State.Id, Name = player.State.Name }, new() { CharId = setup.Enemy.CharId }];
        player.Push(GAME.G_SMFightReEnter, Session.ReEnter(cards));
        Send(Session.CatchUp());
    }

    /// <summary>The client has built its screen and shows a whole turn, also when it comes back after a new start.</summary>
    public void StartClock()
    {
        tickedUntil = Math.Min(tickedUntil, player.Realm.Clock.Now);
        Session.RestartTurn();
    }

    public void SetAuto(bool isAuto)
    {
        Session.IsAuto = isAuto;
        if (IsMatch) return;
        tickedUntil = player.Realm.Clock.Now;
        player.CancelTimer(Tick);
        if (isAuto) player.After(beat, Tick);
    }

    [Timer("battle.tick")]
    static void Tick(Player player, long argument)
    {
        if (player.Battle is not { } battle) return;
        player.After(beat, Tick);
        long passed = player.Realm.Clock.Now - battle.tickedUntil;
        if (passed <= 0) return;
        battle.tickedUntil += passed;
        battle.Send(battle.Session.Tick(passed / 1000.0));
    }

    /// <summary>Sends a reply of the session, if there is one.</summary>
    public void Send(sm_fight_opr reply)
    {
        if (reply == null) return;
        if (reply.FightResult != null) End();
        player.Push(GAME.G_SMFightOpr, reply);
    }

    /// <summary>To be called when the session has its result, before that is sent: the mode puts its rewards into it.</summary>
    public void End()
    {
        if (player.Battle != this) return;
        (player.Battle, player.LastBattle) = (null, Session);
        player.CancelTimer(Tick);
        var end = new FightEnd(player, fight, Session);
        // A farm that is raided together is raided all the same.
        var kind = fight.Type == E_Fight_Type.FightFightCampMass ? E_Fight_Type.FightFightCampFincaFight : fight.Type;
        if (end.IsWon) player.Report(Fact.BattlesWon, (int)kind);
        end.Record.FightRecordId = player.NewReplayId();
        if (modes.TryGetValue(fight.Type, out var over) && fight.About is not BattleGm.Trial)
            player.Realm.Guard(Handlers.NameOf(over.Method), () => over(player, end));
        player.KeepReplay(end.Record.FightRecordId, end.Replay);
    }
}
