namespace Yunfan.Tests;

/// <summary>The result page's panels. Outside of a battle its confirm button only closes it.</summary>
public sealed class BattleResultTests : BattleScreenTest
{
    const string ResultPage = nameof(MatchThreeResultUI);
    const int Exp = 100, Diamond = 102;

    static void Show(MatchThreeResultUIParam result) => UIManager.Instance.OpenPage(ResultPage, result);

    static string[] Texts => TextsOf(Page(ResultPage));

    [Fact]
    public void Experience_is_no_reward_cell_and_the_buttons_wait_for_the_page_of_a_new_level()
    {
        const int Gained = 200;
        Hear(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = 3, Exp = 20 });
        var result = BattlePageSamples.Victory();
        result.CopyFromRewardList([new(Exp, Gained), new(Diamond, 2), new(0, 9), new(101, 0)]);
        Show(result);

        Assert.Equal("1", Page(ResultPage).FindDeep("ExpLevel").Get<Label>().Text);
        game.Do("wait CityLevelUpUINew\nsleep 2");
        Assert.Single(Page(ResultPage).GetAllInChildren<HangUpRewardItem>());
        Assert.False(Page(ResultPage).FindDeep("btnConfirm").ActiveInScene);
        UIManager.Instance.ClosePage(nameof(CityLevelUpUINew));

        game.Do($"wait btnConfirm 1\ntext ExpGain {Gained}\ntext ExpLevel 3\nsleep 0.5\nshot battle-result");
        game.Do($"click btnConfirm\ngone {ResultPage}");
    }

    [Fact]
    public void Experience_beyond_a_full_bar_does_not_show_as_a_level_gained()
    {
        Hear(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = 2, Exp = 500 });
        var result = BattlePageSamples.Victory();
        result.AddAwardItem(Exp, 200);
        Show(result);
        Assert.Equal("2", Page(ResultPage).FindDeep("ExpLevel").Get<Label>().Text);
    }

    [Fact]
    public void A_special_award_is_presented_and_then_counted_into_the_last_cell()
    {
        var result = BattlePageSamples.Victory();
        result.CopyFromRewardList([new(101, 500), new(Diamond, 50)]);
        result.pSPAwardInfo = new(Diamond, 30);
        Show(result);
        game.Do("wait Special\nsleep 1.4\ntext ThingCount 30\nshot battle-special-award\ngone Special\nsleep 1.2");
        Assert.Contains("x80", Texts);
    }

    [Fact]
    public void A_panel_that_never_ends_keeps_the_buttons_away_for_ten_seconds_at_most()
    {
        Show(BattlePageSamples.Victory());
        Page(ResultPage).FindDeep("Victory").Find("Content").Get<Animator>().Speed = 0;
        game.Pass(9);
        Assert.False(Page(ResultPage).FindDeep("btnConfirm").ActiveInScene);
        game.Do($"wait btnConfirm 2\nclick btnConfirm\ngone {ResultPage}");
    }

    [Fact]
    public void A_result_that_is_neither_won_nor_lost_closes_the_page()
    {
        game.Expect("初始化失败");
        Show(new());
        game.Pass(.1f);
        Assert.False(IsOpen(ResultPage));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void High_in_the_tower_a_countdown_goes_on_but_never_beyond_the_last_floor(int floorsLeft, bool goesOn)
    {
        game.Do($"gm challenge tower {CityClimbTowerConfig.Instance.GetMaxLayer() - floorsLeft}");
        CityClimbTowerModel.Instance.FillFightList();
        var result = BattlePageSamples.Victory(E_Fight_Type.FightTowerChallengeFight);
        result.SetFightRecordID(1);
        Show(result);

        game.Do($"wait btnConfirm\nsleep 0.5\nshot battle-tower-{floorsLeft}\ntext Won 秒后关闭");
        Assert.Equal(goesOn, Texts.Contains("下一层"));
        // It stands still while he reads about a reward, in its last second too.
        game.Do($"text Won 1秒后关闭\nclick {ResultPage}/Items/0\nsleep 6");
        Assert.True(IsOpen(ResultPage));
        game.Do("click ItemTipPanel/btn_close\ngone ItemTipPanel");
        game.Pass(5);
        Assert.Equal(goesOn, OnServer(player => player.Battle != null));
    }

    [Theory]
    [InlineData(1, "SSS")]
    [InlineData(12, "SS")]
    [InlineData(25, "B")]
    public void A_personal_boss_is_graded_by_the_turns_that_he_took(int turns, string grade)
    {
        Start([Archer], OneMonster, fight => fight with { Type = E_Fight_Type.FightPersonalBossFight, TurnLimit = 30 });
        Settle();
        (Mgr.pScoreLvNeedTurnDic[1], Mgr.pScoreLvNeedTurnDic[2], Mgr.pScoreLvNeedTurnDic[3]) = (10, 15, 20);
        Mgr.SetHeroTurn(turns);
        EventManager.TriggerEvent(EventName.EVENT_MT_NEW_TURN);
        game.Shoot($"battle-grade-{turns}");
        Show(BattlePageSamples.Victory(E_Fight_Type.FightPersonalBossFight));

        game.Do($"wait btnConfirm\ntext Grade 回合数:{turns}\nsleep 1\nshot battle-graded-{turns}");
        Assert.Same(SpriteManager.GetPersonalBossUI("Font_Grade" + grade), Page(ResultPage).FindDeep("GradeIcon").Get<Image>().Sprite);
    }

    [Theory]
    [InlineData(4, "SSS", "1", "SS")]
    [InlineData(5, "SS", "4", "S")]
    [InlineData(17, "B", null, null)]
    public void The_page_names_the_grade_of_a_win_in_this_turn_and_the_turns_that_are_left(int taken, string grade, string turns, string next)
    {
        Start([Archer], OneMonster, fight => fight with { Type = E_Fight_Type.FightPersonalBossFight, TurnLimit = 21 });
        Settle();
        Assert.Contains("21</color>回合", TextOf("textRoundTitle"));
        for (int level = 1; level <= 5; level++) Mgr.pScoreLvNeedTurnDic[level] = 1 + 4 * level;
        Mgr.SetHeroTurn(taken);
        EventManager.TriggerEvent(EventName.EVENT_MT_NEW_TURN);
        game.Pass(.1f);
        game.Shoot($"battle-grade-in-turn-{taken + 1}");

        Assert.Contains($"{21 - taken}</color>回合", TextOf("textRoundTitle"));
        Assert.Same(SpriteManager.GetPersonalBossUI("Font_Grade" + grade), Page(nameof(MatchThreeUI)).FindDeep("scoreLeft").Get<Image>().Sprite);
        var fall = Page(nameof(MatchThreeUI)).FindDeep("objScoreFall");
        Assert.Equal(next != null, fall.Active);
        if (next == null) return;
        Assert.Equal(turns, fall.FindDeep("scoreTuen").Get<Label>().Text);
        Assert.Same(SpriteManager.GetPersonalBossUI("Font_Grade" + next), fall.FindDeep("scoreRight").Get<Image>().Sprite);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void News_waits_for_the_result_or_for_the_end_of_a_battle_without_one(bool hasResult)
    {
        Start([Archer], OneMonster);
        TipsUIManager.Instance.ShowNews(nameof(ToastTaskCompTipUI), "任务完成");
        game.Pass(.1f);
        Assert.False(IsOpen(nameof(ToastTaskCompTipUI)));
        if (hasResult) Show(BattlePageSamples.Victory());
        else BreakOff();
        game.Pass(.1f);
        Assert.True(IsOpen(nameof(ToastTaskCompTipUI)));
    }

    [Fact]
    public void Who_leaves_while_the_last_blows_still_play_sees_that_turn_counted()
    {
        Start([Archer], OneMonster, fight => fight with { Type = E_Fight_Type.FightPersonalBossFight, Power = 1, TurnLimit = 30 });
        Settle();
        Mgr.pScoreLvNeedTurnDic[1] = 10;
        game.Do("move\nclick MatchThreeUI/btnReturn\nwait btnConfirm\ntext Grade 回合数:1");
    }

    [Fact]
    public void A_win_at_sea_says_how_far_the_next_rewards_are()
    {
        var result = BattlePageSamples.Victory();
        result.SetChapterData(finishChapter: 1, remainFloor: 3);
        Show(result);
        int nextGoal = TableDataManager.GetAll<TableSCTarget>().First(row => row.targetNed > 1).targetNed;
        game.Do($"wait btnConfirm\ntext Ahead/Chest 再征服3座岛\ntext Ahead 再征服{nextGoal - 1}片\nclick Ahead/Chest\nwait ItemTipPanel");
    }

    [Fact]
    public void The_reward_page_fills_the_experience_bar_before_a_tap_closes_it()
    {
        TipsUIManager.Instance.ShowAwardPageUI([new(Exp, 5), new(Diamond, 1)], showExp: true);
        game.Do("sleep 0.6\nclick CommonItemRewardUI/bg_return\nsleep 0.6\ntext ExpGain 5\nshot reward-with-experience");
        game.Do("click CommonItemRewardUI/bg_return\ngone CommonItemRewardUI");
    }

    [Fact]
    public void A_long_list_of_rewards_that_is_dragged_while_they_appear_can_still_be_closed()
    {
        TipsUIManager.Instance.ShowAwardPageUI([.. Enumerable.Range(1, 14).Select(static count => new ItemInfo(Diamond, count))]);
        game.Do("sleep 1.8\ndrag CommonItemRewardUI/itemList 0,-220 0.1\nsleep 2");
        game.Do("leave CommonItemRewardUI/bg_return\ngone CommonItemRewardUI");
    }

    [Fact]
    public void A_tap_that_meets_an_item_as_it_appears_was_meant_for_what_lay_there_before()
    {
        TipsUIManager.Instance.ShowAwardPageUI([new(Diamond, 1)]);
        game.Pass(.35f);
        Assert.False(IsExplainedAfterATap());
        game.Pass(.5f);
        Assert.True(IsExplainedAfterATap());

        bool IsExplainedAfterATap()
        {
            var place = Camera.PixelOf(Tour.Find("CommonItemRewardUI").GetInChildren<HangUpRewardItem>().Node);
            Pointer.Press(place);
            game.Step();
            Pointer.Release(place);
            game.Pass(.1f);
            return IsOpen("ItemTipPanel");
        }
    }
}
