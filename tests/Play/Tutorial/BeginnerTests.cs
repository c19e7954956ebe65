namespace Yunfan.Tests;

/// <summary>How guides and stories behave, seen on the first lessons of a new player.</summary>
public sealed class BeginnerTests : PlayTest
{
    const int SkillLesson = 103, BossStory = 201, RageLesson = 402;

    public BeginnerTests() => game.EnterAsNewPlayer(isTaught: true);

    static GuideManager Guides => GuideManager.Instance;

    [Fact]
    public void Only_the_target_can_be_touched_until_the_step_lets_him_go()
    {
        game.Do("wait SkipStory\nclick SkipStory\nsleep 0.3");
        var button = Guides.Overlay.Pointed;
        Assert.Equal(("BtnBuild", true), (button.Name, button.Get<Canvas>()?.OverrideSorting));
        game.Do("sleep 2\ndrag 216,1230 0,0 0.05\ntext ToastTipUI 跟着小手");      // the heroes' tab
        Assert.Equal(nameof(MainUI), UIManager.Instance.GetCurrentFocusPageName());

        game.Pass(30, frame: .1f);
        Assert.False(Guides.IsGuiding());
        Assert.Null(button.Get<Canvas>());
        game.Do("click MainUI/btnBag\nwait BagUI");
    }

    [Fact]
    public void Who_hesitates_may_skip_the_lesson_and_the_banner_brings_it_back()
    {
        game.Do("wait SkipStory\nclick SkipStory\nsleep 1");
        Assert.Null(Tour.Find("SkipLesson"));
        game.Do("wait SkipLesson\nshot lesson-skip\nclick SkipLesson\nsleep 0.3");
        Assert.False(Guides.IsGuiding() || Guides.IsCutOffGuiding());
        game.LogInAgain();
        Assert.False(Guides.IsGuiding());
        game.Do("click MainUI/mainUITaskWidget\nwait MainUIBuildingUI\nsleep 0.6");
        Assert.Equal("btnBuild", Guides.Overlay.Pointed?.Name);
    }

    [Fact]
    public void A_story_waits_until_the_reward_has_landed_before_his_eyes()
    {
        game.Do("obey 1002");
        Assert.True(UIItemFlyManager.IsRewardFlying && Guides.IsPanelStroyShow());
        Assert.Equal((false, 1f), (Guides.storyCtrl.Node.Active, Tour.Find("MainUI").GetInChildren<CanvasGroup>().Alpha));
        game.Shoot("lesson-reward");
        while (!Guides.storyCtrl.Node.Active) game.Do("drag 216,900 0,0 0.05\nsleep 0.1");      // he cannot wait
        Assert.Equal((false, null), (UIItemFlyManager.IsRewardFlying, Tour.Find("ToastTipUI")));      // which would speak of the hand
    }

    [Fact]
    public void A_step_waits_for_its_page_and_tells_its_story_once()
    {
        game.Do("wait SkipStory\nclick SkipStory\nopen MailUI\nsleep 0.5");
        Assert.True(Guides.IsMissing && !Guides.IsCutOffGuiding());
        game.Do("close MailUI\nsleep 0.7");
        Assert.Equal(("BtnBuild", false), (Guides.Overlay.Pointed?.Name, Guides.IsPanelStroyShow()));
    }

    [Fact]
    public void The_first_match_is_taught_once()
    {
        game.Do("obey 1003");
        while (MTGuideMgr.Instance.pActiveGuide == null) game.Do("obey");
        var lesson = MTGuideMgr.Instance.pActiveGuide;
        game.Do("open MailUI\nsleep 0.5\nclose MailUI\nsleep 0.5");
        Assert.Equal(lesson, MTGuideMgr.Instance.pActiveGuide);
        game.Cut();
        game.Do("sleep 3");
        Assert.Equal(lesson, MTGuideMgr.Instance.pActiveGuide);
        Assert.True(lesson.GetElementTarget(out var cell, out var direction));
        Assert.False(MTGuideMgr.Instance.CheckMTDragValidGuide(new((cell.x + 2) % 5, cell.y), direction));
        game.Do("obey");
        Assert.NotEqual(lesson, MTGuideMgr.Instance.pActiveGuide);

        game.Do("obey 1004");
        game.LogInAgain();
        Assert.False(MTGuideModel.Instance.GetGuideVo(lesson.pID).IsCanGuide());
    }

    [Fact]
    public void A_lesson_stays_learned_when_the_result_leads_elsewhere()
    {
        while (MTGuideMgr.Instance.pActiveGuide == null) game.Do("obey");
        var lesson = MTGuideMgr.Instance.pActiveGuide;
        game.Do("obey\ngm battle lose\nwait MatchThreeResultUI\nclick MatchThreeResultUI/Levels\nwait PersonUI");
        game.LogInAgain();
        Assert.False(MTGuideModel.Instance.GetGuideVo(lesson.pID).IsCanGuide());
    }

    [Fact]
    public void The_first_hero_who_is_ready_is_shown_although_his_bar_still_fills()
    {
        var battle = MTMgr.Instance;
        var bar = MTConfig.Instance.pBasicConfig.pBarHeroRageInfo;
        float usual = bar.pTotalTime;
        bar.pTotalTime = 3;
        while (!(Pupil.Page is MatchThreeUI && battle.pRunning && battle.IsFree()
            && battle.pHeroMgr.GetHeroList().Any(hero => battle.IsCanCastSkill(false, hero.GetEntityVo())))) game.Do("obey", Pupil.Frame);
        bar.pTotalTime = usual;
        Assert.Equal(SkillLesson, MTGuideMgr.Instance.pActiveGuide?.pID);
    }

    [Fact]
    public void A_lesson_points_at_the_same_hero_when_the_window_gets_another_shape()
    {
        Guides.SkipAll();
        game.Do("gm battle begin 1011 3 100\nfree\ngm battle owner_full_power\nwait BattleHeroCard/Ready\nfree");
        var lesson = MTGuideModel.Instance.GetGuideVo(SkillLesson);
        MTGuideMgr.Instance.ForcePlayGuide(lesson);
        var way = () => Tour.Find("BattleGuide/Pointer").Position - lesson.GetHeroTarget().Position;
        var before = way();
        Screen.Resize(720, 1600);
        Assert.Equal(before, way());
    }

    [Fact]
    public void The_hint_lies_on_its_gem_although_it_came_during_a_lesson()
    {
        const int RuleLesson = 102;
        while (MTGuideMgr.Instance.pActiveGuide?.pID != RuleLesson) game.Do("obey", Pupil.Frame);
        game.Pass(10, Pupil.Frame);      // he reads slowly
        game.Do("obey\nsleep 0.5");
        var battle = MTMgr.Instance;
        Assert.True(battle.pUIMiscCtrl.GetHintDrag(out var cell, out _));
        Assert.Equal(battle.GetGrid(cell).Node.Position, Tour.Find("DragHint").Position);
        Screen.Resize(720, 1600);
        game.Step();
        Assert.Equal(battle.GetGrid(cell).Node.Position, Tour.Find("DragHint").Position);
    }

    [Fact]
    public void The_battles_of_the_first_sea_teach_all_their_lessons()
    {
        int bossFight = MTGuideModel.Instance.GetGuideVo(RageLesson).pConfig.pExpectDungeonID;
        bool hasBossRaged = false;
        while (TaskModel.Instance.CurrentMainTask.taskId < 1015)
        {
            if (MTGuideMgr.Instance.pActiveGuide is { } lesson) game.Do($"sleep 0.5\nshot lesson-battle-{lesson.pID}");
            game.Do("obey", Pupil.Frame);
            hasBossRaged |= MTMgr.Instance.pDungeonID == bossFight && MTMgr.Instance.pBossCastedRageSkill;
        }
        // With a lucky board the boss falls before his rage is full.
        var untaught = from lesson in MTGuideModel.Instance.pGuideDic.Values
                       where lesson.pVirgin && lesson.pConfig.pExpectDungeonID <= bossFight
                       select lesson.pID;
        Assert.Empty(hasBossRaged ? untaught : untaught.Except([RageLesson]));
    }

    /// <summary>Its story has not been told yet.</summary>
    MTGuideVo MoveAsTheBossComes()
    {
        Guides.SkipAll();
        var lesson = MTGuideModel.Instance.GetGuideVo(BossStory);
        lesson.ResetGuide();
        SettingProxy.Instance.SendMTGuideSetting();
        game.Do("gm hero team 30\ngm battle begin 1016 3 300\nfree\nfight 2\nmove");
        return lesson;
    }

    [Fact]
    public void Who_moves_before_the_story_of_a_battle_begins_hears_it_once_afterwards()
    {
        var lesson = MoveAsTheBossComes();
        game.Do("wait SkipStory\nclick SkipStory\nsleep 0.2\nopen MailUI\nsleep 0.5\nclose MailUI\nsleep 1\nmove\nfree\nsleep 1");
        Assert.Equal((false, false), (lesson.pVirgin, Guides.IsPanelStroyShow()));
    }

    [Fact]
    public void The_story_of_a_battle_that_is_over_does_not_cover_its_result()
    {
        var lesson = MoveAsTheBossComes();
        game.Do("gm battle win\nwait MatchThreeResultUI 30\nsleep 4\nclick MatchThreeResultUI/btnConfirm\nwait MainUI");
        Assert.True(lesson.pVirgin);
    }

    [Fact]
    public void The_replay_of_a_skipped_battle_does_not_stop_for_the_lesson_that_it_would_have_taught()
    {
        Guides.SkipAll();
        MTGuideModel.Instance.GetGuideVo(RageLesson).ResetGuide();
        SettingProxy.Instance.SendMTGuideSetting();
        game.Do("gm charge 1000\ngm hero team 60\ngm battle begin 1016 3 100\nfree\nclick MatchThreeUI/btnSkip\nwait MatchThreeResultUI\nsleep 3\n"
            + "click MatchThreeResultUI/Replay\ngone MatchThreeResultUI\nwait MatchThreeResultUI 120");
        Assert.True(MTGuideModel.Instance.GetGuideVo(RageLesson).pVirgin);
    }

    [Fact]
    public void Queued_stories_are_told_one_after_another()
    {
        Guides.SkipAll();
        StoryConfig.Instance.storyQueue.Enqueue(1002);
        StoryConfig.Instance.storyQueue.Enqueue(1005);
        Guides.storyCtrl.Show();
        game.Do("text Story/Line 有了家\nclick SkipStory\ntext Story/Line 小村子\nclick SkipStory\ngone Story");
    }

    [Fact]
    public void Whoever_taps_fast_gets_on_in_a_story()
    {
        Guides.SkipAll();
        Guides.storyCtrl.Show(new(1, [new() { content = new('海', 40) }, new() { content = "再见" }]), 0);
        game.Do("sleep 0.5\nclick StoryGround\nclick StoryGround\ntext Story/Line 再见");
    }

    [Fact]
    public void What_is_read_in_a_story_stays_where_it_stands()
    {
        Guides.SkipAll();
        string words = new('海', 40);
        Guides.storyCtrl.Show(new(1, [new() { content = words }]), 0);
        game.Do("sleep 0.2");
        var line = Tour.Find("Story/Line").Get<Label>();
        float whileTyping = line.PreferredHeight;
        game.Do("click StoryGround\nsleep 0.1");
        Assert.NotEqual(words, line.Text);      // a tap hurries the rest along
        game.Do("sleep 0.2");
        Assert.Equal((words, line.PreferredHeight), (line.Text, whileTyping));
    }

    [Fact]
    public void The_ending_of_a_story_runs_once()
    {
        Guides.SkipAll();
        int endings = 0;
        var listeners = new EventListeners().On(new EventId("told"), () => endings++);
        Guides.storyCtrl.Show(new(1, [new() { content = "<color=gain>再见</color>", sendEventAfterStory = "told" }]), 0);
        game.Do("sleep 0.5\ntext Story/Line 再见\nclick StoryGround\ngone Story");
        Guides.StopStory();
        listeners.Clear();
        Assert.Equal(1, endings);
    }

    [Theory]
    [InlineData("101|2", false)]
    [InlineData("101|1,102|1", true)]
    [InlineData("101,402|5,x,9|9", true)]
    [InlineData("404|201|1,404|101|1", false)]
    [InlineData("301|1002", false)]
    [InlineData("701|0", false)]
    public void Limits_hold_only_together(string rules, bool holds) =>
        Assert.Equal(holds, new GuideTipVo(new() { tipLimitRule = rules }).IsTipLimitRuleGreen());
}
