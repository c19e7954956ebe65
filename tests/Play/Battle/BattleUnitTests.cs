using System.Numerics;
using static Yunfan.Game.MTStatsDefines;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>Damages reach their units whole and in order, whatever shows them, and nothing stays waiting.</summary>
public sealed class BattleUnitTests : BattleScreenTest
{
    const int ThreeClaws = 111, Missile = 1, Missing = 9999;

    readonly List<long> numbers = [];

    public BattleUnitTests()
    {
        Start([Archer, Singer]);
        Settle();
        HPChangeMgr.Instance.Created += text => numbers.Add(text.pVal);
    }

    static MTDamageMgr Damages => MTDamageMgr.Instance;

    static MTDamageBundleVo Hit(MTBasicFightItem unit, long damage)
    {
        var bundle = new MTDamageBundleVo();
        var change = bundle.GetFirstDamgeVoBySMID(unit.GetSMID(), "test").AddStatAction();
        change.SetData(E_Stats.hp, -damage, E_DmgResType.skill, DamageType.DamageNormal, 0, 0);
        return bundle;
    }

    static MTDamageBundleVo Magic(int magicID, MTDamageBundleVo bundle)
    {
        bundle.SetSkillPerformanceContext(new MTMagicContext(magicID, Heroes[0].GetSMID(), true, null, bundle));
        return bundle;
    }

    static void SyncHP(MTBasicFightItem unit, long hp)
    {
        var stats = new MTStatsVo();
        stats.SetStatByInt(E_Stats.smID, unit.GetSMID());
        stats.SetStatByLong(E_Stats.hp, hp);
        var sync = new MTSyncInfoContext();
        sync.SetData(stats, "test");
        sync.AddToDelayMgr(0);
    }

    void UntilAllIsShown() => game.Until(() => Damages.pActiveCount == 0, "all damage is shown");

    [Fact]
    public void A_magic_of_three_hits_splits_its_damage_and_what_follows_on_that_unit_waits_for_the_last()
    {
        var monster = Monsters[0];
        long hp = monster.GetHP();
        Damages.DoDamageSkillPerformance(Magic(ThreeClaws, Hit(monster, 10)));
        Assert.True(Damages.AddDelayDmgBundleAuto(Hit(monster, 7)));
        SyncHP(monster, 55);
        var elsewhere = Hit(Monsters[1], 1);
        Assert.False(Damages.AddDelayDmgBundleAuto(elsewhere));
        elsewhere.Release();
        Assert.Equal(hp, monster.GetHP());

        UntilAllIsShown();
        Assert.Equal([3, 3, 4, 7], numbers);
        Assert.Equal(55, monster.GetHP());
    }

    [Theory]
    [InlineData(true, Missing)]
    [InlineData(false, Missing)]
    [InlineData(false, Missile)]
    public void A_damage_lands_once_also_when_its_show_has_no_config(bool isMagic, int id)
    {
        game.Expect($"【{Missing}】");
        long hp = Monsters[0].GetHP();
        var bundle = Hit(Monsters[0], 20);
        if (isMagic) Magic(id, bundle);
        else bundle.SetSkillPerformanceContext(new MTBulletContext(id, true, bundle, 0).SetLauncher_NormalMode(Heroes[0].GetSMID()));
        Damages.DoDamageSkillPerformance(bundle);
        UntilAllIsShown();
        Assert.Equal(hp - 20, Monsters[0].GetHP());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_protector_steps_before_his_companion_takes_the_hit_and_comes_back(bool isHero)
    {
        var (protector, companion) = isHero ? ((MTBasicFightItem)Heroes[0], (MTBasicFightItem)Heroes[1]) : (Monsters[0], Monsters[1]);
        long hp = protector.GetHP();
        var bundle = Hit(protector, 20);
        bundle.SetSkillPerformanceContext(new MTProtectContext(protector.GetSMID(), companion.GetSMID(), bundle));
        Damages.DoDamageSkillPerformance(bundle);
        UntilAllIsShown();
        Assert.Equal((hp - 20, false), (protector.GetHP(), protector.Node.Active));
        game.Pass(.2f);
        game.Shoot($"battle-protect-{isHero}");

        game.Until(() => protector.Node.Active, "he is back");
        Assert.Equal(5, MatchThreeUI.pUICtrl.Node.GetAllInChildren<MTBasicFightItem>().Count);
    }

    [Fact]
    public void A_fallen_hero_gets_up_only_when_the_server_gives_him_health()
    {
        var hero = Heroes[0];
        hero.DoDead();
        SyncHP(hero, 0);
        game.Pass(1);
        game.Shoot("battle-hero-down");
        Assert.Equal((true, E_RoleAnimID.dead), (hero.pHasDied, hero.GetCurAnim()));

        SyncHP(hero, 40);
        game.Pass(1);
        Assert.Equal((false, E_RoleAnimID.idle), (hero.pHasDied, hero.GetCurAnim()));
        Assert.Contains("40", TextsOf(hero.Node));
    }

    [Fact]
    public void A_monster_dies_once_and_leaves_the_field_with_its_buffs()
    {
        const int Poison = 3;
        var monster = Monsters[0];
        Mgr.pBuffMgr.CreateBuff(new(Poison, monster.GetSMID(), E_EntityType.enemy, 2, false, 3), out _);
        Assert.True(monster.DoDead() > 0);
        game.Pass(.2f);
        Assert.Equal(0, monster.DoDead());
        game.Until(() => Monsters.Count == 2, "it is gone");
        Assert.DoesNotContain(Mgr.pBuffMgr.pAllBuffs, buff => buff.pBuffID == Poison);
    }

    [Fact]
    public void The_chosen_monster_stays_chosen_in_its_next_form()
    {
        var body = new fight_body { Id = Monsters[0].GetSMID(), TemplaeId = 20005, CurHp = 50, MaxHp = 50 };
        Mgr.SelectMonster(Monsters[0].GetUUID());
        Proxy.PushMadeUp(new MTActionReplaceFighterVo(new() { EnemyBaseBody = new() { OwnerBaseBody = body } }));
        Settle();
        Assert.Equal(body.TemplaeId, Monsters.Single(monster => monster._objSelectCursor.Active).GetPersonOrMonsterID());
    }

    [Fact]
    public void The_glow_of_a_buff_lasts_as_long_as_the_buff_however_long_the_player_thinks()
    {
        const float LongThought = 200;
        var glowing = TableDataManager.GetAll<TableMTBuff>().FindAll(row => row.stayEffectID > 0)
            .ConvertAll(row => Mgr.pBuffMgr.CreateBuff(new(row.id, Heroes[0].GetSMID(), E_EntityType.hero, 0, false, 2), out _));
        game.Pass(LongThought, 1);
        Assert.All(glowing, buff => Assert.True(buff.pStayEffectShown, buff.GetName()));
    }

    [Fact]
    public void A_shot_of_the_enemys_board_starts_at_the_unit_that_armed_it_also_when_that_one_has_fallen()
    {
        const int Flag = 14;
        var monster = Monsters[0];
        var place = monster.Node.Position;
        Mgr.pBuffMgr.CreateBuff(new(Flag, monster.GetSMID(), E_EntityType.enemy, 1, true, 3), out _);
        Assert.Equal(place, Mgr.pBuffMgr.GetBoardBuffRecordPos(Flag));
        monster.DoDead();
        game.Until(() => Monsters.Count == 2, "it is gone");
        Assert.Equal(place, Mgr.pBuffMgr.GetBoardBuffRecordPos(Flag));
    }

    [Fact]
    public void A_bonus_on_the_enemys_board_is_for_his_gems_alone()
    {
        const int Lecture = 17, Bonus = 2000;
        var buffs = new MTAllBuffDataVo();
        var lecture = new MTBuffVo(buffs);
        lecture.SetData(new(Lecture, Monsters[0].GetSMID(), E_EntityType.enemy, 1, true, 2));
        buffs.AddBuff(lecture);
        Assert.Equal((0, Bonus), (buffs.GetDestroyStoneDmgUp(ownSide: true), buffs.GetDestroyStoneDmgUp(ownSide: false)));
    }

    [Fact]
    public void What_is_under_way_when_a_battle_ends_does_not_hit_the_units_of_the_next()
    {
        var job = Hit(Heroes[0], 50);
        Heroes[0].PushProtectContext(new(Heroes[0].GetSMID(), Heroes[1].GetSMID(), job));
        Damages.DoDamageSkillPerformance(Magic(ThreeClaws, Hit(Monsters[0], 60)));
        Damages.AddDelayDmgBundleAuto(Hit(Monsters[0], 70));
        BreakOff();

        Start([Archer, Singer]);
        Settle();
        AssertShowsServerUnits();
    }

    [Theory]
    [InlineData(3329, 1218)]
    [InlineData(45329, 21218)]
    public void A_monsters_health_and_shield_cover_none_of_the_signs_beside_them(long hp, long shield)
    {
        var monster = Monsters[0];
        var stats = monster.GetEntityVo().GetStatsVo();
        stats.SetStatByLong(E_Stats.hp, hp);
        stats.SetStatByLong(E_Stats.absorbShield, shield);
        monster.UpdateUI();
        var words = monster._textHP;
        float left = words.Node.ToWorld(words.Box.Center - new Vector2(words.PreferredWidth / 2, 0)).X;
        float right = words.Node.ToWorld(words.Box.Center + new Vector2(words.PreferredWidth / 2, 0)).X;
        Assert.InRange(left, monster._imgType.Box.Corners()[3].X, right);
        Assert.InRange(right, left, monster._objAtkIndicator.Box.Corners()[0].X);
    }

    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(99, 0, 1)]
    [InlineData(100, 1, 200)]
    [InlineData(900, 2, 0)]
    public void A_boss_with_several_bars_shows_the_one_that_the_damage_has_reached(long damage, int bar, long left) =>
        Assert.Equal((bar, left), (MTMonsterItem.GetCurrentBossHPMultiIndex(damage, [100, 200, 300], out long hp, out _), hp));

    [Fact]
    public void Each_bar_that_a_world_boss_loses_drops_a_gift_and_the_next_boss_begins_without_one()
    {
        static int Gifts() => Page(nameof(MatchThreeUI)).FindDeep("giftsArea").Children.Count(gift => gift.Active);
        void MeetBoss(long left)
        {
            BreakOff();
            Start([Archer], OneMonster, fight => fight with { Type = E_Fight_Type.FightWroldBossFight, BossHp = (9200, left), TurnLimit = 9 });
            Settle();
        }

        Mgr.pMultiHpPartList.AddRange([100, 100, 9000]);
        MeetBoss(9200);
        Damages.DoDamageSkillPerformance(Hit(Monsters[0], 150));
        game.Pass(1.5f);
        game.Shoot("battle-gift");
        Assert.Equal(1, Gifts());
        Assert.Contains("x2", TextsOf(Monsters[0].Node));
        game.Do("click giftsArea/giftsTamp\nwait bag\ngone bag");
        Assert.Equal(0, Gifts());

        MeetBoss(9050);
        Assert.Contains("x2", TextsOf(Monsters[0].Node));
        Assert.Equal(0, Gifts());
    }

    [Fact]
    public void In_the_testers_mode_a_tap_on_a_monster_shows_its_attack()
    {
        Mgr.pWTFMode = true;
        game.Do("click BattleMonsterCard/Bounds");
        Settle();
        Assert.Equal([122], numbers);
    }

    // ---- Over the battle ----

    [Fact]
    public void A_kill_that_comes_while_the_banner_leaves_gets_a_banner_of_its_own()
    {
        var overlay = Mgr.pUIMiscCtrl;
        overlay.AppendMultiKillInfo(Archer, 1);
        overlay.AppendMultiKillInfo(Archer, 2);
        game.Do("text MultiKill 双杀");
        var banner = UIAssetMgr.Instance.Node.GetInChildren<MTMultiKillInfoUICtrl>();
        game.Until(() => banner._animatorLongTime.State.EndsWith("Out"), "it leaves");
        overlay.AppendMultiKillInfo(Archer, 3);
        Assert.Contains("双杀", banner._textDesc1.Text);
        game.Until(() => banner._textDesc1.Text.Contains("三杀"), "the next one shows");
        game.Until(() => !overlay.IsMultiKillInfoRunning(), "it is gone");
    }

    [Fact]
    public void Speech_makes_way_for_a_lesson_and_what_has_no_end_comes_back()
    {
        var overlay = Mgr.pUIMiscCtrl;
        long stays = overlay.PlayPopMsg(1, true, default, "站住", 0);
        overlay.PlayPopMsg(2, false, default, "快跑", 5);
        game.Pass(1);
        overlay.SetHintText(true, new(0, 300, 570, 150), "看这里");
        Assert.Equal(["看这里"], TextsOf(UIAssetMgr.Instance.Node).Intersect(["站住", "快跑", "看这里"]));

        overlay.SetHintText(false, default, "");
        overlay.ClosePopMsg(1, stays + 1);
        Assert.Equal(["站住"], TextsOf(UIAssetMgr.Instance.Node).Intersect(["站住", "快跑", "看这里"]));
        overlay.ClosePopMsg(1, stays);
        Assert.DoesNotContain("站住", TextsOf(UIAssetMgr.Instance.Node));
    }
}
