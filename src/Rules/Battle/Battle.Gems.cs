using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// Gems that clear, whom they hit, and how the board comes to rest.
sealed partial class Battle
{
    const int Elements = (int)E_ElementTypeID.End;

    /// <summary>Counts the clears of the current operation; one in which several special gems go off counts for each of them.</summary>
    int _combo;

    /// <summary>How many gems of each colour they took.</summary>
    readonly int[] _cleared = new int[Elements];

    /// <summary>Whose skill is at work; else null. Its gems give him no power, or one who makes gems of his colour could cast for ever.</summary>
    BattleUnit _caster;

    /// <summary>Moves a gem, or uses a special one where it lies. The move must be legal.</summary>
    public void Move(fight_stone_opr_data operation, CellPos pos, CellPos other)
    {
        operation.BaseRecord = Stamp();
        _reply.StoneOprData = operation;
        _passes.Clear();
        RulesOf(_acting).CheckMatchThree(_acting.Board, _passes, false, DrawElement, pos, other);
        WritePasses(0);
        ActAfterChain();
        EndTurn(_acting);
    }

    public bool IsLegalMove(BattleSide side, CellPos pos, CellPos other) => _rules.MatchThreeReadCheck_PreForceCheck(side.Board, pos, other);

    /// <summary>The rules for this side's board: its buffs make some rockets stronger.</summary>
    MTMatchHelper RulesOf(BattleSide side)
    {
        _rules.TwinRocketColors = 0;
        foreach (var buff in side.AllBuffs())
            if (buff.Kind == RuleBuffKind.TwinRockets) _rules.TwinRocketColors |= 1 << buff.Carrier.Element;
        return _rules;
    }

    int DrawElement() => _numbers.Elements[_random.Next(_numbers.Elements.Count)];

    /// <summary>Clears cells without a move. What the first pass does is for the caller to tell, before <see cref="WriteChain"/>.</summary>
    MTMatchOnceInfo Clear(IEnumerable<CellPos> cells)
    {
        _passes.Clear();
        RulesOf(_acting).ClearCells(_acting.Board, _passes, false, DrawElement, cells);
        return _passes.pMatchList.ElementAtOrDefault(0);
    }

    /// <summary>Tells what follows from the first pass of <see cref="Clear"/>.</summary>
    void WriteChain()
    {
        WriteRest(_passes.pMatchList[0]);
        WritePasses(1);
    }

    /// <summary>Gives gems another colour, tells of each, and plays the lines that come of it.</summary>
    void Recolor(IEnumerable<CellPos> cells, int element, ICollection<stone_refresh> told)
    {
        foreach (var pos in cells)
        {
            _acting.Board.SetStoneColor(pos, element);
            told.Add(ToRecord(pos, _acting.Board.GetCellInfo(pos)));
        }
        Clear([]);
        WritePasses(0);
    }

    /// <summary>Tells the passes of the last move, from the given one on.</summary>
    void WritePasses(int from)
    {
        for (int i = from; i < _passes.pMatchList.Count; i++)
        {
            var pass = _passes.pMatchList[i];
            var record = new fight_destory_stone { BaseRecord = Stamp() };
            _reply.DestroyStonesRecord.Add(record);
            FillClears(pass, record);
            WriteRest(pass);
        }
    }

    /// <summary>What follows a clear: whom it felled or filled with power, the special gems it made, and the board at rest.</summary>
    void WriteRest(MTMatchOnceInfo pass)
    {
        WriteAftermath();
        WriteForged(pass);
        WriteTwinRockets(pass);
        if (pass.pNewSpItemList.Count > 0)
            _reply.RefreshStones.Add(new fight_refresh_stone
            {
                BaseRecord = Stamp(), RefreshStones = { pass.pNewSpItemList.Select(made => ToRecord(made.pPos, made.pCellInfo)) },
            });
        _reply.GravityMoveStones.Add(new fight_gravity_move_stone { BaseRecord = Stamp(), AllStoneInfo = pass.pOnceEndFullStoneData.ToByteString() });
        _reply.OneStoneEndRecord.Add(new fight_one_bat_stone_end { BaseRecord = Stamp() });
    }

    /// <summary>The gems of a pass strike, give power to the heroes of their colours, and set off what these carry.</summary>
    /// <param name="extra">Damage that each gem does besides its own.</param>
    void FillClears(MTMatchOnceInfo pass, fight_destory_stone record, Blow extra = default)
    {
        Span<int> gems = stackalloc int[Elements];
        foreach (var clear in pass.pClearDataList) gems[clear.pCellInfo.pElementID]++;
        var buffs = _acting.AllBuffs();
        record.ComblCount = _combo += Math.Max(1, pass.pClearDataList.Count(static c => c.pCellInfo.pSpecialType > 0));
        FillGemHits(pass, record.DestroyStones, 1 + Boost(buffs, gems), extra);
        foreach (var unit in _acting.Units)
            if (unit.IsAlive && unit != _caster && unit.GainPower(gems[unit.Element] * _numbers.PowerPerGem) is > 0 and var gain)
                record.AddPowers.Add(On(unit, PowerGain(gain)));
        for (int element = 1; element < Elements; element++) _cleared[element] += gems[element];
        ActAfterClear(buffs, gems, record);
    }

    /// <summary>Every gem strikes the first enemy above its column, and counts for the buffs that its colour stacks.</summary>
    void FillGemHits(MTMatchOnceInfo pass, ICollection<fight_one_stone_damage> stones, double factor, Blow extra)
    {
        var foe = Foe(_acting);
        Span<Blow> blows = stackalloc Blow[Elements];
        Span<long> dealt = stackalloc long[Elements];
        _acting.GetGemBlows(blows, _numbers.NoColorRate);
        foreach (var clear in pass.pClearDataList)
        {
            int element = clear.pCellInfo.pElementID;
            var stone = new fight_one_stone_damage { DestroyStones = ToRecord(clear.pPos, clear.pCellInfo) };
            stones.Add(stone);
            if (foe.FirstIn(_acting.ColumnAcross(clear.pPos.y)) is not { } target) continue;
            long hp = target.Hp;
            var blow = (blows[element] with { Amount = blows[element].Amount * factor }).Plus(extra);
            stone.HitDamage.Add(_acting.Cheats.HasFlag(Cheats.StoneKill) ? On(target, Hurt(target, hp + target.Shield)) : Strike(target, blow));
            dealt[element] += hp - target.Hp;
            if (foe.Board == null) target.GainPower(_numbers.PowerPerHit);
            StackByHit(target, element);
        }
        foreach (var unit in _acting.Units)
            if (unit.IsAlive) unit.Dealt += (long)(dealt[unit.Element] * unit.GemBlow().Amount / Math.Max(1, blows[unit.Element].Amount));
        StackByClearing(pass);
    }

    void RefreshDeadBoard()
    {
        var board = _acting.Board;
        if (board == null || MTMatchHelper.CheckNextMove(board, out _, out _)) return;
        _rules.InitPlayableElementMap(board, _numbers.Elements);
        _reply.StoneAllRefreshs.Add(new fight_refresh_all_grid { BaseRecord = Stamp(), IsRefresh = true, AllStoneInfo = board.ToByteString() });
    }

    static stone_refresh ToRecord(CellPos pos, MTCellInfo info) => new()
    {
        Position = new() { X = pos.x, Y = pos.y }, Info = new() { StoneColor = (E_Stone_Color)info.pElementID, EffectType = info.pSpecialType },
    };
}
