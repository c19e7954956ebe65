namespace Yunfan.Tests;

public sealed class BossTests : ChallengeTest
{
    const string World = nameof(WorldBossUI), Personal = nameof(PersonalBossUI);
    const int Volcano = 4, Lair = 6;

    static WorldBossDataVo Period => WorldBossModel.Instance.pWorldBossDataVo;

    static long DamageOnBars => MTMgr.Instance.GetAllEntityList().OfType<MTMonsterItem>().Single().GetData().GetTotalDamageByHPMaxHP();

    [Fact]
    public void The_world_boss_s_bars_go_on_where_they_stood()
    {
        Enter(Volcano, World);
        game.Do($"gone {World}/btnSweep\ntext {World}/award_rank ---\nshot boss-first\nclick {World}/skillBg#1");
        game.Do("wait PersonSkillInfoUI\nsleep 0.4\nshot boss-skill");
        game.Do($"click PersonSkillInfoUI/bg_return\nsleep 0.4\nclick {World}/skillBg#2\nwait PersonSkillInfoUI\nsleep 0.4\nshot boss-inborn");
        game.Do($"click PersonSkillInfoUI/bg_return\nsleep 0.4\nclick {World}/btnChallenge");
        Win(World, "boss-result", () => game.Do($"text MatchThreeResultUI/Damage/Sum {Period.damage}"));
        long first = Period.damage;
        Assert.True(first > 0);

        game.Do($"sleep 0.6\ntext {World}/fightTimes 4/5\nclick {World}/btnChallenge\nfree\nsleep 0.5\nshot boss-bars");
        Assert.Equal(first, DamageOnBars);
        Assert.Equal(Period.Steps[^1].hurtStage, MTMgr.Instance.pMultiHpPartList.Sum());
        game.Do($"gm battle lose\nwait MatchThreeResultUI 20\nsleep 3\nclick MatchThreeResultUI/btnConfirm\nwait {World}\nsleep 0.6");

        for (int sweep = 0; sweep < 3; sweep++)
        {
            game.Do($"click {World}/btnSweep");
            CloseRewards();
        }
        game.Do($"click {World}/btnChallenge\ntext ToastTipUI 挑战次数不足\nwait {World}/btnRewardRedPoint\nshot boss-world");
        Assert.Equal(4 * first, Period.damage);
        game.Do($"click {World}/btnReward\nsleep 0.8\nshot boss-rewards\nclick list/0/getBtn");
        CloseRewards();
        game.Do($"wait list/0/isRewardObj\nclick WorldBossRewardUI/btn_Close\nsleep 0.4\nclick {World}/btnRank\nsleep 0.6\nshot boss-rank");
    }

    [Fact]
    public void The_ranking_s_rows_stand_still_while_the_boss_s_page_behind_it_asks_for_them_again()
    {
        Enter(Volcano, World);
        game.Do($"click {World}/btnRank\nwait WorldBossRankUI\nsleep 1");
        var first = UIManager.Instance.GetUIPage<WorldBossRankUI>().view.board.view.rows.GetCell(0).Box;
        var place = first.AnchoredPosition;
        for (int i = 0; i < 110; i++)
        {
            game.Pass(.1f);
            Assert.Equal(place, first.AnchoredPosition);
        }
    }

    [Fact]
    public void The_week_s_place_is_rewarded_once_and_the_next_boss_is_fresh()
    {
        game.Skip(TimeSpan.FromDays(4));      // Sunday
        long damage = OnServer(player => player.Realm.Ranking(SORT_TYPE.Worldboss)[0].Value) + 1;
        game.Do($"gm challenge damage {damage}");
        WorldBossSystem.Instance.cm_world_boss_stage_reward_collect(1);
        game.Pass(.2f);
        game.Skip(TimeSpan.FromDays(3));
        game.Pass(.2f);
        Assert.Equal((2, 0, false), (Period.id, Period.damage, Period.GetIsRewarded(1)));

        game.Skip(TimeSpan.FromDays(7));
        game.Pass(.2f);
        var mail = Assert.Single(OnServer(player => player.State.Mails), mail => mail.Title == "世界首领排名奖励");
        Assert.Contains("排名第1。", mail.Text);

        // The steps that he had reached and not taken: all but the first.
        var steps = BossRules.StepsOf(1).Skip(1).Where(step => step.hurtStage <= damage).SelectMany(step => ItemList.Parse(step.rewards));
        var sent = OnServer(player => player.State.Mails.Single(mail => mail.Title == "世界首领伤害奖励").Items);
        Assert.Equal(ItemList.Sum(steps), sent.Select(item => (item.Key, item.Value)));
    }

    [Fact]
    public void The_lairs_change_at_the_server_s_midnight_wherever_the_player_lives()
    {
        game.Skip(TimeSpan.FromHours(13));      // one o'clock on Thursday, while it is still Wednesday in most of the world
        game.LogInAgain();
        Assert.Equal(4, TimeHelper.Instance.GetWeekNum());
    }

    [Fact]
    public void The_chosen_lair_is_in_sight_when_the_page_opens_with_it()
    {
        game.Skip(TimeSpan.FromDays(4));      // Sunday, when most are open
        game.LogInAgain();
        var open = TableDataManager.GetAll<TableBossPersonCamp>().FindAll(PersonalBossModel.IsOpenToday);
        game.Do($"open {Personal} {open[^1].id}\nsleep 1\nshot boss-lair");
        game.Do($"click CampItemsScrollist/{open.Count - 1}\ntext {Personal}/BuffTip {open[^1].buffTip}");
    }

    [Fact]
    public void After_a_fight_the_lairs_lie_as_the_player_had_scrolled_them()
    {
        const string Next = "CampItemsScrollist/2";
        game.Skip(TimeSpan.FromDays(4));      // Sunday
        game.LogInAgain();
        game.Do("gm challenge tower 5");
        Enter(Lair, Personal);
        game.Do("drag CampItemsScrollist -600,0 0.4\nsleep 1.5");
        var place = Camera.PixelOf(Tour.Find(Next));
        // The chosen one is cut off by the screen's edge.
        game.Do($"drag 55,{place.Y:0} 0,0 0.1\ntext {Personal}/BuffTip 蓝\nclick {Personal}/ScrollList/0/btnCollege");
        Lose(Personal);
        Assert.Equal(place, Camera.PixelOf(Tour.Find(Next)));
    }

    [Fact]
    public void A_grade_unlocks_the_next_personal_boss_and_a_bought_ticket_pays_for_a_fight()
    {
        game.Do("gm challenge tower 5");
        game.Build(GameDefines.BuildingID_203);
        Enter(Lair, Personal);
        game.Do($"text {Personal}/ScrollList/1 上一难度通关A评分可解锁\nclick CampItemsScrollist/2\ntext ToastTipUI 未开启\nshot boss-personal-first");
        var firstLair = Camera.PixelOf(Tour.Find("CampItemsScrollist/0"));
        game.Do($"click CampItemsScrollist/1\ntext {Personal}/BuffTip 橙\nclick {Personal}/ScrollList/0/btnCollege\nfree\nshot boss-personal-battle");
        Win(Personal, "boss-graded");
        var result = Assert.Single(State.PersonalBoss.Results);
        Assert.Equal((4, result.Grade), (result.Camp, PersonalBossModel.Instance.GradeAt(4, 1)));

        game.Do($"sleep 1\ntext {Personal}/BuffTip 橙\nshot boss-personal");
        Assert.Equal(firstLair, Camera.PixelOf(Tour.Find("CampItemsScrollist/0")));
        game.Do($"click {Personal}/ScrollList/1/btnCollege\nfree\ngone btnSkip");
        Lose(Personal);

        // Only a stage that is won may be skipped.
        game.Do($"drag {Personal}/ScrollList 0,-200 0.3\nsleep 1\nclick {Personal}/ScrollList/0/btnCollege");
        Skip(Personal);
        game.Do("sleep 1");
        game.Do($"text {Personal}/freeTimes 0/3\nclick {Personal}/ScrollList/1/btnCollege\ntext ToastTipUI 挑战次数不足");

        long diamonds = Owned(Diamonds);
        game.Do($"click {Personal}/btnAdd\ntext MsgBoxUI 花费50钻石\nsleep 0.4\nclick MsgBoxUI/btnYes\ntext {Personal}/itemNum 1\nsleep 0.4");
        game.Do($"click {Personal}/ScrollList/1/btnCollege\nfree");
        Assert.Equal((diamonds - 50, 0), (Owned(Diamonds), Owned(BossRules.Ticket)));
        Lose(Personal);
        game.Do($"click {Personal}/btnMarket\nsleep 2\nshot boss-shop");
        Assert.False(IsOpen(Personal));
    }
}
