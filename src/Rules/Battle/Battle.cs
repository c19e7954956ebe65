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

    /// <summary>Whether the owner has won; null while the battle runs.</summary>
    public bool? IsWon { get; private set; }

    public Battle(BattleSetup setup)
    {
        (_setup, _numbers, _random) = (setup, setup.Numbers, new(setup.Seed));
        _rules = new(_random);
        (Owner, Enemy) = (new(setup.Owner, false), new(setup.Enemy, true));
        TurnOf = Owner;
        _passes.BeforeDrop = Forge;
        Owner.Talents.AddRange(setup.HeldTalents);
        Owner.AddUpRates();
        foreach (var side in (BattleSide[])[Owner, Enemy])
            if (side.Board != null) _rules.InitPlayableElementMap(side.Board, _numbers.Elements);
    }

    BattleSide Foe(BattleSide side) => side == Owner ? Enemy : Owner;

    /// <summary>A side that is hardly alive beside the other.</summary>
    public bool IsHopeless(BattleSide side) => side.Living.Sum(u => u.Hp) * 10 < Foe(side).Living.Sum(u => u.Hp);

    public fight_record Stamp(int unitId = 0) => new() { Id = unitId, HappenTime = ++_happenTime };

    public bool HasEntered(int id) => id > 0 && id <= _lastUnitId;

    public BattleUnit FindUnit(int id) => Owner.Units.Find(u => u.Id == id) ?? Enemy.Units.Find(u => u.Id == id);

    /// <summary>A reply tells of one side's operation. Its board records are about the board of that side.</summary>
    public sm_fight_opr BeginReply(BattleSide acting)
    {
        (_acting, _combo) = (acting, 0);
        Array.Clear(_cleared);
        return _reply = new() { OprCharId = acting.CharId };
    }

    /// <summary>What follows from any operation: the next wave, a new board when no move is left, everybody's state, the result.</summary>
    public void EndReply()
    {
        if (IsWon == null && Enemy.IsBeaten) IsWon = true;
        if (IsWon == null && Owner.IsBeaten) IsWon = false;
        if (IsWon == null)
        {
            foreach (var unit in Enemy.Living) Transform(unit);
            if (Enemy.IsWaveBeaten) OfferTalents();
            if (Enemy.IsWaveBeaten) WriteWave(Enemy);
            if (Owner.IsWaveBeaten) WriteWave(Owner);
            if (_setup.TurnLimit > 0 && _turnsInWave >= _setup.TurnLimit) IsWon = _setup.WinsAtTurnLimit;
        }
        if (IsWon == null) RefreshDeadBoard();
        WriteAttributes();
        if (IsWon is { } won) WriteResult(won);
    }

    /// <summary>Who leaves has lost.</summary>
    public void GiveUp(BattleSide side)
    {
        bool won = side != Owner;
        IsWon = won;
        WriteResult(won);
        _reply.FightResult.EscapeId = side.CharId;
    }

    /// <summary>For testers: the losing side falls at once, with all its waves.</summary>
    public void Decide(bool isWon)
    {
        var loser = isWon ? Enemy : Owner;
        foreach (var unit in loser.Units) Lose(unit, unit.Hp);
        loser.WaveIndex = loser.Setup.Waves.Count - 1;
        WriteAftermath();
    }

    /// <summary>For testers.</summary>
    public void FillPower()
    {
        foreach (var unit in Owner.Living.Where(u => u.Setup.Skill != null)) unit.Power = unit.MaxPower;
        WriteAftermath();
    }

    /// <summary>What the start message has no room for: the scene, and the buffs and talents that are brought along.</summary>
    public void WriteOpening()
    {
        var scene = Owner.Setup.SceneBuffs.Concat(Enemy.Setup.SceneBuffs)
            .Select(b => new fight_scene_buff_data { SceneBuffid = b.Id, Round = b.Turns });
        if (scene.Any()) _reply.SceneRecord = new() { BaseRecord = Stamp(), SceneBuffs = { scene } };
        WriteTalents();
        WriteArrival(Owner);
        WriteArrival(Enemy);
    }

    /// <summary>What a snapshot has no room for: summoned monsters, the turns so far, stacks, board buffs and an open offer.</summary>
    public void WriteCatchUp()
    {
        foreach (var unit in Enemy.Living.Where(u => u.IsSummoned)) WriteSummon(unit, 0);

        // A turn record hands the turn to the other side, and buffs count their turns from it.
        WriteTurn(TurnOf);
        WriteTurn(Foe(TurnOf));
        foreach (var buff in Owner.AllBuffs().Concat(Enemy.AllBuffs())) WriteBuff(buff);
        WriteTalents();
    }

    /// <summary>Whoever is left out is dead to the client, and a fallen hero who is listed gets up again.</summary>
    void WriteAttributes() => _reply.BodyAttr = new()
    {
        BaseRecord = Stamp(), FighterAttr = { Owner.Living.Concat(Enemy.Living).Select(u => u.ToAttributes()) },
    };

    void WriteResult(bool won) => _reply.FightResult = new()
    {
        BaseRecord = Stamp(), Victory = won, FightType = _setup.FightType, ResultId = Owner.CharId, MvpData = MostValuable(),
    };

    /// <summary>The hero who dealt the most, with his shares of what all teams did.</summary>
    fight_mvp_statis_data MostValuable()
    {
        if (Owner.Fought.MaxBy(u => u.Dealt) is not { } best) return null;
        return new()
        {
            WaiterId = best.Setup.TemplateId, AttPercent = Share(u => u.Dealt), DefPercent = Share(u => u.Taken), AddHpPercent = Share(u => u.Healed),
        };

        int Share(Func<BattleUnit, long> value) => (int)(100 * value(best) / Math.Max(1, Owner.Fought.Sum(value)));
    }
}
