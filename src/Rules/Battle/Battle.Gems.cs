using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// Gems that clear, whom they hit, and how the board comes to rest.
sealed partial class Battle
{
    const int Elements = (int)E_ElementTypeID.End;

    /// <summary>Moves a gem, or uses a special one where it lies. The move must be legal.</summary>
    public void Move(BattleSide side, fight_stone_opr_data operation, CellPos pos, CellPos other)
    {
        operation.BaseRecord = Stamp();
        _reply.StoneOprData = operation;
        _passes.Clear();
        _rules.CheckMatchThree(side.Board, _passes, false, DrawElement, pos, other);
        WritePasses(side, 0);
        EndTurn(side);
    }

    public bool IsLegalMove(BattleSide side, CellPos pos, CellPos other) => _rules.MatchThreeReadCheck_PreForceCheck(side.Board, pos, other);

    int DrawElement() => _numbers.Elements[_random.Next(_numbers.Elements.Count)];

    /// <summary>Tells the passes of the last move, from the given one on.</summary>
    void WritePasses(BattleSide side, int from)
    {
        for (int i = from; i < _passes.pMatchList.Count; i++)
        {
            var pass = _passes.pMatchList[i];
            var record = new fight_destory_stone { BaseRecord = Stamp() };
            _reply.DestroyStonesRecord.Add(record);
            FillClears(side, pass, record, 0);
            WriteRest(pass);
        }
    }

    /// <summary>What follows a clear: whom it felled or filled with power, the special gems it made, and the board at rest.</summary>
    void WriteRest(MTMatchOnceInfo pass)
    {
        WriteAftermath();
        if (pass.pNewSpItemList.Count > 0)
            _reply.RefreshStones.Add(new fight_refresh_stone
            {
                BaseRecord = Stamp(), RefreshStones = { pass.pNewSpItemList.Select(made => ToRecord(made.pPos, made.pCellInfo)) },
            });
        _reply.GravityMoveStones.Add(new fight_gravity_move_stone { BaseRecord = Stamp(), AllStoneInfo = pass.pOnceEndFullStoneData.ToByteString() });
        _reply.OneStoneEndRecord.Add(new fight_one_bat_stone_end { BaseRecord = Stamp() });
    }

    /// <summary>Every gem strikes the first enemy above its column and gives power to the heroes of its colour.</summary>
    /// <param name="extra">Damage that each gem does besides its own.</param>
    void FillClears(BattleSide side, MTMatchOnceInfo pass, fight_destory_stone record, double extra)
    {
        var foe = Foe(side);
        Span<GemForce> forces = stackalloc GemForce[Elements];
        Span<long> dealt = stackalloc long[Elements];
        Span<int> gems = stackalloc int[Elements];
        side.GetGemForces(forces, _numbers.NoColorRate);
        record.ComblCount = pass.pIndex + 1;
        foreach (var clear in pass.pClearDataList)
        {
            int element = clear.pCellInfo.pElementID;
            var stone = new fight_one_stone_damage { DestroyStones = ToRecord(clear.pPos, clear.pCellInfo) };
            record.DestroyStones.Add(stone);
            gems[element]++;
            if (foe.FirstIn(side.ColumnAcross(clear.pPos.y)) is not { } target) continue;
            long hp = target.Hp;
            stone.HitDamage.Add(Strike(target, forces[element].Attack + extra, forces[element].Critical, element));
            dealt[element] += hp - target.Hp;
            if (foe.Board == null) target.GainPower(_numbers.PowerPerHit);
        }
        foreach (var unit in side.Units)
        {
            int element = unit.Setup.Element;
            if (!unit.IsAlive || gems[element] == 0) continue;
            unit.Dealt += (long)(dealt[element] * unit.Attack / Math.Max(1, forces[element].Attack));
            int before = unit.Power;
            unit.GainPower(gems[element] * _numbers.PowerPerGem);
            if (unit.Power > before)
                record.AddPowers.Add(new fight_be_damage
                {
                    Id = unit.Id, DamageList = { new damage_number { ValueType = EDamageValueType.ValuePower, Damage = before - unit.Power } },
                });
        }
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
