using System.Numerics;

namespace Yunfan.Tests;

public sealed class ChapterMapTests : SeaPlay
{
    const string Door = "click btnWorldMap\nwait SeaWorldMapUI\nsleep .6\nclick btnOverview\nwait SeaChapterMainUI";

    static SCMgr Map => SCMgr.Instance;
    static MapDragCtrl Camera => Map.pMapDragCtrl;
    static int Coin => MoneyItems.ItemOf(MONEY_TYPE.IslandQuick);

    void OpenMap()
    {
        SailOut();
        game.Do($"{Door}\nsleep 1.2");
    }

    static Vector2 PlaceOf(int point) =>
        Map.pMapHelper.GetCellCoordByWorldPointID(point, out var cell) ? Map.pMapHelper.LocalPosOf(cell) : throw new ArgumentException($"{point}");

    /// <summary>The camera stays over the middle of the route.</summary>
    static Vector2 RouteAt(int chapter) => PlaceOf(SCDefines.ChapterPoint(chapter)) with { X = 0 };

    void Touch(Vector2 place, float then = .6f)
    {
        var pixel = Camera.pCamera.WorldToScreen(place);
        Pointer.Press(pixel);
        game.Pass(.04f);
        Pointer.Release(pixel);
        game.Pass(then);
    }

    void Visit(int point)
    {
        Camera.SetPosXZ(PlaceOf(point));
        game.Pass(.2f);
        Touch(PlaceOf(point));
    }

    static string CardTitle => UIManager.Instance.GetUIPage<SeaChapterEntryUI>().view.textTitle1.Text;

    [Fact]
    public void Of_three_chapters_tapped_before_any_answer_the_last_one_opens_and_can_be_swept()
    {
        Begin(chapter: 5, beaten: 3);
        var answers = new Tap(GAME.G_SMIslandShowChapterInfo, sm_island_show_chapter_event.Parser, SeaSystem.Instance) { Holds = true };
        OpenMap();
        Assert.Equal(RouteAt(5), Camera.GetPos());
        game.Shoot("chapters-current");

        Pointer.Press(new(Screen.Width / 2, Screen.Height * .3f));
        for (int step = 1; step <= 10; step++)
        {
            Pointer.Move(new(Screen.Width / 2, Screen.Height * (.3f + .04f * step)));
            game.Pass(.04f);
        }
        Pointer.Release(new(Screen.Width / 2, Screen.Height * .7f));
        game.Pass(.2f);
        Assert.InRange(Vector2.Distance(RouteAt(5), Camera.GetPos()), 6, 40);
        Assert.False(IsOpen(nameof(SeaChapterEntryUI)));

        Camera.Stay();
        Camera.SetPosXZ(new(0, PlaceOf(SCDefines.ChapterPoint(2)).Y));
        game.Pass(.2f);
        foreach (int chapter in new[] { 3, 1, 2 }) Touch(PlaceOf(SCDefines.ChapterPoint(chapter)), then: .3f);
        answers.Release();
        game.Pass(.6f);
        Assert.Equal("第2海域", CardTitle);
        game.Shoot("chapters-sweep");

        long coins = Owned(Coin);
        game.DoubleTap("btnWipeDown");
        game.Do("wait CommonItemRewardUI\nsleep 1.5\nleave CommonItemRewardUI/bg_return\ngone CommonItemRewardUI");
        Assert.Equal(coins - 1, Owned(Coin));
        Assert.Equal($"次数：{coins - 1}", UIManager.Instance.GetUIPage<SeaChapterEntryUI>().view.textWipDownCount.Text);

        OnServer(player =>
        {
            player.Pay(Coin, player.Count(Coin));
            return 0;
        });
        game.Do("sleep .3\nclick btnWipeDown\nwait MarketBuyUI");
    }

    [Fact]
    public void A_chapter_ahead_stays_shut_and_the_current_one_leads_back_to_the_sea()
    {
        Begin(chapter: 2, beaten: 3);
        game.Do("gm island fog 1\ngm island fog 2\ngm island fog 3\ngm island fog 0 1");
        OpenMap();
        game.Shoot("chapters-near");
        Camera.SetZoom(Camera.GetZoomRange().Y);
        Visit(SCDefines.ChapterPoint(3));
        game.Shoot("chapters-far");
        Touch(PlaceOf(SCDefines.ChapterPoint(4)));
        Assert.Equal(nameof(SeaChapterMainUI), UIManager.Instance.GetCurrentFocusPage().ID);

        foreach (int point in new[] { 401001, 402001, SCDefines.ChapterPoint(1) })
        {
            Visit(point);
            game.Do("click SeaChapterEventOprUI/btnClose\ngone SeaChapterEventOprUI");
        }
        Visit(SCDefines.ChapterPoint(2));
        game.Shoot("chapters-card");
        game.Do("click btnGo\ngone SeaChapterMainUI\nsleep 1");
        Assert.Equal(nameof(SeaMainUI), UIManager.Instance.GetCurrentFocusPage().ID);
        Assert.Null(Map);
        game.Do("sail\nwait SeaBattleUI");
    }

    [Fact]
    public void A_cleared_area_leaves_a_boss_who_is_fought_from_the_map()
    {
        Begin(chapter: 3, beaten: 7);
        SailOut();
        BeatNearestIsland();
        var boss = Assert.Single(Model.pChapterEventDic.Values, fog => fog.event_type == fog_eventType.FogEventBoss);
        Assert.Equal(1, boss.event_data[1]);

        game.LogInAgain();
        SailOut();
        // What the player opens before the offer of the next area comes stays on top.
        game.Do($"{Door}\nclick SeaChapterMainUI/btnRevenue\nsleep 1");
        Assert.Equal(nameof(SeaChapterRevenueUI), UIManager.Instance.GetCurrentFocusPageName());
        game.Do($"leave SeaChapterRevenueUI/btn_Close\nleave SeaChapterMainUI/btnReturn\n{Door}\nsleep 1.2");
        // That area is won, and waits only for the player's level: it names no price.
        game.Do("text textOffer 级后才能前往\nshot chapters-waiting\ngone btnOpenArea1");
        game.Do("click SeaChapterOpenAreaUI/btnClose\ngone SeaChapterOpenAreaUI");
        Assert.Equal(3, Model.pCurChapter);
        game.Do("gm island fog 3\nsleep .3");
        Visit(SCDefines.ChapterPoint(3));
        game.Do("click SeaChapterEventOprUI/btnClose\ngone SeaChapterEventOprUI");
        game.Do("click SeaChapterMainUI/btnBoss\nsleep 1.2");
        Touch(PlaceOf(SCDefines.BossPoint(1)));
        game.Do("click btnChallenge\nsleep 1");
        if (IsOpen(nameof(SeaBattleUI))) game.Do("click btnFight");
        game.Do("wait MatchThreeUI");
        Assert.Null(Map);
        Assert.False(GameNode.m_CityRoot.Active);
        WinAtOnce();
        Assert.True(GameNode.m_CityRoot.Active);
        Assert.DoesNotContain(boss.fog_event_id, Model.pChapterEventDic.Keys);
    }

    [Fact]
    public void The_chest_of_a_cleared_chapter_holds_the_player_until_he_takes_it()
    {
        Begin(chapter: 3);
        OpenMap();
        Camera.SetPosXZ(PlaceOf(SCDefines.ChapterPoint(2)));
        game.Pass(.2f);
        var chest = Map.ChapterItem(2)._btnChapterDoneAward.Node;
        Touch(chest.ToWorld(default));
        game.Shoot("chapters-chest");
        Touch(Camera.GetPos() + new Vector2(0, -14));
        game.Do("sleep .5\nclick btnGetAllReward\nwait CommonItemRewardUI\nsleep 2\nleave CommonItemRewardUI/bg_return\ngone SeaChapterPassUI");
        Assert.Empty(Model.ChestsLeftIn(2));
        Assert.False(chest.Active);
    }

    [Fact]
    public void An_unanswered_claim_lets_the_player_go_and_the_map_moves_on_to_the_current_chapter()
    {
        Begin(chapter: 3);
        _ = new Tap(GAME.G_SMIslandGetChapterReward, sm_island_get_chapter_reward.Parser, SeaSystem.Instance) { Holds = true };
        OpenMap();
        Camera.SetPosXZ(PlaceOf(SCDefines.ChapterPoint(2)));
        game.Pass(.2f);
        UIManager.Instance.OpenPage(nameof(SeaChapterPassUI), new SeaChapterPassUI.SeaChapterPassUIParam(2, pJumpToCurrentChapterWhenExit: true));
        game.Do("click btnGetAllReward\nsleep .3\nwait tapHint\nclick SeaChapterPassUI/bg_return\ngone SeaChapterPassUI\nsleep 2.6");
        Assert.Equal(RouteAt(3), Camera.GetPos());
    }

    [Fact]
    public void An_area_that_was_added_after_the_last_victory_is_bought_and_its_mist_clears()
    {
        Begin(chapter: 4);
        OnServer(player => player.State.Sea.Chapter = 3);
        game.LogInAgain();
        OpenMap();
        Assert.Equal(2, Map.pCurSelectedAreaMist);
        game.Shoot("chapters-offer");
        int gold = MoneyItems.ItemOf(MONEY_TYPE.Gold);
        OnServer(player =>
        {
            player.Give([(gold, 100)]);
            return 0;
        });
        long before = Owned(gold);
        game.Do("sleep .2\nclick btnOpenArea2\ngone SeaChapterOpenAreaUI\nsleep 1.3");
        Assert.Equal((4, before - 100), (Model.pCurChapter, Owned(gold)));
        Assert.Equal((false, true), (Map.GetMistItemById(2).Node.Active, Map.GetMistItemById(3).Node.Active));
    }

    [Fact]
    public void A_chapter_that_was_added_to_an_open_area_is_there_at_the_next_login()
    {
        Begin(chapter: 3);
        OnServer(player => player.State.Sea.Chapter = 2);
        game.LogInAgain();
        Assert.Equal(3, Model.pCurChapter);
    }

    [Fact]
    public void The_first_challenger_waits_for_the_first_chapter_to_be_cleared()
    {
        Begin(beaten: 5);
        game.Do("gm island fog 3\nsleep .3");
        Assert.Equal(1, Assert.Single(Model.pChapterEventDic.Values).event_data[1]);
    }

    [Theory, InlineData(1), InlineData(3)]
    public void The_march_between_chapters_ends_by_itself(int chapter)
    {
        Begin(chapter);
        SailOut();
        game.Do("open SeaChapterMarchUI\nsleep 1.6\nshot chapters-march\ngone SeaChapterMarchUI 8\nsleep 2");
        AwaitStage(LCMgr.E_LCStage.sea);
    }
}
