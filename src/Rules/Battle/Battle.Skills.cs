using Google.Protobuf;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// Skills.
sealed partial class Battle
{
    /// <summary>Where an area skill lands when nobody aims it.</summary>
    static readonly CellPos defaultAim = new(2, 3);

    /// <summary>Whether a unit may cast its skill now.</summary>
    public static bool MayCast(BattleUnit caster) =>
        caster.IsFull && caster.Find(RuleBuffKind.Silence) == null && caster.Setup.Skill.Limits.All(limit => IsMet(limit, caster.Side.Board));

    static bool IsMet(CastLimit limit, MTFullStoneDataVo board)
    {
        if (board == null) return true;
        int count = Enumerable.Range(0, MTFullStoneDataVo.CellCount).Count(cell => board.ColorAt(cell) == limit.Element);
        return count >= limit.Min && count <= limit.Max;
    }

    /// <summary>Spends a unit's power on its skill.</summary>
    /// <param name="chosen">Whom the player points at; null lets the skill choose.</param>
    /// <param name="aim">The cell that the player points at; may be null.</param>
    public void Cast(BattleUnit caster, BattleUnit chosen = null, CellPos? aim = null)
    {
        (caster.Power, caster.IsFullTold) = (0, false);
        _caster = caster;
        Use(caster, caster.Setup.Skill, chosen, aim);
        _caster = null;
    }

    void Use(BattleUnit caster, SkillSetup skill, BattleUnit chosen = null, CellPos? aim = null)
    {
        var record = new fight_skill_damage_record { BaseRecord = Stamp(caster.Id), SkillId = skill.Id };
        _reply.SkillDamage.Add(record);
        List<BattleUnit> targets = [.. TargetsOf(caster, skill, chosen)];
        if (skill.Target == SkillTarget.Stones) UseOnStones(caster, skill, aim ?? defaultAim, record);
        else UseOnUnits(caster, skill, targets, record);
        foreach (var target in targets.Where(t => t.IsAlive))
        {
            if (skill.Dispels) Dispel(target, harmful: target.Side == caster.Side, skill);
            if (skill.Buff != null && !Resists(target, skill.Buff, caster)) AddBuff(target, skill.Buff, caster);
        }
        if (skill.OwnBuff != null) AddBuff(caster, skill.OwnBuff, caster);
        if (skill.Summon != null) Summon(caster, skill.Summon);
        if (skill.FollowUp != null && Foe(caster.Side).Weakest is { } weakest) Use(caster, skill.FollowUp, weakest);
    }

    /// <summary>What a skill leaves behind heals and harms by the same rates as the skill itself.</summary>
    static long StrengthFor(BattleUnit caster, BuffSetup buff) => (long)(buff.Kind switch
    {
        RuleBuffKind.Regrowth or RuleBuffKind.Dew => caster.Attack * (1 + caster.Rates[Prop.UseRecoverHpRate]),
        RuleBuffKind.Poison or RuleBuffKind.Bomb or RuleBuffKind.Barrage => caster.SkillBlow(1).Amount,
        _ => caster.Attack,
    });

    bool Resists(BattleUnit target, BuffSetup buff, BattleUnit caster) =>
        buff.Kind == RuleBuffKind.Silence && Happens(target.Rates[Prop.CantControlRate] - caster.Rates[Prop.ControlRate]);

    IEnumerable<BattleUnit> TargetsOf(BattleUnit caster, SkillSetup skill, BattleUnit chosen)
    {
        var side = skill.IsFriendly ? caster.Side : Foe(caster.Side);
        if (skill.Target is SkillTarget.AllEnemies or SkillTarget.AllFriends or SkillTarget.Stones) return side.Living;
        if (side.IsWaveBeaten) return [];

        // A fallen monster has left the field; only a hero's card stays where it was.
        if (skill.Revives && side == Owner && side.Units.Find(u => !u.IsAlive) is { } fallen) return [fallen];
        if (chosen?.Side == side && chosen.IsAlive) return [chosen];
        if (skill.IsFriendly) return [side.Weakest];

        // Players strike the front row; monsters anybody, since heroes stand in one row.
        return caster.Side.Board != null ? [side.Living.MinBy(u => u.Place[0].x)] : [AnyOf(side.Living)];
    }

    void UseOnUnits(BattleUnit caster, SkillSetup skill, List<BattleUnit> targets, fight_skill_damage_record record)
    {
        var section = new skill_subsection_damage();
        foreach (var target in targets)
        {
            if (skill.IsFriendly) Help(caster, skill, target, section);
            else Harm(caster, skill, target, section);
        }
        var last = targets.FirstOrDefault();
        for (int i = 0; i < skill.Bounces && (last = AnyOf(Foe(caster.Side).Living.Where(u => u != last))) != null; i++)
            Harm(caster, skill, last, section);
        if (section.HitDamage.Count > 0) record.SkillDamage.Add(section);
        WriteAftermath();
    }

    /// <summary>An entry without numbers still shows the skill's magic on its target.</summary>
    void Help(BattleUnit caster, SkillSetup skill, BattleUnit target, skill_subsection_damage section)
    {
        var hit = On(target);
        section.HitDamage.Add(hit);
        double healing = caster.Attack * skill.Heal * (1 + caster.Rates[Prop.UseRecoverHpRate]);
        if (!target.IsAlive)
        {
            // No number: it is the snapshot at the end of the reply that raises the card.
            (target.IsDeathTold, target.IsFullTold, target.Power) = (false, false, 0);
            target.AddUpRates();
            Heal(target, healing, caster);
            WriteBroughtBuffs(target, again: true);
            return;
        }
        if (healing > 0) hit.DamageList.Add(Heal(target, healing, caster));
        if (target != caster && target.GainPower(skill.Power) is > 0 and var gain) hit.DamageList.Add(PowerGain(gain));
    }

    void Harm(BattleUnit caster, SkillSetup skill, BattleUnit target, skill_subsection_damage section)
    {
        long before = target.Hp;
        var blow = skill == caster.Setup.Attacks ? caster.GemBlow(skill.Damage) : caster.SkillBlow(skill.Damage);
        if (skill.Target == SkillTarget.Enemy) blow = Protect(target, blow, caster);
        var hit = blow.Amount > 0 ? Strike(target, blow, caster) : On(target);
        section.HitDamage.Add(hit);

        long dealt = before - target.Hp;
        if (dealt * skill.Drain >= 1) Return(target.Id, Heal(caster, dealt * skill.Drain, caster));
        long thorns = (long)Math.Min(dealt * (target.Find(RuleBuffKind.Thorns)?.Setup.Power ?? 0), caster.Hp - 1);
        if (thorns > 0) Return(0, Hurt(caster, thorns, DamageType.DamageRebound));

        // A full unit is spared: the client has its card ready, and no record takes that back.
        int stolen = target.IsFull ? 0 : Math.Min(-skill.Power, target.Power);
        if (stolen <= 0) return;
        target.Power -= stolen;
        hit.DamageList.Add(PowerGain(-stolen));
        Return(target.Id, PowerGain(caster.GainPower(stolen)));

        void Return(int from, params damage_number[] numbers) =>
            section.MeDamageList.Add(new fight_me_damage { Id = from, DamageList = { numbers } });
    }

    /// <summary>
    /// A guardian steps before the target and takes his share, unless no hit can harm it. Returns what is left of the blow.
    /// </summary>
    Blow Protect(BattleUnit target, Blow blow, BattleUnit caster)
    {
        if (target.Find(RuleBuffKind.Invincible) != null) return blow;
        var guardians = target.Side.Living.Where(u => u != target).Select(u => u.Find(RuleBuffKind.Guardian));
        if (blow.Amount <= 0 || guardians.FirstOrDefault(b => b != null) is not { } buff) return blow;
        var hit = Strike(buff.Carrier, blow with { Amount = blow.Amount * buff.Setup.Power }, caster);
        hit.Id = target.Id;
        WriteEffect(buff).HelpFighter.Add(new fight_help_record { HelpId = buff.Carrier.Id, BeHelpId = target.Id, EffectFighters = { hit } });
        return blow with { Amount = blow.Amount * (1 - buff.Setup.Power) };
    }

    /// <summary>Clears or recolours the gems around a cell, and lets the board come to rest.</summary>
    void UseOnStones(BattleUnit caster, SkillSetup skill, CellPos aim, fight_skill_damage_record record)
    {
        record.LockStoneInfo = ByteString.CopyFrom((byte)(aim.x << 4 | aim.y));
        bool isWide = caster.Side.AllBuffs().Exists(buff => skill.WidenedBy.Contains(buff.Setup.Id));
        var cells = GetStoneRange(isWide ? skill.WideRange : skill.StoneRange, aim);
        if (skill.ConvertTo > 0)
        {
            Recolor(cells, skill.ConvertTo, record.RefreshStonesRecord);
            return;
        }

        // The clear belongs to the skill, what follows from it stands on its own.
        var clear = new fight_destory_stone();
        record.DestroyStonesRecord.Add(clear);
        var (pass, blow) = (Clear(cells), caster.SkillBlow(skill.Damage));
        FillClears(pass, clear, skill.FliesFromGems ? default : blow);
        if (skill.FliesFromGems) record.SkillDamage.Add(StrikeFromGems(caster, pass, blow));
        WriteChain();
    }

    skill_subsection_damage StrikeFromGems(BattleUnit caster, MTMatchOnceInfo pass, Blow blow)
    {
        var section = new skill_subsection_damage();
        foreach (var gem in pass.pClearDataList)
            if (Foe(caster.Side).FirstIn(caster.Side.ColumnAcross(gem.pPos.y)) is { } target) section.HitDamage.Add(Strike(target, blow, caster));
        return section;
    }

    /// <summary>The cells that a skill reaches around the one it is dropped on.</summary>
    public static List<CellPos> GetStoneRange(E_SkillStoneDragRangeType range, CellPos center)
    {
        List<CellPos> cells = [];
        for (int row = 0; row < DEFAULT_MT_MAX_ROW; row++)
            for (int column = 0; column < DEFAULT_MT_MAX_COL; column++)
            {
                int down = row - center.x, right = column - center.y;
                bool isReached = range switch
                {
                    E_SkillStoneDragRangeType.RectThree => Math.Abs(down) <= 1 && Math.Abs(right) <= 1,
                    E_SkillStoneDragRangeType.RectFour => down is >= -1 and <= 2 && right is >= -1 and <= 2,
                    E_SkillStoneDragRangeType.RectFive => Math.Abs(down) <= 2 && Math.Abs(right) <= 2,
                    E_SkillStoneDragRangeType.Cross => Math.Abs(down) + Math.Abs(right) <= 1,
                    E_SkillStoneDragRangeType.Col => right == 0,
                    E_SkillStoneDragRangeType.Row => down == 0,
                    _ => false,
                };
                if (isReached) cells.Add(new(row, column));
            }
        return cells;
    }
}
