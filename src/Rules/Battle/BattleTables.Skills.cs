using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// Skills, buffs and talents. What the client shows of them, such as a range or a colour, is read from the row that it reads too.
public static partial class BattleTables
{
    /// <summary>The part of a draining hit that heals.</summary>
    const double Drained = 0.5;

    public static SkillSetup Skill(int id)
    {
        var (row, rule) = (Row<TableMTSkill>(id), Row<RuleSkill>(id));
        var kind = (RuleSkillKind)rule.kind;
        var buff = rule.buff > 0 ? Buff(rule.buff, rule.buffTurns) : null;
        bool heals = kind is RuleSkillKind.Heal or RuleSkillKind.Revive;
        bool isFriendly = heals || kind == RuleSkillKind.Buff && buff?.IsHarmful != true;
        var target = kind == RuleSkillKind.Gems ? SkillTarget.Stones
            : isFriendly ? rule.all ? SkillTarget.AllFriends : SkillTarget.Friend
            : rule.all ? SkillTarget.AllEnemies : SkillTarget.Enemy;
        var ranges = ListText.IntGroups(row.castStoneRangeType);
        var shapes = ranges.FirstOrDefault() ?? [(int)E_SkillStoneDragRangeType.RectThree];
        return new(id, target)
        {
            Damage = kind is RuleSkillKind.Strike or RuleSkillKind.Gems or RuleSkillKind.Drain ? rule.power * Percent : 0,
            Heal = heals ? rule.power * Percent : 0, Drain = kind == RuleSkillKind.Drain ? Drained : 0, Revives = kind == RuleSkillKind.Revive,
            Power = rule.rage, Bounces = rule.bounces, Dispels = rule.dispels,
            Buff = buff, OwnBuff = rule.ownBuff > 0 ? Buff(rule.ownBuff, rule.buffTurns) : null,
            FollowUp = ListText.Ints(row.subSkillList).Select(Skill).FirstOrDefault(),
            StoneRange = (E_SkillStoneDragRangeType)shapes[0], WideRange = (E_SkillStoneDragRangeType)shapes[^1],
            WidenedBy = ranges.ElementAtOrDefault(1) ?? [],
            FliesFromGems = row.castDestroyStoneSuckHPBulletID > 0,
            ConvertTo = row.castSwitchColor, IsAimed = row.castType == (int)E_SkillCastType.drag,
            Limits = [.. ListText.IntGroups(row.castLimit).Where(l => l is [> 0, _, _]).Select(l => new CastLimit(l[0], l[1], l[2]))],
        };
    }

    public static BuffSetup LastingBuff(int id) => Buff(id, -1);

    public static BuffSetup Buff(int id, int turns)
    {
        var (row, rule) = (Row<TableMTBuff>(id), Row<RuleBuff>(id));
        var kind = (RuleBuffKind)rule.kind;
        const int BeforeFirstColor = (int)E_BuffSpecialEffect.hittedByElementAddStack_1 - 1;
        return new(id, turns, kind, rule.power * Percent)
        {
            Rates = kind == RuleBuffKind.Attribute ? Rates.Of((Prop)rule.attribute, rule.power * Percent) : Rates.None,
            MaxCount = rule.stacks, Chance = rule.chance * Percent, IsOnBoard = rule.onBoard, IsHarmful = row.buffType == (int)E_BuffType.debuff,
            TicksAtTurnStart = row.buffTickOnTurnStart > 0,
            StacksByClearing = ListText.Ints(row.destroyElementAddStack).FirstOrDefault(),
            StacksByHit = MTMatchHelper.AllElements.FirstOrDefault(element => row.GetspecialEffect(BeforeFirstColor + element) > 0),
        };
    }

    public static TalentSetup Talent(int id)
    {
        var rule = Row<RuleTalent>(id);
        return new(id, Rates.Of((Prop)rule.attribute, rule.power * Percent));
    }

    public static IReadOnlyList<TalentSetup> AllTalents() => [.. TableDataManager.GetAll<RuleTalent>().Select(rule => Talent(rule.id))];

    /// <summary>The same battle under buffs of its scene, each on the side that its row names.</summary>
    public static BattleSetup WithScene(this BattleSetup setup, IEnumerable<int> buffs)
    {
        var forFoes = buffs.ToLookup(id => Row<RuleBuff>(id).forFoes, LastingBuff);
        return setup with
        {
            Owner = setup.Owner with { SceneBuffs = [.. forFoes[false]] },
            Enemy = setup.Enemy with { SceneBuffs = [.. forFoes[true]] },
        };
    }
}
