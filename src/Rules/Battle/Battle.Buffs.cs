namespace Yunfan.Rules;

// Buffs: how they come and go, and what they do at the end of a turn.
sealed partial class Battle
{
    /// <summary>Puts a buff on a unit or on its board. One that is there already is renewed and may gain a stack.</summary>
    void AddBuff(BattleUnit unit, BuffSetup setup, BattleUnit giver)
    {
        if (setup.IsOnBoard && unit.Side.Board == null) return;

        // The client knows a board buff by its id alone, so only one side can have it.
        if (Foe(unit.Side).BoardBuffs.Find(b => b.Setup.Id == setup.Id) is { } taken) RemoveBuff(taken);
        var buffs = setup.IsOnBoard ? unit.Side.BoardBuffs : unit.Buffs;
        var buff = buffs.Find(b => b.Setup.Id == setup.Id);
        if (buff == null) buffs.Add(buff = new(unit));
        buff.Renew(setup, giver, StrengthFor(giver, setup));
        unit.Side.AddUpRates();
        WriteBuff(buff);
    }

    void WriteBuff(BattleBuff buff)
    {
        var (head, id, turns) = (Stamp(buff.Carrier.Id), buff.Setup.Id, buff.TurnsLeft);
        if (buff.Setup.IsOnBoard)
            _reply.AddBoardBuffs.Add(new fight_add_board_buff_record { BaseRecord = head, BuffId = id, BuffTime = turns, BuffCount = buff.Stacks });
        else
            _reply.AddBuff.Add(new fight_add_buff_record { BaseRecord = head, BuffId = id, BuffTime = turns, BuffCount = buff.Stacks });
    }

    /// <param name="bySkill">The skill that dispels it; 0 when it ends by itself.</param>
    /// <param name="hits">What it does as it goes.</param>
    void RemoveBuff(BattleBuff buff, int bySkill = 0, params fight_be_damage[] hits)
    {
        var (head, id, side) = (Stamp(buff.Carrier.Id), buff.Setup.Id, buff.Carrier.Side);
        if (side.BoardBuffs.Remove(buff))
            _reply.RemoveBoardBuffs.Add(new fight_remove_board_buff_record { BaseRecord = head, BuffId = id, SkillId = bySkill });
        if (buff.Carrier.Buffs.Remove(buff))
            _reply.RemoveBuff.Add(new fight_remove_buff_record { BaseRecord = head, BuffId = id, SkillId = bySkill, DamageList = { hits } });
        side.AddUpRates();
    }

    /// <summary>What a unit carries for the whole battle cannot be dispelled.</summary>
    void Dispel(BattleUnit unit, bool harmful, SkillSetup skill)
    {
        foreach (var buff in unit.Buffs.FindAll(b => b.Setup.IsHarmful == harmful && b.TurnsLeft > 0)) RemoveBuff(buff, skill.Id);
    }

    /// <param name="again">He has fallen and gets up: the last stand that he brought is behind him.</param>
    void WriteBroughtBuffs(BattleUnit unit, bool again = false)
    {
        foreach (var buff in unit.Setup.Buffs.Concat(unit.Side.Setup.SceneBuffs))
            if (!again || buff.Kind != RuleBuffKind.LastStand) AddBuff(unit, buff, unit);
    }

    /// <summary>At the end of a side's turn its buffs act and lose a turn. The client never ends a buff by itself.</summary>
    void TickBuffs(BattleSide side)
    {
        var ending = side.AllBuffs().Where(b => !b.Setup.TicksAtTurnStart);
        var beginning = Foe(side).AllBuffs().Where(b => b.Setup.TicksAtTurnStart);
        foreach (var buff in ending.Concat(beginning))
        {
            if (IsHeld(buff)) ActAtTurnEnd(buff);
            if (!IsHeld(buff) || buff.TurnsLeft < 0 || --buff.TurnsLeft > 0) continue;
            if (buff.Kind == RuleBuffKind.Bomb) RemoveBuff(buff, hits: On(buff.Carrier, Hurt(buff)));
            else RemoveBuff(buff);
        }
        WriteAftermath();

        static bool IsHeld(BattleBuff buff) => buff.Setup.IsOnBoard || buff.Carrier.IsAlive;
    }

    void ActAtTurnEnd(BattleBuff buff)
    {
        var unit = buff.Carrier;
        switch (buff.Kind)
        {
            case RuleBuffKind.Poison:
                WriteAct(buff, Hurt(buff));
                break;
            case RuleBuffKind.Regrowth:
                WriteAct(buff, Heal(unit, buff.Amount, buff.Giver));
                break;
            case RuleBuffKind.Barrage when AnyOf(Foe(unit.Side).Living) is { } target:
                WriteEffect(buff).EffectFighters.Add(Strike(target, new(buff.Amount, unit.Element, IsGem: false), buff.Giver));
                break;
        }
    }

    /// <summary>Tells that a buff acts; the caller fills in how. The client finds its looks under the buff's id.</summary>
    stone_buff_effect_damage WriteEffect(BattleBuff buff)
    {
        var effect = new stone_buff_effect_damage { BaseRecord = Stamp(), MasterId = buff.Carrier.Id, BuffEffectId = buff.Setup.Id };
        (buff.Carrier.Side == Owner ? _reply.OwnerBuffEffects : _reply.EnemyBuffEffects).Add(effect);
        return effect;
    }

    /// <summary>Tells what a buff does to its own carrier.</summary>
    stone_buff_effect_damage WriteAct(BattleBuff buff, params damage_number[] numbers)
    {
        var effect = WriteEffect(buff);
        effect.BuffDamage.Add(new fight_buff_damage_record
        {
            BaseRecord = new() { Id = buff.Carrier.Id }, BuffId = buff.Setup.Id, DamageList = { numbers },
        });
        return effect;
    }
}
