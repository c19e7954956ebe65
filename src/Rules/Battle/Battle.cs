namespace Yunfan.Rules;

/// <summary>
/// The state of a battle, and what happens in it. Everything that happens goes into the current reply as a record with the next happen
/// time: the client plays the records in that order and works nothing out by itself.
/// </summary>
sealed partial class Battle
{
    readonly BattleSetup _setup;
    readonly BattleNumbers _numbers;
    readonly Random _random;
    readonly MTMatchHelper _rules;
    readonly MTMatchThreeContext _passes = new();
    int _happenTime, _lastUnitId, _turnsInWave;
    sm_fight_opr _reply;
    BattleSide _acting;

    public readonly BattleSide Owner, Enemy;

    /// <summary>The side whose operations count now. Monsters take their turn within the player's.</summary>
    public BattleSide TurnOf { get; private set; }

    /// <summary>Whether the owner has won; none while the battle runs.</summary>
    public bool? IsWon { get; private set; }

    public Battle(BattleSetup setup)
    {
        (_setup, _numbers, _random) = (setup, setup.Numbers, new(setup.Seed));
        _rules = new(_random);
        (Owner, Enemy) = (new(setup.Owner, false), new(setup.Enemy, true));
        TurnOf = Owner;
        foreach (var side in (BattleSide[])[Owner, Enemy])
            if (side.Board != null) _rules.InitPlayableElementMap(side.Board, _numbers.Elements);
    }

    BattleSide Foe(BattleSide side) => side == Owner ? Enemy : Owner;

    public fight_record Stamp(int unitId = 0) => new() { Id = unitId, HappenTime = ++_happenTime };

    public bool HasEntered(int id) => id > 0 && id <= _lastUnitId;

    public BattleUnit FindUnit(int id) => Owner.Units.Find(u => u.Id == id) ?? Enemy.Units.Find(u => u.Id == id);

    /// <summary>A reply tells of one side's operation. Its board records are about the board of that side.</summary>
    public sm_fight_opr BeginReply(BattleSide acting)
    {
        _acting = acting;
        return _reply = new() { OprCharId = acting.CharId };
    }

    /// <summary>What follows from any operation: the next wave, a new board when no move is left, everybody's state, the result.</summary>
    public void EndReply()
    {
        if (IsWon == null && Enemy.IsBeaten) IsWon = true;
        if (IsWon == null && Owner.IsBeaten) IsWon = false;
        if (IsWon == null)
        {
            if (Enemy.IsWaveBeaten) OfferTalents();
            if (Enemy.IsWaveBeaten) WriteWave(Enemy);
            if (Owner.IsWaveBeaten) WriteWave(Owner);
            if (_setup.TurnLimit > 0 && _turnsInWave >= _setup.TurnLimit) IsWon = _setup.WinsAtTurnLimit;
        }
        if (IsWon == null) RefreshDeadBoard();
        WriteAttributes();
        if (IsWon is { } won) WriteResult(won);
    }

    public void GiveUp()
    {
        IsWon = false;
        WriteResult(false);
    }

    /// <summary>The first wave of both sides. What it brings along is told by <see cref="WriteBroughtBuffs"/>.</summary>
    public fighter_record Enter() => new()
    {
        BaseRecord = Stamp(), Owners = { EnterWave(Owner) }, Enemys = { EnterWave(Enemy) }, OwnerCharId = Owner.CharId,
        OwnerBatchCount = _setup.Owner.Waves.Count, EnmeyBatchCount = _setup.Enemy.Waves.Count, FixRound = _setup.TurnLimit,
    };

    fighter_team_batch EnterWave(BattleSide side)
    {
        side.WaveIndex++;
        side.Units.Clear();
        var able = side.Wave.Fighters.Where(f => f.Hp is null or > 0);
        foreach (var (fighter, place) in able.Zip(side.Wave.Formation.Places)) side.Units.Add(NewUnit(side, fighter, place));
        return new() { BatchId = side.WaveIndex + 1, BatchFormationId = side.Wave.Formation.Id, Fighters = { side.Units.Select(u => u.ToBody()) } };
    }

    BattleUnit NewUnit(BattleSide side, FighterSetup fighter, IReadOnlyList<CellPos> place) =>
        new(++_lastUnitId, side, fighter, place, _numbers.MaxPower);

    /// <summary>Only the side that changes is named: the other one stays as it stands.</summary>
    void WriteWave(BattleSide side)
    {
        var record = new fighter_record { BaseRecord = Stamp(), OwnerCharId = Owner.CharId };
        (side == Owner ? record.Owners : record.Enemys).Add(EnterWave(side));
        _reply.FightBodyRecord.Add(record);
        if (side == Enemy) _turnsInWave = 0;
        WriteBroughtBuffs(side);
    }

    /// <summary>Whoever is left out is dead to the client, and whoever is listed with no HP gets up again.</summary>
    void WriteAttributes() => _reply.BodyAttr = new()
    {
        BaseRecord = Stamp(), FighterAttr = { Owner.Living.Concat(Enemy.Living).Select(u => u.ToAttributes()) },
    };

    void WriteResult(bool won) => _reply.FightResult = new()
    {
        BaseRecord = Stamp(), Victory = won, FightType = _setup.FightType, ResultId = Owner.CharId, MvpData = MostValuable(),
    };

    /// <summary>The hero who dealt the most, with his shares of what the whole team did.</summary>
    fight_mvp_statis_data MostValuable()
    {
        if (Owner.Units.MaxBy(u => u.Dealt) is not { } best) return null;
        return new()
        {
            WaiterId = best.Setup.TemplateId, AttPercent = Share(u => u.Dealt), DefPercent = Share(u => u.Taken), AddHpPercent = Share(u => u.Healed),
        };

        int Share(Func<BattleUnit, long> value) => (int)(100 * value(best) / Math.Max(1, Owner.Units.Sum(value)));
    }
}
