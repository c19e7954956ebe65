namespace Yunfan.Rules;

// Buffs and talents.
sealed partial class Battle
{
    const int OfferedTalents = 3;

    readonly List<TalentSetup> _talents = [];

    /// <summary>Talents to choose from; empty when none are offered.</summary>
    public IReadOnlyList<TalentSetup> Offer { get; private set; } = [];

    /// <summary>Puts a buff on a unit. A buff that it has already is renewed and may gain a stack.</summary>
    void AddBuff(BattleUnit unit, BuffSetup setup, long giverAttack)
    {
        var buff = unit.Buffs.Find(b => b.Setup.Id == setup.Id);
        if (buff == null) unit.Buffs.Add(buff = new());
        buff.Renew(setup, giverAttack);
        _reply.AddBuff.Add(new fight_add_buff_record
        {
            BaseRecord = Stamp(unit.Id), BuffId = setup.Id, BuffTime = buff.TurnsLeft, BuffCount = buff.Count,
        });
    }

    void RemoveBuff(BattleUnit unit, BattleBuff buff)
    {
        unit.Buffs.Remove(buff);
        _reply.RemoveBuff.Add(new fight_remove_buff_record { BaseRecord = Stamp(unit.Id), BuffId = buff.Setup.Id });
    }

    public void WriteBroughtBuffs(BattleSide side)
    {
        foreach (var unit in side.Units)
        {
            foreach (var buff in unit.Setup.Buffs) AddBuff(unit, buff, unit.Setup.Attack);
            if (side != Owner) continue;
            foreach (var talent in _talents) AddBuff(unit, talent.Buff, unit.Setup.Attack);
        }
    }

    /// <summary>At the end of a side's turn its buffs act and lose a turn. The client never ends a buff by itself.</summary>
    void TickBuffs(BattleSide side)
    {
        var acts = side == Owner ? _reply.OwnerBuffEffects : _reply.EnemyBuffEffects;
        foreach (var unit in side.Living.ToList())
        {
            foreach (var buff in unit.Buffs.ToList())
            {
                if (buff.TurnDamage != 0 && unit.IsAlive) acts.Add(ActOf(unit, buff));
                if (buff.TurnsLeft > 0 && --buff.TurnsLeft == 0 && unit.IsAlive) RemoveBuff(unit, buff);
            }
        }
        WriteAftermath();
    }

    stone_buff_effect_damage ActOf(BattleUnit unit, BattleBuff buff) => new()
    {
        BaseRecord = Stamp(), MasterId = unit.Id,
        BuffDamage =
        {
            new fight_buff_damage_record
            {
                BaseRecord = new() { Id = unit.Id }, BuffId = buff.Setup.Id,
                DamageList = { buff.TurnDamage > 0 ? Hurt(unit, buff.TurnDamage, DamageType.DamageNormal) : [Heal(unit, -buff.TurnDamage, unit)] },
            },
        },
    };

    void OfferTalents()
    {
        if (_setup.Talents.Count == 0) return;
        Offer = [.. _setup.Talents.OrderBy(_ => _random.Next()).Take(OfferedTalents)];
        WriteTalents(new() { TalentIds = { Offer.Select(t => t.Id) } });
    }

    /// <summary>Takes an offered talent, counted from 1. Taken again it rises a level.</summary>
    public void ChooseTalent(int index)
    {
        var talent = Offer[index - 1];
        Offer = [];
        _talents.Add(talent);
        WriteTalents(new() { TalentIndex = index, SelectTalent = InfoOf(talent) });
        foreach (var unit in Owner.Living) AddBuff(unit, talent.Buff, unit.Setup.Attack);
    }

    void WriteTalents(fight_talent_record record)
    {
        record.BaseRecord = Stamp();
        record.Infos.Add(_talents.Distinct().Select(InfoOf));
        _reply.TalentRecord = record;
    }

    talent_info InfoOf(TalentSetup talent) => new() { TalentId = talent.Id, TalentLevel = _talents.Count(t => t == talent) };
}
