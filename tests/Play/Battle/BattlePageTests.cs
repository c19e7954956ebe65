using System.Numerics;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>The battle page by pointer: casts, its buttons, bosses, and the ways to its end.</summary>
public sealed class BattlePageTests : BattleScreenTest
{
    const string BossPage = nameof(MatchThreeBossShowTimeUI), ResultPage = nameof(MatchThreeResultUI);

    IEnumerable<fight_skill_damage_record> Casts => Session.ToSavedBattle().FightOprs.SelectMany(reply => reply.SkillDamage);

    [Fact]
    public void A_boss_is_beaten_with_sound_and_no_number_ever_covers_another()
    {
        var heard = Listen();
        int mostNumbers = 0;
        OnEveryFrame(() =>
        {
            var shown = HPChangeMgr.Instance.pItems.Where(text => text.IsRunning()).ToList();
            mostNumbers = Math.Max(mostNumbers, shown.Count);
            foreach (var (index, a) in shown.Index())
                foreach (var b in shown.Skip(index + 1))
                    Assert.False(a.pMin.X < b.pMax.X && b.pMin.X < a.pMax.X && a.pMin.Y < b.pMax.Y - 1 && b.pMin.Y < a.pMax.Y - 1);
        });

        game.Play("battle-won");

        Assert.InRange(mostNumbers, 6, 100);
        const int Hit = 70, Cast = 6008, MonsterDown = 6005, Victory = 63;
        Assert.Superset(new HashSet<int> { Hit, Cast, MonsterDown, Victory, BattleSounds.SkillReady, BattleSounds.NewWave }, heard);
    }

    [Fact]
    public void Monsters_stand_on_the_same_ground_when_the_window_gets_another_shape()
    {
        Start([Archer]);
        static Vector3 Place() => Monsters[0].Node.Position - Tour.Find("MatchThreeUI/MonsterGrid").Position;
        var before = Place();
        Screen.Resize(720, 1600);
        game.Step();
        Assert.InRange(Vector3.Distance(before, Place()), 0, .1f);
    }

    [Fact]
    public void A_defeat_is_heard_and_leads_to_what_would_help()
    {
        const int Defeat = 65;
        var heard = Listen();
        game.Do($"gm battle begin {BossIsland} 3 12\nfight\nwait btnGiveUp 30\ntext Comfort 强化\nclick Ways/Levels\ngone MatchThreeUI\nwait PersonUI");
        Assert.Superset(new HashSet<int> { Defeat, BattleSounds.HeroDown }, heard);
        game.Until(() => Mgr.pStage == MTMgr.E_Stage.end, "the battle is gone");
    }

    [Theory]
    [InlineData("Shops", "海风小屋")]
    [InlineData("Sights", "景观类建筑")]
    public void A_defeat_leads_to_the_buildings_that_it_names(string way, string listed)
    {
        Begin();
        game.Do($"gm battle lose\nwait btnGiveUp 30\nclick Ways/{way}\ngone MatchThreeUI\ntext MainUIBuildingUI {listed}");
    }

    [Fact]
    public void A_warning_that_belongs_to_no_lesson_is_tapped_away_and_frees_the_board()
    {
        Start([Archer]);
        game.Do("free\ngm client MtGuideUIMiddlePop 炸弹\ntext LessonText 炸弹\nclick BattleGuide/Anywhere\nmove\nfree");
    }

    [Fact]
    public void A_warning_that_nobody_taps_away_in_auto_battle_leaves_after_it_could_be_read()
    {
        game.Do("tester");
        Start([Archer]);
        game.Do("free\nclick btnAuto\ngm client MtGuideUIMiddlePop 炸弹\nsleep 1.8\ntext LessonText 炸弹\ngone LessonText");
        Assert.True(Mgr.pRunning && !Mgr.pAlreadyPlayResult);
    }

    [Fact]
    public void In_the_battle_that_teaches_the_colours_a_hand_shows_the_way_out_of_their_chart()
    {
        const int Lesson = 1013;
        Begin(Lesson);
        game.Do("click btnElementEdgePanel\nwait objReturnGuide 3\nshot battle-colours\nclick MatchThreeElementEdgeUI/btnReturn\nmove");
    }

    // ---- Casting ----

    [Fact]
    public void A_hero_casts_by_a_tap_only_when_he_has_risen_and_hits_the_chosen_monster()
    {
        Start([Archer]);
        var hero = Heroes[0];
        game.Do("free\nclick BattleHeroCard\nfree");
        Assert.Empty(Casts);

        game.Do("gm battle owner_full_power\nwait BattleHeroCard/Ready\nfree\nsleep 0.5");
        Assert.True(hero._tsfRise.LocalPosition.Y > 20);
        game.Do("click BattleMonsterCard#3/Bounds\nclick BattleHeroCard");
        Settle();

        Assert.Equal([false, false, true], Monsters.Select(monster => monster.GetHP() < monster.GetData().pMaxHP));
        Assert.Equal((false, 0), (hero.IsFullRageShow(), hero._tsfRise.LocalPosition.Y));
        AssertShowsServerUnits();
    }

    // The hero stands over the middle column, and the aim lies half a cell up and to the left of the finger.
    [Theory]
    [InlineData("drag BattleHeroCard -250,-186 0.3", 0, 0, 4)]
    [InlineData("drag BattleHeroCard 250,-486 0.3", 3, 5, 9)]
    [InlineData("click BattleHeroCard", 2, 3, 9)]
    public void A_skill_goes_off_on_the_gems_that_were_aimed_at(string touch, int row, int column, int gems)
    {
        StartReady(Stargazer);
        game.Do(touch);
        Settle();

        var cleared = Casts.Single().DestroyStonesRecord[0].DestroyStones.Select(stone => stone.DestroyStones.Position.ToCell()).ToList();
        Assert.Equal(gems, cleared.Count);
        Assert.All(cleared, cell => Assert.True(Math.Abs(cell.x - row) <= 1 && Math.Abs(cell.y - column) <= 1));
        game.Do("gone dragSkillCtrl\nmove");
    }

    [Fact]
    public void Fireworks_fly_at_each_monster_out_of_the_gems_that_they_clear()
    {
        const int Pyrotechnist = 1019;
        StartReady(Pyrotechnist);
        game.Do("drag BattleHeroCard 250,-386 0.3");
        game.Until(() => Mgr.pBulletMgr.pActiveCount == 2, "they fly");
        game.Pass(.1f);
        game.Shoot("battle-fireworks");
        Settle();
        Assert.Equal([false, true, true], Monsters.Select(monster => monster.GetHP() < monster.GetData().pMaxHP));
        AssertShowsServerUnits();
    }

    static int Rockets => MatchThreeUI.pUICtrl.Node.GetAllInChildren<MTMonkeyFlyItem>().Count;

    [Fact]
    public void After_the_gunners_shot_his_rockets_clear_two_rows_and_fly_in_two_pairs()
    {
        const int Fire = 5;
        StartReady(Gunner);
        // The bomb can reach three gems of his colour, the rocket two, but four with the next row.
        LayBoard((0, 0, Fire, E_Stone_Effect.TypeRowBomb), (4, 2, 2, E_Stone_Effect.TypeBomb));
        game.Do("click BattleHeroCard\nfree");
        Assert.Equal((new CellPos(0, 0), E_DragDirection.SpecClick), (MTSystem.Instance.pServerHintPos, MTSystem.Instance.pServerHintDir));
        game.Do("move");
        game.Until(() => Rockets > 0, "they fly");
        game.Pass(.1f);
        game.Shoot("battle-twin-rockets");
        var told = OnServer(player => player.Battle.Session.ToSavedBattle().FightOprs[^1]);
        Assert.Equal((14, 4), (told.DestroyStonesRecord[0].DestroyStones.Count, Rockets));
        Settle();
        AssertShowsServerBoard();
    }

    [Fact]
    public void A_comrades_buff_widens_a_skill_on_gems()
    {
        const int Swordsman = 1018, Pyrotechnist = 1019;
        StartReady(Swordsman, Pyrotechnist);
        game.Do("click BattleHeroCard#2");
        Settle();
        game.Do("free\ngm battle owner_full_power\nwait BattleHeroCard/Ready\nfree\nclick BattleHeroCard");
        Settle();
        game.Do("free\nclick BattleHeroCard#2");
        Settle();
        Assert.Equal([5, 9], Casts.Where(static cast => cast.DestroyStonesRecord.Count > 0)
            .Select(static cast => cast.DestroyStonesRecord[0].DestroyStones.Count));
    }

    [Fact]
    public void An_aim_that_is_let_go_beside_the_board_casts_nothing_and_frees_the_board()
    {
        StartReady(Stargazer);
        game.Do("drag BattleHeroCard 0,300 0.3\ngone dragSkillCtrl\nfree");
        Assert.Empty(Casts);
        Assert.Equal((E_ControlState.normal, true), (Mgr.pControlContext.GetState(), Heroes[0].IsFullRageShow()));
    }

    [Fact]
    public void A_skill_dragged_onto_a_companion_gives_him_its_buff_whose_icon_counts_the_turns()
    {
        const int Invincible = 7;
        StartReady(Knight, Archer, Singer);
        game.Do("drag BattleHeroCard#1 320,-40 0.3");
        Settle();

        var icon = Heroes[2].Node.GetInChildren<MTBuffItem>();
        Assert.Equal((Invincible, "2"), (icon.GetData().pBuffID, icon._textTurn.Text));
        Assert.Null(Heroes[1].Node.GetInChildren<MTBuffItem>());
        game.Do("hold BattleHeroCard#3 1\ntext buffDetailsPanel 刀枪不入\nsleep 0.4\nshot battle-hero-tip\nclick MatchThreePersonBuffSkillUI/bg_return");
        Assert.Single(Casts);

        game.Do("move");
        Settle();
        Assert.Equal("1", icon._textTurn.Text);
        game.Do("move");
        Settle();
        Assert.Null(Heroes[2].Node.GetInChildren<MTBuffItem>());
    }

    [Fact]
    public void A_press_aims_at_the_companion_where_he_stands_in_a_window_that_has_got_another_shape()
    {
        StartReady(Knight, Archer);
        Screen.Resize(720, 1600);
        game.Step();
        Pointer.Picture.Take();
        Pointer.Press(Engine.Camera.PixelOf(Heroes[0].Node));
        game.Step();
        Assert.InRange(Vector3.Distance(Heroes[1].Node.Position, Tour.Find("AimPoint").Position), 0, 1);
        Pointer.Release(Pointer.Position);
    }

    [Fact]
    public void A_skill_for_companions_helps_the_last_one_standing()
    {
        StartReady(Knight);
        game.Do("click BattleHeroCard");
        Settle();
        Assert.Equal(Heroes[0].GetSMID(), Casts.Single().SkillDamage[0].HitDamage.Single().Id);
    }

    // ---- Buttons ----

    [Fact]
    public void From_the_second_battle_on_auto_battle_and_speed_say_what_opens_them()
    {
        Begin();
        game.Do("gone btnAuto 0\ngone btnAcc 0\ngm battle win\nwait btnConfirm 30\nsleep 1\nclick btnConfirm\nwait MainUI");
        Begin(FirstIsland + 1);
        game.Do("click btnAuto\ntext ToastTipUI 自动战斗\nclick btnAcc\nsleep 4");
        Assert.Equal((false, false, 0), (Mgr.pIsAuto, Mgr.pIsAcc, Mgr.pHeroTurn));
    }

    [Fact]
    public void Auto_battle_casts_skills_rests_while_a_boss_is_presented_and_can_be_switched_off()
    {
        game.Do("tester");
        Begin(BossIsland, 120);
        game.Do($"click btnAcc\nclick btnAuto\nwait {BossPage} 120");
        int turn = Mgr.pHeroTurn;
        game.Pass(3.5f);
        Assert.Equal((true, turn), (IsOpen(BossPage), Mgr.pHeroTurn));

        game.Until(() => Mgr.pHeroTurn > turn && Casts.Any(cast => Mgr.GetEntityBySMID(cast.BaseRecord.Id) is MTHeroItem), "it goes on and casts");
        game.Do("click btnAuto\nfree");
        turn = Mgr.pHeroTurn;
        game.Pass(4);
        Assert.Equal((false, turn), (Mgr.pIsAuto, Mgr.pHeroTurn));
    }

    [Fact]
    public void Auto_battle_moves_on_when_the_ready_hero_lacks_the_gems_for_his_skill()
    {
        const int Green = 1;
        game.Do("tester");
        StartReady(Gunner);
        foreach (var cell in MTHelper.AllCells) Board.GMSetStone(cell, new(Green + (cell.x + cell.y) % 2, E_Stone_Effect.TypeNone));
        game.Do("click btnAuto\nsleep 0.5");
        game.Until(() => Mgr.pHeroTurn > 0, "a move is made");
    }

    // ---- Bosses ----

    [Fact]
    public void Bosses_are_presented_one_after_another_each_with_its_own_skills()
    {
        Start([Archer], "2|20101|20102");
        game.Do($"wait {BossPage}\ntext textBossName 果冻大王\nclick btnBg\nsleep 1\nshot battle-boss-comes");
        Assert.Contains("果冻大王", TextsOf(Page(BossPage)));
        float height = Page(BossPage).FindDeep("title_down").Box.Height;

        game.Do("click btnBg\nsleep 1.5\ntext textBossName 蟹将军\ntext skillInfoList 铁壳横扫");
        Assert.DoesNotContain("号角集结", TextsOf(Page(BossPage)));
        Assert.Equal(height, Page(BossPage).FindDeep("title_down").Box.Height, 30f);
        game.Do($"click btnBg\ngone {BossPage} 1\nmove");
    }

    [Theory, InlineData("BattleHeroCard", ResultPage), InlineData("BattleMonsterCard/Bounds", nameof(KillsCityTalentUI))]
    public void A_finger_that_rests_on_a_unit_when_another_page_comes_opens_nothing_over_it(string unit, string page)
    {
        Start([Archer]);
        game.Do("free");
        var place = Camera.PixelOf(Tour.Find(unit));
        Pointer.Press(place);
        game.Pass(.4f);
        UIManager.Instance.OpenPage(page, PageSamples.Of(page).Pages[page]());
        game.Pass(.4f);
        Assert.Equal(page, UIManager.Instance.GetCurrentFocusPageName());
        Pointer.Release(place);
    }

    [Fact]
    public void A_boss_who_stands_up_again_has_time_to_say_so()
    {
        game.Do("tester");
        Start([Archer, Knight, Singer, Gunner, Stargazer], "1|20110", static fight => fight with { Power = Power / 3 });
        game.Do($"wait {BossPage}\nsleep 1\nclick btnBg\ngone {BossPage}\nclick btnAuto\ntext BattleMessageTip 还没散架\nsleep 1");
        Assert.Contains("还没散架", TextOf("BattleMessageTip"));
    }

    [Fact]
    public void A_boss_whose_shell_takes_the_blows_laughs_at_them()
    {
        game.Do("tester");
        Start([Archer, Knight, Singer, Gunner, Stargazer], "1|20102");
        game.Do($"wait {BossPage}\nsleep 1\nclick btnBg\ngone {BossPage}\nclick btnAuto");
        game.Until(() => Tour.Find("BattleMessageTip") != null && TextOf("BattleMessageTip") == "不痛不痒！", "he laughs");
        game.Do("sleep 0.4\nshot battle-shell");
    }

    [Fact]
    public void Neither_a_waiting_boss_nor_a_waiting_result_nor_a_number_reaches_the_next_battle()
    {
        Start([Archer], "2|20101|20102");
        game.Do($"wait {BossPage}");
        EventManager.TriggerEvent(EventName.EVENT_MT_UI_SET_DST_POS, new MatchThreeUI.MatchThreeUIPosScaleInfo(default, 300004, 300005, 5));
        MatchThreeResultUI.TryOpenMTRetUI(BattlePageSamples.Victory());
        HPChangeMgr.Instance.CreateHPChange(new(default, 1, 0, 99, 0));
        Assert.False(IsOpen(ResultPage));
        BreakOff();
        Assert.Empty(HPChangeMgr.Instance.pItems);

        Start([Archer], "1|20103");
        game.Do("text textBossName 蘑菇女巫\nfree");
        Assert.False(IsOpen(ResultPage));
    }

    [Fact]
    public void The_result_waits_for_the_slow_motion_of_the_last_strike()
    {
        Start([Archer], OneMonster, fight => fight with { Power = 10 });
        game.Do("free\ngm battle owner_full_power\nwait BattleHeroCard/Ready\nfree\nclick BattleHeroCard");
        game.Until(() => Clock.Scale < 1, "time slows down");
        while (Clock.Scale < 1)
        {
            Assert.False(IsOpen(ResultPage));
            game.Step();
        }
        game.Do("wait btnConfirm");
        Assert.Equal(1, MatchThreeUI.pUICtrl.Node.LocalScale.X);
    }

    [Fact]
    public void The_title_counts_the_turns_that_are_left_also_after_a_cut_connection()
    {
        Start([Archer], change: fight => fight with { TurnLimit = 5 });
        game.Do("free\ntext textRoundTitle >5<\nmove\nfree\ntext textRoundTitle >4<");

        CutConnection();
        game.Do("free\ntext textRoundTitle >4<\nmove\nfree\ntext textRoundTitle >3<");
    }

    /// <summary>
    /// The server has the next wave while the last one still falls on screen, and a hero may cast meanwhile: his skill strikes before the
    /// talents are offered, or just after.
    /// </summary>
    [Theory, InlineData(0), InlineData(.2f)]
    public void A_skill_that_ends_the_battle_before_a_talent_is_chosen_leaves_nothing_to_choose(float later)
    {
        Start([Archer], $"{OneMonster},{OneMonster}", static fight => fight with { OffersTalents = true });
        game.Do("free\ngm battle owner_full_power\nwait BattleHeroCard/Ready\ngm set GmMode StoneKill\ngm set GmMode SkillKill");
        while (Session.Result.Waves == 0) game.Do("move\nsleep 0.2");
        game.Do($"sleep {later}\nclick BattleHeroCard\nwait MatchThreeResultUI 20");
        Assert.False(IsOpen(nameof(KillsCityTalentUI)));
    }

    [Fact]
    public void What_is_read_while_a_wave_falls_does_not_lie_over_the_next_one()
    {
        Start([Archer], $"{OneMonster},{OneMonster}", static fight =>
            fight with { Type = E_Fight_Type.FightInstanceMultipleFight, OffersTalents = true });
        game.Do("free\ngm set GmMode StoneKill\nmove\nclick btnTalentBag\nwait KillsCityTalentBagUI\nwait KillsCityTalentUI 20");
        game.Do("click KillsCityTalentUI/cards/Offered\nclick KillsCityTalentUI/btnChose\ngone KillsCityTalentUI\nfree");
    }

    [Fact]
    public void A_wave_that_comes_unheard_has_all_its_turns()
    {
        Start([Archer], $"{OneMonster},{OneMonster}", fight => fight with { TurnLimit = 9 });
        game.Do("free\nmove\nfree\ntext textRoundTitle >8<\ngm set GmMode StoneKill");
        LoseTheMoveThatBrings(() => Session.Result.Waves == 1);
        game.Do("free\ntext textRoundTitle >9<\ngm set GmMode Clear\nmove\nfree\ntext textRoundTitle >8<");
    }

    [Fact]
    public void What_a_fallen_team_has_laid_on_the_board_is_still_there_after_a_cut_connection()
    {
        const int Scholar = 1004;
        Start([Scholar, Archer], change: static fight => fight with { Change = OneAfterTheOther });
        game.Do("free\nclick BattleHeroCard\nmove");
        Settle();
        Assert.Equal((1, 1), (Mgr.pHeroRound, Mgr.pBuffMgr.pAllBuffs.Count(static buff => buff.pBoardBuff)));

        CutConnection();
        Settle();
        Assert.Empty(BattleSight.Faults(Session));
    }

    [Fact]
    public void The_next_team_takes_its_place_although_the_window_gets_another_shape_meanwhile()
    {
        Start([Singer, Archer], change: static fight => fight with { Change = OneAfterTheOther });
        var row = Mgr.GetTsfHeroPanel().Box;
        var place = row.AnchoredPosition;
        game.Do("free\nmove");
        game.Until(() => row.AnchoredPosition != place, "the fallen team makes room");
        Screen.Resize(720, 1600);
        Settle();
        Assert.Equal((1, place), (Mgr.pHeroRound, row.AnchoredPosition));
    }

    /// <summary>Two teams of one hero. The first may cast at once, and falls in his first turn.</summary>
    static BattleSetup OneAfterTheOther(BattleSetup setup)
    {
        var (team, wave) = (setup.Owner.Waves[0], setup.Enemy.Waves[0]);
        return setup with
        {
            Owner = setup.Owner with
            {
                Waves = [team with { Fighters = [team.Fighters[0] with { Hp = 1, Power = 100 }] }, team with { Fighters = [team.Fighters[1]] }],
            },
            Enemy = setup.Enemy with { Waves = [wave with { Fighters = [.. wave.Fighters.Select(static foe => foe with { WaitRound = 1 })] }] },
        };
    }

    [Fact]
    public void A_resting_battle_allocates_nothing()
    {
        StartReady(Archer, Singer, Stargazer);
        game.Do("click BattleHeroCard#2");
        Settle();
        game.Pass(8);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 100; frame++) Loop.Step(GameRun.Frame);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
    }
}
