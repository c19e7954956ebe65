using Yunfan.Rules;
using static Yunfan.Tests.BattleFixture;

namespace Yunfan.Tests;

/// <summary>What skills and buffs do in numbers. That their records add up is seen by the bot of <see cref="BattleTests"/>.</summary>
public class BattleSkillTests
{
    const long Endless = 1_000_000;

    static readonly SkillSetup strike = new(1, SkillTarget.Enemy) { Damage = 1 };

    /// <summary>Nobody is lucky here.</summary>
    static BattleSession Begin(FighterSetup[] heroes, params FighterSetup[] monsters) =>
        new(Setup(heroes, monsters) with { Numbers = new() { CriticalChance = 0 } });

    static FighterSetup Ready(SkillSetup skill) => Hero(1, skill) with { Power = 100 };
    static FighterSetup With(FighterSetup fighter, RuleBuffKind kind, double power) => fighter with { Buffs = [new(9, -1, kind, power)] };

    static sm_fight_opr Next(BattleSession session) => session.Handle(session.Suggest());
    static long Hp(sm_fight_opr reply, int unit) => reply.BodyAttr.FighterAttr.FirstOrDefault(a => a.Id == unit)?.CurHp ?? 0;

    [Theory]
    [InlineData(TablePersonPropTypeEnum.AttRate, false, 150)]
    [InlineData(TablePersonPropTypeEnum.SkillDamageRate, false, 150)]
    [InlineData(TablePersonPropTypeEnum.StoneDmgRate, false, 100)]
    [InlineData(TablePersonPropTypeEnum.SkillBeAttSubDmgRate, true, 50)]
    [InlineData(TablePersonPropTypeEnum.StoneBeAttSubDmgRate, true, 100)]
    public void An_attribute_of_the_hero_record_counts_where_it_belongs(TablePersonPropTypeEnum attribute, bool ofTarget, long damage)
    {
        var data = new save_fight_data();
        save_fight_data.Descriptor.FindFieldByName($"{attribute}").Accessor.SetValue(data, 5000L);
        var (hero, monster) = (Ready(strike), Monster(1, 1000));
        var session = ofTarget ? Begin([hero], monster with { Rates = Rates.Of(data) }) : Begin([hero with { Rates = Rates.Of(data) }], monster);
        Assert.Equal(1000 - damage, Hp(Next(session), 2));
    }

    [Theory]
    [InlineData(TablePersonPropTypeEnum.StoneDmgRate, false, 90)]
    [InlineData(TablePersonPropTypeEnum.SkillDamageRate, false, 60)]
    [InlineData(TablePersonPropTypeEnum.StoneBeAttSubDmgRate, true, 30)]
    [InlineData(TablePersonPropTypeEnum.SkillBeAttSubDmgRate, true, 60)]
    public void An_ordinary_attack_counts_as_gems(TablePersonPropTypeEnum attribute, bool ofTarget, long damage)
    {
        var (rates, hero, monster) = (Rates.Of(attribute, .5), Hero(1), Monster(1, Endless, waitRound: 1));
        var session = ofTarget ? Begin([hero with { Rates = rates }], monster) : Begin([hero], monster with { Rates = rates });
        Assert.Equal(1000 - damage, Hp(Next(session), 1));
    }

    [Fact]
    public void What_makes_gems_of_a_colour_stronger_needs_no_hero_of_that_colour()
    {
        const int Green = 1, Red = 5;
        var session = Begin([Hero(Green) with { Rates = Rates.Of(TablePersonPropTypeEnum.StoneDmgRedRate, .5) }], Monster(1, Endless, waitRound: 0));
        var hits = from _ in Enumerable.Range(0, 20)
                   from pass in Next(session).DestroyStonesRecord
                   from stone in pass.DestroyStones
                   from hit in stone.HitDamage
                   select ((int)stone.DestroyStones.Info.StoneColor, hit.DamageList.Single().Damage);
        Assert.Equal([(Green, 100), (2, 10), (3, 10), (4, 10), (Red, 15)], hits.Distinct().Order());
    }

    [Fact]
    public void A_skill_that_strikes_by_gems_has_its_casters_luck()
    {
        var burst = new SkillSetup(2, SkillTarget.Stones) { StoneRange = MTDefines.E_SkillStoneDragRangeType.Row, Damage = 10 };
        var session = Begin([Ready(burst) with { Rates = Rates.Of(TablePersonPropTypeEnum.SkillCritical, 2) }], Monster(1, Endless));
        var hits = Next(session).SkillDamage.Single().DestroyStonesRecord.Single().DestroyStones.SelectMany(static stone => stone.HitDamage);
        Assert.Equal([DamageType.DamageCritical], hits.Select(static hit => hit.DamageList.Single().DamageType).Distinct());
    }

    [Fact]
    public void What_a_hero_brings_along_counts_on_his_own_rates()
    {
        var hero = With(Hero(1), RuleBuffKind.Shield, 1) with { Rates = Rates.Of(TablePersonPropTypeEnum.AttRate, .5) };
        Assert.Equal(150, Begin([hero], Monster(1, Endless)).CatchUp().BodyAttr.FighterAttr[0].CurShield);
    }

    [Fact]
    public void Healing_that_a_skill_leaves_behind_follows_its_casters_rates()
    {
        var regrowth = new SkillSetup(1, SkillTarget.Friend) { Buff = new(9, 1, RuleBuffKind.Regrowth, 1) };
        var hero = Ready(regrowth) with { Hp = 400, Rates = Rates.Of(TablePersonPropTypeEnum.UseRecoverHpRate, .5) };
        var session = Begin([hero], Monster(1, Endless, waitRound: 0));
        Next(session);
        Assert.Equal(400 + 150, Hp(Next(session), 1));
    }

    [Theory, InlineData(SkillTarget.Friend, RuleBuffKind.Regrowth), InlineData(SkillTarget.Enemy, RuleBuffKind.Poison)]
    public void What_a_skill_leaves_behind_counts_for_its_caster(SkillTarget target, RuleBuffKind kind)
    {
        var caster = Ready(new(1, target) { Buff = new(9, 1, kind, 1000) }) with { Element = 5 };
        var session = Begin([caster, Hero(1) with { Hp = 1, Attack = 0 }], Monster(3, Endless, waitRound: 0));
        Next(session);
        Next(session);
        var best = session.Decide(isWon: true).FightResult.MvpData;
        Assert.Equal(100, kind == RuleBuffKind.Regrowth ? best.AddHpPercent : best.AttPercent);
    }

    [Fact]
    public void Gems_that_a_skill_clears_give_power_to_all_but_its_caster()
    {
        var paint = new SkillSetup(2, SkillTarget.Stones) { StoneRange = MTDefines.E_SkillStoneDragRangeType.RectFive, ConvertTo = 1 };
        var session = Begin([Ready(paint), Hero(1, strike)], Monster(1, Endless));
        Next(session);
        Assert.Equal([0, 100], session.Result.Heroes.Select(hero => hero.Power));
    }

    [Fact]
    public void A_guardian_takes_his_share_and_thorns_do_not_kill()
    {
        var session = Begin([Ready(strike) with { Hp = 5 }],
            With(Monster(1, 1000), RuleBuffKind.Thorns, 1), With(Monster(1, 1000), RuleBuffKind.Guardian, 0.75));
        var reply = Next(session);
        Assert.Equal((1, 975, 925), (Hp(reply, 1), Hp(reply, 2), Hp(reply, 3)));
    }

    [Fact]
    public void A_skill_for_friends_helps_one_though_a_monster_is_marked()
    {
        var session = Begin([Ready(new(1, SkillTarget.Friend) { Heal = 1, IsAimed = true }) with { Hp = 500 }], Monster(1, 1000));
        var reply = session.Handle(new() { TotalRoundId = 2, SkillUser = 1, LockObjId = { 2 } });
        Assert.Equal(600, Hp(reply, 1));
    }

    [Fact]
    public void A_guardian_spares_himself_for_a_friend_whom_no_hit_can_harm()
    {
        var session = Begin([Ready(strike)], With(Monster(1, 1000), RuleBuffKind.Invincible, 1), With(Monster(1, 1000), RuleBuffKind.Guardian, 0.75));
        var reply = Next(session);
        Assert.Equal((1000, 1000), (Hp(reply, 2), Hp(reply, 3)));
    }

    [Fact]
    public void A_guard_of_one_turn_lasts_through_the_attack_that_follows()
    {
        BuffSetup guard = new(7, 1, RuleBuffKind.Invincible) { TicksAtTurnStart = true };
        var session = Begin([Ready(new(1, SkillTarget.Friend) { Buff = guard })], Monster(1, Endless, waitRound: 1));
        Next(session);
        var attacked = Next(session);
        Assert.Equal((1000, 7), (Hp(attacked, 1), attacked.RemoveBuff.Single().BuffId));
    }

    [Fact]
    public void A_last_stand_saves_once()
    {
        var session = Begin([With(Hero(1), RuleBuffKind.LastStand, 0.3)], Monster(1, Endless, strike with { Damage = 100 }, waitRound: 1));
        Assert.Equal((301, 0), (Hp(Next(session), 1), Hp(Next(session), 1)));
    }

    /// <summary>He gets up as he came, but for the last stand that he has had.</summary>
    [Fact]
    public void A_fallen_hero_is_raised_before_anybody_is_healed()
    {
        var healer = Hero(1, new(1, SkillTarget.Friend) { Heal = 2, Revives = true })
            with
        { Rates = Rates.Of(TablePersonPropTypeEnum.RecoverPowerRate, -1) };
        var victim = Hero(2) with { Hp = 1, Buffs = [new(8, -1, RuleBuffKind.Forge), new(9, -1, RuleBuffKind.LastStand)] };
        var session = Begin([healer, victim], Monster(1, Endless, new(900, SkillTarget.AllEnemies) { Damage = 1 }, waitRound: 1));
        Next(session);
        Assert.Equal(2, Next(session).Dies.Single().BaseRecord.Id);
        session.FillPower();
        var reply = Next(session);
        Assert.Equal((880, 200), (Hp(reply, 1), Hp(reply, 2)));
        Assert.Equal((2, 8), (reply.AddBuff.Single().BaseRecord.Id, reply.AddBuff[0].BuffId));
    }

    [Theory]
    [InlineData(false, 880)]
    [InlineData(true, 1000)]
    public void A_bomb_goes_off_unless_it_is_dispelled(bool dispels, long hp)
    {
        var hero = Ready(new(1, SkillTarget.Friend) { Dispels = dispels }) with { Buffs = [new(16, 1, RuleBuffKind.Bomb, 1.2) { IsHarmful = true }] };
        var session = Begin([hero], Monster(1, Endless, waitRound: 0));
        Next(session);
        Assert.Equal(hp, Hp(Next(session), 1));
    }

    [Fact]
    public void A_skill_that_fills_its_own_caster_again_says_so()
    {
        var session = Begin([Ready(strike with { Power = -100 }) with { Rates = Rates.Of(TablePersonPropTypeEnum.RecoverPowerRate, 1) }],
            Monster(1, Endless) with { Skill = strike, Power = 60 });
        Assert.Equal(1, Next(session).EnegyRecord.Single().BaseRecord.Id);
    }

    [Fact]
    public void A_boss_keeps_his_HP_in_his_next_form()
    {
        var reply = Next(Begin([Ready(strike with { Damage = 6 })], Monster(1, 1000) with { NextForm = Monster(5, 7) }));
        var body = reply.RefreshFights.Single().EnemyBaseBody.OwnerBaseBody;
        Assert.Equal((2, 205, 5, 400, 1000), (body.Id, body.TemplaeId, body.ElementType, body.CurHp, body.MaxHp));
    }

    /// <summary>A special show may speak of the change, and goes with its buff.</summary>
    [Fact]
    public void The_next_form_comes_before_the_buffs_of_the_last_one_go()
    {
        var changing = With(Monster(1, 1000), RuleBuffKind.Attribute, 0) with { NextForm = Monster(5, 7) };
        var reply = Next(Begin([Ready(strike with { Damage = 6 })], changing));
        Assert.True(reply.RefreshFights.Single().BaseRecord.HappenTime < reply.RemoveBuff.Single().BaseRecord.HappenTime);
    }

    [Fact]
    public void Who_comes_back_is_told_of_summons_board_buffs_and_turns()
    {
        var caller = Monster(1, Endless, waitRound: 1) with { Skill = strike with { Summon = Monster(2, Endless) }, Power = 100 };
        var session = Begin([Ready(strike with { OwnBuff = new(17, 3, RuleBuffKind.Attribute) { IsOnBoard = true } })], caller);
        Next(session);
        Next(session);
        Assert.Equal([2], session.ReEnter([]).Enemys.Fighters.Select(f => f.BaseBody.Id));
        var rest = session.CatchUp();
        Assert.Equal([2001, 0], rest.SummonFights.Single().EnemyBaseBody.PosInfo);
        Assert.Equal((17, 2, 0), (rest.AddBoardBuffs.Single().BuffId, rest.AddBoardBuffs[0].BuffTime, rest.AddBoardBuffs[0].BuffCount));
        Assert.Equal([(1, Player), (1, 0)], rest.FightRounds.Select(r => (r.FightRound, r.OprCharId)));
    }
}
