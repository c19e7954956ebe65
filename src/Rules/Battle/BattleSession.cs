using Google.Protobuf;

namespace Yunfan.Rules;

/// <summary>
/// One battle as its server sees it. It takes the player's operations and answers with the records that the client plays. Whoever owns
/// it sends what it returns, in that order, and calls it from one thread at a time:
/// <code>
/// var session = new BattleSession(setup);
/// Send(session.Start);                  // then session.Opening
/// Send(session.Handle(operation));      // for every cm_fight_opr
/// Send(session.Tick(seconds));          // when it returns something
/// </code>
/// A reply with a <c>fight_result</c> ends the battle: give out the rewards and put them into it before it is sent.
/// </summary>
public sealed partial class BattleSession
{
    /// <summary>A skipped battle that nobody wins in so many operations is lost.</summary>
    const int MaxSkippedOperations = 1000;

    readonly BattleSetup _setup;
    readonly Battle _battle;

    /// <summary>By the number and the caster of each operation: casts may share a number.</summary>
    readonly Dictionary<(int Number, int Caster), (cm_fight_opr Operation, sm_fight_opr Reply)> _answered = [];
    readonly List<sm_fight_opr> _told = [];

    /// <summary>Apart from the battle's chance, so that the gems do not depend on how often the client speaks.</summary>
    readonly Random _rivalsWhim;

    /// <summary>The number of the last operation that was carried out. The first one carries 2.</summary>
    int _lastRound = 1;
    double _untilAuto, _untilTurnEnd;

    /// <summary>The client's clock stands while it plays a reply, and so does the turn's time.</summary>
    double _untilPlayed;

    public BattleSession(BattleSetup setup)
    {
        CheckSetup(setup);
        (_setup, _battle, _untilTurnEnd, _rivalsWhim) = (setup, new(setup), setup.TurnSeconds, new(setup.Seed));
        Start = new()
        {
            BattleId = setup.BattleId, FightType = setup.FightType, StartFight = _battle.Enter(), OwnerStoneResult = BoardOf(_battle.Owner),
            EnemyStoneResult = BoardOf(_battle.Enemy), Value = setup.Seed, NoColorDmgRate = (long)(setup.Numbers.NoColorRate * 10000),
        };
        Opening = Tell(Do(_battle.Owner, _battle.WriteOpening));
    }

    /// <summary>The message that opens the battle.</summary>
    public sm_fight_start Start { get; }

    /// <summary>Follows right after the start, with what the units bring along.</summary>
    public sm_fight_opr Opening { get; }

    /// <summary>The server moves for the player, at the pace of <see cref="Tick"/>.</summary>
    public bool IsAuto { get; set; }

    /// <summary>The player's board as it stands now.</summary>
    public ByteString OwnerBoard => BoardOf(_battle.Owner);

    public BattleResult Result => new(_battle.IsWon, _battle.Owner.Turns, _battle.Enemy.WaveIndex + (_battle.Enemy.IsWaveBeaten ? 1 : 0),
        _battle.Enemy.Lost, [.. _battle.Owner.Units.Where(u => !u.IsSummoned).Select(u => u.ToState())]);

    /// <summary>The record that tells the client of the end; null while the battle runs.</summary>
    public fight_result_record Ending => _told[^1].FightResult;

    /// <summary>
    /// Answers an operation of the player: carries it out, refuses it, or repeats the answer when the same operation has come before.
    /// </summary>
    public sm_fight_opr Handle(cm_fight_opr operation)
    {
        var key = (operation.TotalRoundId, operation.SkillUser);
        if (_answered.TryGetValue(key, out var known) && IsSame(known.Operation, operation)) return known.Reply;
        if (_battle.IsWon != null) return Refuse(E_fight_opr_error.ResBattleEnd);
        // Several heroes may be tapped before the first answer is heard. A move must know the board as it is now.
        bool isLateCast = operation.SkillUser != 0 && operation.TotalRoundId <= _lastRound;
        if (operation.TotalRoundId != _lastRound + 1 && !isLateCast) return Refuse(E_fight_opr_error.ResErrorReq);
        if (Perform(_battle.Owner, operation, out var reply) is { } error) return Refuse(error);
        _lastRound++;
        _answered[key] = (operation, reply);
        return Tell(reply);
    }

    /// <summary>
    /// Lets time pass. Returns what happened by itself, or null: the move of another player, or of a player who plays automatically or
    /// has let his turn run out.
    /// </summary>
    public sm_fight_opr Tick(double seconds)
    {
        if (_battle.IsWon != null) return null;
        _untilAuto -= seconds;
        double played = Math.Min(seconds, _untilPlayed);
        _untilPlayed -= played;
        _untilTurnEnd -= seconds - played;
        bool playsItself = _battle.TurnOf != _battle.Owner || IsAuto || _setup.TurnSeconds > 0 && _untilTurnEnd <= 0;
        if (!playsItself || _untilAuto > 0) return null;
        bool mayFlee = _battle.TurnOf != _battle.Owner && _battle.IsHopeless(_battle.Enemy);
        return mayFlee && _rivalsWhim.NextDouble() < _setup.Numbers.RivalFleeChance ? Leave(_battle.Enemy) : PlayItself();
    }

    /// <summary>The client has played everything that it was told, so that whoever plays by itself may go on.</summary>
    public void Unlock()
    {
        double pondering = _battle.TurnOf == _battle.Owner ? 0 : _rivalsWhim.NextDouble() * _setup.Numbers.RivalPonderSeconds;
        _untilAuto = Math.Min(_untilAuto, _setup.Numbers.ThinkSeconds + pondering);
        _untilPlayed = 0;
    }

    /// <summary>Gives the running turn its whole time again.</summary>
    public void RestartTurn() => _untilTurnEnd = _setup.TurnSeconds;

    /// <summary>The player leaves: a running battle is lost.</summary>
    public sm_fight_opr Exit() => _battle.IsWon == null ? Leave(_battle.Owner) : null;

    sm_fight_opr Leave(BattleSide side)
    {
        var reply = _battle.BeginReply(side);
        _battle.GiveUp(side);
        return Tell(reply);
    }

    /// <summary>The battle was ended by <see cref="QuickFinish"/>.</summary>
    public bool WasSkipped { get; private set; }

    /// <summary>Plays the battle to its end at once, both sides by themselves, and answers with the result alone.</summary>
    public sm_fight_quick_finish QuickFinish()
    {
        if (_battle.IsWon != null) return new() { ErrorCode = E_fight_opr_error.ResBattleEnd };
        WasSkipped = true;
        for (int i = 0; i < MaxSkippedOperations && _battle.IsWon == null; i++) PlayItself();
        if (_battle.IsWon == null) Exit();
        return new()
        {
            FightInfo = new()
            {
                TotalRoundId = _lastRound, OprCharId = _battle.Owner.CharId, IsQuickFinish = true,
                FightResult = Ending
            }
        };
    }

    /// <summary>The whole battle so far, for a client that comes back to it.</summary>
    /// <param name="players">The cards of both players; the client asks for them in every battle.</param>
    public sm_fight_reEnter ReEnter(IEnumerable<ladder_match_fight_info> players) => new()
    {
        FightType = _setup.FightType, BattleId = _setup.BattleId, BaseRecord = _battle.Stamp(), Owners = ToTeam(_battle.Owner),
        Enemys = ToTeam(_battle.Enemy), OwnerCharId = _battle.Owner.CharId, NextOprUser = _battle.TurnOf.CharId,
        NextEndTime = (long)Math.Clamp(_untilTurnEnd, 0, _setup.TurnSeconds), TotalRoundId = _lastRound, Value = _setup.Seed,
        FightState = _battle.IsWon == null ? BattleState.Start : BattleState.End, MatchInfo = { players },
    };

    /// <summary>Follows right after <see cref="ReEnter"/>. It tells nothing new, so a replay does without it.</summary>
    public sm_fight_opr CatchUp() => Conclude(Do(_battle.Owner, _battle.WriteCatchUp));

    /// <summary>Everything that was told, for a replay.</summary>
    public save_battle_fight_data ToSavedBattle() => new()
    {
        FightType = _setup.FightType, BattleId = _setup.BattleId, Seed = _setup.Seed, BattleEnd = _battle.IsWon != null, TotalRoundId = _lastRound,
        StartCmd = Start, FightOprs = { _told },
    };

    /// <summary>What the player would do next if he played automatically: a skill that is ready, else the best move.</summary>
    public cm_fight_opr Suggest() => _battle.Suggest(_battle.Owner, _lastRound + 1);

    sm_fight_opr PlayItself()
    {
        var side = _battle.TurnOf;
        bool slips = side != _battle.Owner && _rivalsWhim.NextDouble() < _setup.Numbers.RivalSlipChance;
        Perform(side, _battle.Suggest(side, _lastRound, slips), out var reply);
        return Tell(reply);
    }

    sm_fight_opr Tell(sm_fight_opr reply)
    {
        _told.Add(Conclude(reply));
        _untilAuto = _untilPlayed = _setup.Numbers.PlaybackSeconds;
        if (reply.FightRounds.Count > 0) _untilTurnEnd = _setup.TurnSeconds;
        return reply;
    }

    /// <summary>Numbers a reply, and proposes a move when the player is to move next.</summary>
    sm_fight_opr Conclude(sm_fight_opr reply)
    {
        reply.TotalRoundId = _lastRound;
        bool isPlayersTurn = _battle.IsWon == null && _battle.TurnOf == _battle.Owner;
        if (isPlayersTurn) (reply.NextMovePos, reply.NextUseStone) = _battle.BestMove(_battle.Owner);
        return reply;
    }

    sm_fight_opr Refuse(E_fight_opr_error error)
    {
        var record = new fight_error_record { ErrorCode = error, TotalRoundId = _lastRound };
        if (error is E_fight_opr_error.ResErrorCantMove or E_fight_opr_error.ResErrorCantOpr)
            (record.OwnerAllStoneInfo, record.EnemyAllStoneInfo) = (BoardOf(_battle.Owner), BoardOf(_battle.Enemy));
        return new() { TotalRoundId = _lastRound, OprCharId = _battle.Owner.CharId, ErrorRecord = record };
    }

    static ByteString BoardOf(BattleSide side) => side.Board?.ToByteString() ?? ByteString.Empty;

    fight_reEnter_fighter_team ToTeam(BattleSide side) => new()
    {
        BatchId = side.WaveNumber, BatchFormationId = side.Wave.Formation.Id, MaxBatchCount = side.Setup.Waves.Count, IsAutoFight = IsAuto,
        StoneResult = (side.Board ?? new()).ToByteString(),
        Fighters =
        {
            // Everybody finds his place by his position in this list, so the dead keep theirs.
            side.Units.Where(u => side == _battle.Owner || !u.IsSummoned).Select(u => new fight_reEnter_fighter
            {
                BaseBody = u.ToBody(), BuffInfo = { u.Buffs.Select(b => new fight_buff_info { BuffId = b.Setup.Id, BuffTime = b.TurnsLeft }) },
            }),
        },
    };

    static void CheckSetup(BattleSetup setup)
    {
        foreach (var wave in setup.Owner.Waves.Concat(setup.Enemy.Waves))
        {
            if (wave.Fighters.Count(f => f.Hp is null or > 0) is 0) throw new ArgumentException("A wave has nobody who can fight.");
            if (wave.Fighters.Count > wave.Formation.Places.Count)
                throw new ArgumentException($"{wave.Fighters.Count} fighters do not fit into formation {wave.Formation.Id}.");
            if (wave.Fighters.Any(f => f.Element is < 1 or >= (int)MTDefines.E_ElementTypeID.End || f.MaxHp < 1))
                throw new ArgumentException("A fighter has no element or no HP.");
        }
        if (setup.Enemy.Waves.SelectMany(w => w.Fighters).Any(f => !setup.Enemy.HasBoard && SkillTarget.Stones == (f.Skill ?? f.Attacks)?.Target))
            throw new ArgumentException("A monster has no gems to cast on.");
        if (!setup.Owner.HasBoard) throw new ArgumentException("The player has no board.");
    }
}
