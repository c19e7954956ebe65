namespace Yunfan.Rules;

// Buffs that gems set off. Each answers to the gems of its carrier's colour.
sealed partial class Battle
{
    /// <summary>How many gems a buff recolours or shatters.</summary>
    const int TouchedGems = 2;

    bool IsSetOff(BattleBuff buff, RuleBuffKind kind, ReadOnlySpan<int> gems) =>
        buff.Kind == kind && gems[buff.Carrier.Element] > 0 && Happens(buff.Setup.Chance);

    /// <summary>How much harder all gems of a clear strike. It is told after the clear, which shows it.</summary>
    double Boost(List<BattleBuff> buffs, ReadOnlySpan<int> gems)
    {
        double boost = 0;
        foreach (var buff in buffs)
        {
            if (!IsSetOff(buff, RuleBuffKind.Boost, gems)) continue;
            WriteEffect(buff).AllStoneRate = (int)Math.Round(buff.Setup.Power * 10000);
            boost += buff.Setup.Power;
        }
        return boost;
    }

    void ActAfterClear(List<BattleBuff> buffs, ReadOnlySpan<int> gems, fight_destory_stone record)
    {
        foreach (var buff in buffs)
        {
            var unit = buff.Carrier;
            if (IsSetOff(buff, RuleBuffKind.Dew, gems)) HealByGems(buff, record);

            // The shot starts at whom the record names as acting.
            if (IsSetOff(buff, RuleBuffKind.Volley, gems) && Foe(_acting).Weakest is { } target)
                WriteAct(buff).EffectFighters.Add(Strike(target, unit.SkillBlow(buff.Setup.Power), unit));
        }
    }

    void HealByGems(BattleBuff buff, fight_destory_stone record)
    {
        foreach (var stone in record.DestroyStones)
            if ((int)stone.DestroyStones.Info.StoneColor == buff.Carrier.Element && _acting.Weakest is { } friend)
                stone.EffectDamage.Add(On(friend, Heal(friend, buff.Amount, buff.Giver)));
    }

    void StackByClearing(MTMatchOnceInfo pass)
    {
        foreach (var buff in _acting.AllBuffs())
            if (buff.Setup.StacksByClearing is > 0 and var element) Stack(buff, pass.pClearDataList.Count(c => c.pCellInfo.pElementID == element));
    }

    static void StackByHit(BattleUnit target, int element)
    {
        foreach (var buff in target.Buffs)
            if (buff.Setup.StacksByHit == element) Stack(buff, 1);
    }

    /// <summary>No record tells of these stacks: the client counts the gems as they land.</summary>
    static void Stack(BattleBuff buff, int count)
    {
        if (count == 0) return;
        buff.Count += count;
        buff.Carrier.Side.AddUpRates();
    }

    /// <summary>Leaves a bomb where a gem has cleared, while the rules play the pass.</summary>
    void Forge(MTMatchOnceInfo pass)
    {
        if (pass.pIndex > 0) return;
        foreach (var buff in _acting.AllBuffs())
        {
            int element = buff.Carrier.Element;
            if (buff.Kind != RuleBuffKind.Forge) continue;
            if (pass.pClearDataList.FirstOrDefault(c => c.pCellInfo.pElementID == element && !pass.IsContainNewItem(c.pPos)) is { } clear)
                pass.AddNewSpItem(clear.pPos, element, E_Stone_Effect.TypeBomb, buff.Setup.Id, buff.Carrier.Id);
        }
    }

    void WriteForged(MTMatchOnceInfo pass)
    {
        foreach (var made in pass.pNewSpItemList)
            if (made.pBuffEffectID > 0 && _acting.AllBuffs().Find(b => b.Setup.Id == made.pBuffEffectID) is { } buff)
                WriteEffect(buff).InfoList.Add(ToRecord(made.pPos, made.pCellInfo));
    }

    /// <summary>The client looks for the rockets that were stronger in what follows the clear.</summary>
    void WriteTwinRockets(MTMatchOnceInfo pass)
    {
        foreach (var buff in _acting.AllBuffs())
        {
            if (buff.Kind != RuleBuffKind.TwinRockets) continue;
            var twins = pass.pClearDataList.Where(c => c.pSpecItemLevelUp > 0 && c.pCellInfo.pElementID == buff.Carrier.Element).ToList();
            if (twins.Count > 0) WriteEffect(buff).LineBomb.Add(twins.Select(twin => new stone_position { X = twin.pPos.x, Y = twin.pPos.y }));
        }
    }

    /// <summary>Buffs that change the board act once in a move, when it has come to rest.</summary>
    void ActAfterChain()
    {
        foreach (var buff in _acting.AllBuffs())
        {
            if (Foe(_acting).IsWaveBeaten) return;
            int element = buff.Carrier.Element;
            if (IsSetOff(buff, RuleBuffKind.Spread, _cleared)) Recolor(PlainGems(element), element, WriteEffect(buff).InfoList);
            if (IsSetOff(buff, RuleBuffKind.Shatter, _cleared) && Clear(PlainGems(0)) is { } pass)
            {
                FillGemHits(pass, WriteEffect(buff).HitStones, 1, buff.Carrier.GemBlow() with { Amount = buff.Amount });
                WriteChain();
            }
        }
    }

    /// <summary>A few plain gems, by chance, that are not of this colour.</summary>
    List<CellPos> PlainGems(int except) =>
    [
        .. Enumerable.Range(0, MTFullStoneDataVo.CellCount)
            .Where(cell => _acting.Board.TypeAt(cell) == E_Stone_Effect.TypeNone && _acting.Board.ColorAt(cell) != except)
            .OrderBy(_ => _random.Next()).Take(TouchedGems).Select(CellSet.PosOf),
    ];
}
