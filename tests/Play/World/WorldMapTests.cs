using System.Numerics;

namespace Yunfan.Tests;

public class WorldMapTests : WorldTest
{
    static int Home => World.GetSelfWorldPos();

    static NWCellVo CellAt(int point) =>
        Map.GetCellCoordByWorldPointID(point, out var cell) ? Map.pMapHelper.pData.GetCellVoByCellCoord(cell) : null;

    [Fact]
    public void The_map_lies_below_the_alliance_and_its_arrow_and_mini_map_lead_home()
    {
        EnterWorld();
        Assert.Equal(OnServer(static player => player.HomeId()), Home);
        Assert.NotNull(CellAt(Home).pCellItem);
        Assert.Equal(OnServer(static player => player.Realm.Anybody(World.GetAllDataByWorldPos(101017).pCharID).State.Name),
            CellAt(101017).pCellItem.Node.FindDeep("Name").Get<Label>().Text);
        game.Do("""
            shot world-home
            gone pharosIndicate
            pinch -30
            sleep .6
            shot world-far
            click miniMap/Chart
            wait pharosIndicate
            sleep .3
            shot world-middle
            """);
        Assert.Null(CellAt(Home).pCellItem);
        game.Do("""
            click pharosIndicate
            sleep 1.2
            gone pharosIndicate
            drag WorldCamera 300,-200 .3
            pinch 50
            sleep .6
            shot world-near
            """);
    }

    [Fact]
    public void The_power_of_all_teams_is_shown_and_rises_with_a_skill_of_the_alliance()
    {
        EnterWorld();
        int hero = PersonModel.Instance.GetFightData(0)[4].id;
        PersonSystem.Instance.SendPersonFight(0, 0, 4);
        PersonSystem.Instance.SendPersonFight(1, hero, 0);
        game.Pass(.2f);
        string before = TextOf("NWorldMainUI/StrengthValue");
        OnServer(static player =>
        {
            player.Give(AllianceRules.ContributionItem, 10_000);
            player.Alliance().Level = 10;
        });
        CampSystem.Instance.SendCampScienceLevelUp(1);
        game.Pass(.2f);
        Assert.NotEqual(before, TextOf("NWorldMainUI/StrengthValue"));
        Assert.True(OnServer(static player => player.TeamPower(1)) > 0);
        Assert.Equal($"{OnServer(static player => player.Power())}", TextOf("NWorldMainUI/StrengthValue"));
    }

    [Fact]
    public void A_fleet_that_the_city_has_opened_by_rising_is_free_as_soon_as_the_map_is_seen_again()
    {
        EnterWorld();
        game.Do("wait teamItem2/state_lock .1\nclick HeadBtn\nwait RoleInfoNewUI");
        Hear(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = TableNWorldBase.MainUI_team2_need });
        game.Do("leave RoleInfoNewUI/btn_return\nwait teamItem2/state_free 1");
    }

    [Fact]
    public void The_server_is_asked_for_the_view_when_it_leaves_the_last_box_and_every_ten_seconds()
    {
        EnterWorld();
        int asked = 0;
        EventManager.AddEventListener(EventName.EVENT_NWORLD_REFRESH_WORLD, () => asked++);
        int AskedAfterMoving(float way, float seconds = .2f)
        {
            Camera.AddPos(new(way, 0));
            game.Pass(seconds, frame: .1f);
            return Interlocked.Exchange(ref asked, 0);
        }

        Assert.Equal(0, AskedAfterMoving(-15));
        Assert.Equal(1, AskedAfterMoving(-15));
        Assert.Equal(1, AskedAfterMoving(0, 10));

        // The list of mines stops the asking. A battle takes the map away under it; the next map asks again.
        game.Do("open NWorldResUI 1 2\nwait NWorldResUI");
        Assert.Equal(0, AskedAfterMoving(0, 11));
        game.Do("gm battle begin 1011\nwait MatchThreeUI\ngm battle win\nwait btnConfirm 30\nclick btnConfirm\ngone MatchThreeUI\nsleep 1");
        GameStageManager.ChangeStage(EGameState.Camp);
        game.Pass(.5f);
        asked = 0;
        Assert.Equal(1, AskedAfterMoving(0, 10));
    }

    [Fact]
    public void After_a_look_at_a_strangers_home_the_page_comes_back_and_leads_to_the_city()
    {
        EnterWorld();
        Tap(102001);
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_CLICK_BUILDING, CellAt(102001));
        Map.JumpToHome(1);      // the arrow, pressed on the way there
        game.Pass(1);
        Assert.True(Engine.Camera.PixelOf(Tour.Find("NWorldMainUI/btnReturn")).Y > 0);
        game.Do("click NWorldMainUI/btnReturn\nwait MainUI");
        Assert.False(Map.pValid);
    }

    [Theory]
    [InlineData("btnFarm")]
    [InlineData("btnSearch")]
    [InlineData("teamItem1/btn")]       // it leads to the ship
    [InlineData("miniMap/Chart")]
    public void Whoever_taps_on_after_the_farms_button_comes_to_his_farm_and_opens_nothing_else(string button)
    {
        EnterWorld();
        SetOut(FreeMine().id);
        game.Skip(TimeSpan.FromSeconds(30));
        var place = Engine.Camera.PixelOf(Tour.Find($"NWorldMainUI/{button}"));
        game.Do("click NWorldMainUI/btnFarm\nsleep .1");
        for (int tap = 0; tap < 30 && UIManager.Instance.GetCurrentFocusPageName() == nameof(NWorldMainUI); tap++)
        {
            Pointer.Picture.Take();
            Pointer.Press(place);
            game.Pass(.05f);
            Pointer.Release(place);
            game.Pass(.05f);
        }
        game.Pass(.5f);
        Assert.Equal(nameof(NWorldFarmsUI), UIManager.Instance.GetCurrentFocusPageName());
        Assert.False(IsOpen(nameof(NWorldSearchUI)));
        Assert.InRange(Vector2.Distance(Camera.GetPos(), PlaceOf(Home)), 0, 1.1f);
    }

    [Fact]
    public void Whoever_drags_the_map_while_its_page_steps_aside_for_the_farm_comes_to_his_farm()
    {
        EnterWorld();
        game.Do("click NWorldMainUI/btnFarm\nsleep 1.05\ndrag 360,640 300,-300 .5\nwait NWorldFarmsUI\nsleep 1");
        Assert.InRange(Vector2.Distance(Camera.GetPos(), PlaceOf(Home)), 0, 5);
    }

    [Fact]
    public void Taps_on_the_map_and_on_its_page_open_what_they_name()
    {
        EnterWorld();
        (int Point, string Page)[] places =
        [
            (101017, nameof(OtherPlayerInfoUI)), (WorldRules.PointOf(1011), nameof(NWorldTradeWarUI)),
            (WorldRules.PointOf(2), nameof(NWorldSearchUI)),
        ];
        foreach (var (point, page) in places)
        {
            Tap(point);
            game.Do($"wait {page}\nshot world-tap-{point}\nclose {page}\nsleep .2");
        }
        (string Button, string Page)[] doors =
        [
            ("HeadBtn", nameof(RoleInfoNewUI)), ("LevelBtn", nameof(UplevelDesUI)), ("BtnChat", nameof(ChatUI)), ("btnAlliance", nameof(CampUI)),
            ("btnTrade", nameof(TradePortUINew)), ("teamItem1/btn", nameof(NWorldSearchUI)),
        ];
        foreach (var (button, page) in doors) game.Do($"click NWorldMainUI/{button}\nwait {page}\nsleep .3\nclose {page}\nsleep .2");
        game.Do("click DangerousIcon\ntext TipText 危险度\nshot world-danger\ngone TipBar 6");
        Tap(Home);
        game.Do("wait NWorldFarmsUI");
    }

    [Fact]
    public void Without_an_alliance_the_map_leads_to_the_choice_of_one_and_then_home()
    {
        game.EnterCity();
        game.Do("click tabAlliance\nwait CampJoinUI\nclose CampJoinUI\nwait NWorldMainUI/Chart 2\nshot world-homeless");
        game.Do("click btnRobbery\nwait CampJoinUI\nclose CampJoinUI\nclick btnFarm\nwait CampJoinUI");
        Assert.False(Map.pPlayerStayPos);
        game.Do("gm alliance join 2\nsleep .5");
        Assert.Equal(PlaceOf(Home), Camera.GetPos());
    }

    [Fact]
    public void Two_members_who_exchange_their_homes_are_both_shown()
    {
        EnterWorld();
        var (first, second) = (World.GetAllDataByWorldPos(101013).pCharID, World.GetAllDataByWorldPos(101017).pCharID);
        OnServer(player => (player.Alliance().Members[first].Place, player.Alliance().Members[second].Place) = (17, 13));
        game.Pass(10.2f, frame: .1f);
        Assert.Equal((second, first), (CellAt(101013).GetCampMemberAllData().pCharID, CellAt(101017).GetCampMemberAllData().pCharID));
    }

    [Fact]
    public void Nothing_of_an_account_is_left_for_the_next()
    {
        EnterWorld();
        var mine = FreeMine();
        SetOut(mine.id);
        FinishLeg();
        long line = FirstFleet.pLineID;
        NWorldSystem.Instance.SendCampManyResData([mine.id]);
        game.Pass(.1f);
        Assert.NotEmpty(World.CampResDataDic);

        GameLogic.Instance.OnReset(LogicWeight.ACCOUNT);
        Assert.All(World.MeCampQueuePosDataList, fleet => Assert.Equal(0, fleet.line_data.pLineID));
        Assert.Empty(World.CampResDataDic);
        Assert.False(NWModel.Instance.IsSelfLine(line));
        Assert.Null(World.GetAllDataByWorldPos(101017));
    }

    /// <summary>Looks at the middle of an empty sea, and has a stranger's march of four seconds for it.</summary>
    camp_line_data SeeStranger(int x1, int y1, int x2, int y2)
    {
        EnterWorld();
        Camera.SetPosXZ(default);
        game.Pass(.2f);
        NWModel.Instance.ClearLine();
        return new()
        {
            LineId = 9999, LineState = Line_State.LineStart, EndTime = 4000, MoveSpeed = 1000, CampId = 2,
            Startpos = new() { X = x1, Y = y1 }, ToPos = new() { X = x2, Y = y2 },
        };
    }

    [Theory]
    [InlineData(-20, -20, 20, 20)]      // straight up
    [InlineData(-20, 20, 20, -20)]      // straight across
    [InlineData(-30, -2, 30, 2)]
    public void A_strangers_march_shows_where_it_crosses_the_view_with_both_ends_outside(int x1, int y1, int x2, int y2)
    {
        var line = SeeStranger(x1, y1, x2, y2);
        NWModel.Instance.UpdateLineDataList([line]);
        (int, int) Shown() =>
            (Map.pMapHelper.pLineRoot.GetAllInChildren<NWLineItem>().Count, Map.pMapHelper.pLineRoot.GetAllInChildren<NWShipItem>().Count);

        game.Pass(.1f);
        Assert.Equal((1, 0), Shown());
        game.Pass(1.9f);
        Assert.Equal((1, 1), Shown());
        game.Pass(2.1f);
        Assert.Equal((0, 0), Shown());
    }

    [Fact]
    public void Of_two_names_that_would_lie_on_each_other_the_ships_is_hidden()
    {
        EnterWorld();
        game.Do("gm world ships 60\nsleep 1");
        int hidden = 0;
        for (int look = 0; look < 40; look++)
        {
            game.Pass(.25f, frame: .05f);
            var ships = Map.pMapHelper.pLineRoot.GetAllInChildren<NWShipItem>().Where(ship => ship._textName.Text != "").ToList();
            hidden += ships.Count(ship => ship._names.Alpha == 0);
            var places = Map.pMapHelper.pObj.GetAllInChildren<NWCellItem>().Select(cell => cell._textName).Where(name => name.Node.ActiveInScene);
            var names = ships.Where(ship => ship._names.Alpha == 1).Select(ship => ship._textName).Concat(places).ToList();
            foreach (var (i, name) in names.Index())
                Assert.DoesNotContain(names.Skip(i + 1), other => Overlap(name.Box.Corners(), other.Box.Corners()));
        }
        Assert.NotEqual(0, hidden);

        static bool Overlap(Vector2[] a, Vector2[] b) => a[0].X < b[2].X && b[0].X < a[2].X && a[0].Y < b[2].Y && b[0].Y < a[2].Y;
    }

    [Fact]
    public void A_strangers_ship_that_is_called_back_turns_where_it_is()
    {
        var line = SeeStranger(-2, 0, 2, 0);
        Vector3 Place() => Map.pMapHelper.pLineRoot.GetAllInChildren<NWShipItem>().Single().Node.LocalPosition;

        NWModel.Instance.UpdateLineDataList([line]);
        game.Pass(2);
        var before = Place();
        (line.LineState, line.EndTime) = (Line_State.LineBack, 6000);      // it had left long before it was first heard of
        NWModel.Instance.UpdateLineDataList([line]);
        game.Pass(.1f);
        Assert.InRange(Vector3.Distance(before, Place()), 0, 1);
    }

    [Fact]
    public void The_camera_stays_with_a_ship_that_was_tapped_on_a_slow_machine()
    {
        EnterWorld();
        SetOut(FreeMine().id);
        game.Pass(3);
        Map.FollowLineShip(FirstFleet.pLineID, 100, 100);
        game.Pass(1, frame: .25f);
        Assert.InRange(Vector2.Distance(NWModel.Instance.GetSelfLineByLineID(FirstFleet.pLineID).CalShipPos(Deadline.Now), Camera.GetPos()), 0, .5f);
    }

    [Fact]
    public void Testers_see_coordinates_and_cities_and_steer_the_camera()
    {
        EnterWorld();
        Map.pCityTestMode = true;
        var before = Camera.GetPos();
        game.Do("open NWorldUI\nclick btnTestDebug\nclick btnTestMove\nhold testPanelMove/node .3\nsleep 10.2\nshot world-debug");
        Assert.True(Camera.GetPos().Y > before.Y);
        Assert.NotNull(CellAt(Home).pCellItem.Node.GetInChildren<LCCityCtrl>());
        ((NWCellItem)CellAt(Home).pCellItem).SetHome(true);
        game.Do("wait HomePin\nshot world-pin");
        Map.pCityTestMode = false;
        game.Do("click NWorldUI/btnReturn\nwait MainUI");
    }

    [Fact]
    public void Testers_come_near_to_a_city_with_a_tap_and_away_again_with_a_double_tap()
    {
        EnterWorld();
        Map.pCityTestMode = true;
        float far = Map.GetCameraPosY();
        Tap(101017);
        game.Pass(2);
        Assert.True(Map.GetCameraPosY() < far);
        var place = Map.GetCamera().WorldToScreen(PlaceOf(101017));
        string tap = $"drag {place.X:0},{place.Y:0} 0,0 0.05\nsleep 0.1\n";
        game.Do(tap + tap + "sleep 2");
        Assert.Equal(far, Map.GetCameraPosY(), .1f);
    }

    [Fact]
    public void The_cells_that_came_and_have_not_gone_are_those_whose_picture_touches_the_screen()
    {
        EnterWorld();
        var (lens, dice, size, range) = (Map.GetCamera(), new Random(7), new Vector2(10, 5), new Vector2(10, 7));
        HashSet<Vector2Int> shown = [];
        WMapCtrl tracker = null;
        tracker = new(lens, size, range, () =>
        {
            Assert.All(tracker.GetThisRemoveRectCoordList(), rect => Assert.True(shown.Remove(rect)));
            Assert.All(tracker.GetThisAddRectCoordList(), rect => Assert.True(shown.Add(rect)));
        });
        var everywhere = Enumerable.Range(0, 61 * 61).Select(i => new Vector2Int(i % 61 - 30, i / 61 - 30)).Where(r => (r.x + r.y) % 2 == 0).ToList();
        for (int view = 0; view < 1500; view++)
        {
            Camera.SetZoomExceptLimit(8 + 32 * dice.NextSingle());
            var middle = (new Vector2(dice.NextSingle(), dice.NextSingle()) - new Vector2(.5f)) * (view % 2 == 0 ? 60 : 6);
            tracker.UpdateMap(false, middle);
            var reach = (Camera.GetCurrentBorderWorldSize() + range) / 2;
            Assert.True(shown.SetEquals(everywhere.Where(rect => Vector2.LessThanOrEqualAll(Vector2.Abs(size / 2 * rect - middle), reach))),
                $"view {view}");
        }
    }
}
