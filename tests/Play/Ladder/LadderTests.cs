using static Yunfan.Game.PvpRankDefines;

namespace Yunfan.Tests;

/// <summary>The ladder outside of its matches: formations, rewards, the ranking and the seasons.</summary>
public sealed class LadderTests : PlayTest
{
    const string Editor = "PvpRankUI/pageFormation";

    static PvpRankModel Model => PvpRankModel.Instance;
    static PvpRankSystem Requests => PvpRankSystem.Instance;

    public LadderTests()
    {
        game.EnterCity();
        game.Do("gm hero team 20\nsleep 4\nopen PvpRankUI\nsleep 0.6");
    }

    List<int> Lineup() => OnServer(p => p.LadderTeam().ConvertAll(hero => hero.Id));

    [Fact]
    public void Client_and_server_know_the_same_formations_and_the_same_turn_time()
    {
        var config = PvpRankConfig.Instance.pBasicConfig;
        Assert.Equal(LadderRules.Formations, config.pFormationList);
        Assert.Equal(LadderRules.TurnSeconds, config.pPvpInfo.pTurnTime);
        Assert.All(LadderRules.Formations, id => Assert.Equal(HeroRules.TeamSize, BattleTables.Formation(id).Places.Count));
    }

    [Fact]
    public void Two_heroes_change_places_and_stand_there_after_the_next_login()
    {
        var team = Lineup();
        game.Do($"""
            shot ladder-home
            click PvpRankUI/btnFormation
            sleep 0.7
            shot ladder-formation-1
            click {Editor}/Tab2
            sleep 0.6
            shot ladder-formation-3
            click {Editor}/Tab1
            sleep 0.6
            drag {Editor}/Hero0 -140,-184 0.4
            sleep 0.4
            shot ladder-formation-2
            click {Editor}/btnSaveFormation
            text MsgBoxUI 是否更换出战阵型2
            click MsgBoxUI/btnNo
            sleep 0.4
            """);
        Assert.Equal(team, Lineup());
        game.Do($"click {Editor}/btnSaveFormation\nclick MsgBoxUI/btnYes\nsleep 0.5");
        Assert.Equal([team[3], team[1], team[2], team[0], team[4]], Lineup());
        Assert.Equal((12, false), (OnServer(p => p.LadderFormation()), Model.IsFormationDirty()));

        game.LogInAgain();
        Assert.Equal(1, Model.pCurFormationFormationIndex);
        Assert.Equal([3, 1, 2, 0, 4], Model.GetFormationVoByFormationIndex(0, 1).GetData().WaiterPos);
    }

    [Fact]
    public void An_empty_team_is_sent_to_be_filled_and_a_short_one_is_asked_about()
    {
        const int LevelOfSecondTeam = 35;
        OnServer(p => p.State.Level = LevelOfSecondTeam);
        game.LogInAgain();
        game.Do($"""
            open PvpRankUI
            click PvpRankUI/btnFormation
            sleep 0.7
            click {Editor}/btnClose
            sleep 0.4
            click PvpRankUI/btnFormation
            sleep 0.7
            click {Editor}/teamListDropDown/Bar
            sleep 0.4
            shot ladder-teams-list
            click {Editor}/ChoiceText#2
            sleep 0.5
            click {Editor}/btnSaveFormation
            text MsgBoxUI 队伍未满 5 人
            click MsgBoxUI/btnYes
            sleep 0.6
            click PvpRankUI/btnSearch
            text MsgBoxUI 没有可上阵勇士
            click MsgBoxUI/btnYes
            sleep 0.8
            click {Editor}/Place1
            wait PersonUI
            sleep 0.6
            shot ladder-fill-team
            """);
        int hero = OnServer(p => p.GiveHero(1001).Id);
        PersonSystem.Instance.SendPersonFight(1, hero, 0);
        game.Do($"""
            sleep 0.5
            click PersonUI/btnReturn
            sleep 0.8
            drag {Editor}/Hero0 -140,-184 0.4
            sleep 0.4
            shot ladder-one-hero
            click {Editor}/btnSaveFormation
            click MsgBoxUI/btnYes
            sleep 0.6
            click PvpRankUI/btnSearch
            text MsgBoxUI 是否要继续匹配
            """);
        Assert.Equal([hero], Lineup());
    }

    [Fact]
    public void An_unsound_formation_is_not_saved()
    {
        (int Use, int Team, int Formation, int[] Order)[] wrong =
        [
            (0, 0, 11, [0, 0, 1, 2, 3]), (0, 0, 11, [0, 1, 2, 3, 5]), (0, 0, 11, [3, 2, 1, 0]), (0, 0, 8, [4, 3, 2, 1, 0]),
            (0, 9, 11, [4, 3, 2, 1, 0]), (0, -1, 11, [4, 3, 2, 1, 0]), (1, 0, 11, [4, 3, 2, 1, 0]),
        ];
        foreach (var (use, team, formation, order) in wrong)
            ProtocolHandler.GetInstance().SendMsg(GAME.G_CMWaiterSetTeamFormation, new cm_waiter_set_team_formation
            {
                UseIndex = use, Formations = { new team_formation_data { TeamId = team, Formation = formation, WaiterPos = { order } } },
            });
        game.Step();
        Assert.Empty(OnServer(p => p.State.Ladder.Formations));
    }

    [Fact]
    public void A_grades_reward_is_claimed_once_when_it_is_reached()
    {
        long Coins() => Owned(ArenaRules.Coin);
        Requests.RequestGetGradeReward(1);
        game.Do("""
            gm ladder points 930
            wait PvpRankUI/objSeasonAwardRedPoint
            text PvpRankUI 再获得70积分可提升至帆船2
            click PvpRankUI/btnSeasonAward
            sleep 0.6
            shot ladder-season-awards
            click PvpRankSeasonAwardUI/Tab1
            sleep 0.5
            click PvpRankSeasonAwardUI/list2/1/btnGet
            wait CommonItemRewardUI
            close CommonItemRewardUI
            wait PvpRankSeasonAwardUI/list2/1/objGettedFlag
            sleep 0.5
            shot ladder-grade-awards
            """);
        foreach (int index in new[] { 2, 4, 0, -1, 65 }) Requests.RequestGetGradeReward(index);
        game.Step();
        Assert.Equal(160, Coins());

        foreach (int index in new[] { 1, 3 }) Requests.RequestGetGradeReward(index);
        game.Do("gone PvpRankUI/objSeasonAwardRedPoint");
    }

    [Fact]
    public void The_ranking_is_fetched_in_blocks_as_it_scrolls()
    {
        game.Do("gm ladder points 500\nclick PvpRankUI/btnRank\nsleep 0.8\nshot ladder-ranking");
        var (all, names) = (Model.GetRanking(E_ZoneType.globalZone), OnServer(p => p.Realm.LadderRanking().ConvertAll(one => one.State.Name)));
        Assert.Equal((names[19], null, names.IndexOf("云端旅人") + 1), (all[20].Name, all[21], all.SelfRank));

        UIManager.Instance.GetUIPage<PvpRankRankListUI>().view.list.JumpToIndex(24);
        game.Do($"text PvpRankRankListUI/list {names[24]}\nclick PvpRankRankListUI/Tab1\nsleep 0.6\nshot ladder-region");
        var region = Model.GetRanking(E_ZoneType.localZone);
        Assert.All(Enumerable.Range(1, region.Count), place => Assert.Equal(Model.pBaseDataVo.pCityName, region[place].CityName));
    }

    [Fact]
    public void A_season_closes_pays_by_place_and_begins_anew()
    {
        game.Do("gm ladder points 6000\nsleep 0.2\nshot ladder-top\nclick PvpRankUI/btnTips\nsleep 0.5\nshot ladder-rules\nclose PvpRankIntroduceUI");
        Requests.RequestGetGradeReward(1);
        game.Do("wait CommonItemRewardUI\nclose CommonItemRewardUI");
        game.Skip(TimeSpan.FromMilliseconds(OnServer(p => p.Realm.LadderClosesAt() - p.Realm.Clock.Now)));
        game.Do("sleep 0.5\nclick PvpRankUI/btnSearch\ntext ToastTipUI 赛季正在结算\nshot ladder-closed");
        Requests.RequestStartMatch(battle_match.BattleLadder);
        game.Skip(TimeSpan.FromMinutes(59.95));
        game.Do("click PvpRankUI/btnRank\ntext PvpRankUI 第2赛季\nwait PvpRankUI/btnSearch/Open\ntext PvpRankRankListUI/selfRankItem ---");

        var data = Model.pBaseDataVo;
        Assert.Equal((new(1, 0), 0, 8, false), (data.Standing, data.SeasonBest.Grade, data.Best.Grade, data.IsLadderRewardGetted(1)));
        Assert.Equal(["天梯段位奖励", "赛季第1名"], OnServer(p => p.State.Mails.Where(mail => mail.From == "天梯赛").Select(mail => mail.Title).ToList()));
        Assert.False(OnServer(p => p.IsFighting()));
    }

    [Fact]
    public void With_the_testers_mock_the_pages_show_and_keep_what_no_server_has_said()
    {
        Model.pServerMock = PvpRankSystem.Instance.pTestMissServerProtoc = true;
        Model.pServerMockBaseInfoData.GradeLevel = 5;
        Model.ServerMockUpdateBaseInfo();
        game.Do($"text PvpRankUI 战舰\nclick PvpRankUI/btnFormation\nsleep 0.7\nclick {Editor}/Tab1\nsleep 0.6");
        game.Do($"drag {Editor}/Hero0 -140,-184 0.4\nsleep 0.4\nclick {Editor}/btnSaveFormation\nclick MsgBoxUI/btnYes\nsleep 0.5");
        var formation = Model.GetFormationVoByFormationIndex(0, 1);
        Assert.Equal((1, 3, false), (Model.pCurFormationFormationIndex, formation.GetWaiterPosByIndex(0), formation.pDirty));

        Model.ServerMockUpdateTeamFormation();
        Assert.Equal((0, 0), (Model.pCurFormationFormationIndex, Model.GetFormationVoByFormationIndex(0, 1).GetWaiterPosByIndex(0)));
    }

    [Fact]
    public void The_main_screen_leads_to_the_ladder_the_hub_to_the_arena_and_both_lead_back()
    {
        game.Do("""
            click PvpRankUI/FriendTab
            gone PvpRankUI/pageFriend 0.1
            click PvpRankUI/btnFormation
            sleep 0.7
            click PvpRankUI/teamListDropDown/Bar
            sleep 0.4
            click PvpRankUI/ChoiceText#2
            text ToastTipUI 城市20级解锁
            close PvpRankUI
            open PvpSettleUI
            sleep 0.5
            shot ladder-settle
            click PvpSettleUI/btn_return
            sleep 0.5
            click MainUI/openBtn
            sleep 0.5
            click MainUI/scrollList/2
            sleep 0.6
            click PvpRankUI/btn_return
            sleep 0.6
            click tabChallenges
            wait WaitanUI
            sleep 1
            drag WaitanUI/Sea -340,0 0.3
            sleep 1
            click WaitanUI/building1
            sleep 0.6
            click PvpArenaUI/btnShop
            sleep 0.8
            shot arena-market
            close ActivityGiftList2022
            sleep 0.6
            click PvpArenaUI/BtnReturn
            wait WaitanUI
            """);
    }

    [Fact]
    public void The_next_account_finds_nothing_of_this_one()
    {
        game.Do("gm ladder points 930\ngm arena place 5\nopen PvpArenaUI\nopen RankListUI\nclick RankListUI/btnWorship\nsleep 0.2");
        Model.GetFormationVoByFormationIndex(0, 0).Swap(0, 1);
        AccountSystem.Instance.OnLogout(isInGame: true);
        Assert.Equal((new(1, 0), false), (Model.pBaseDataVo.Standing, Model.IsFormationDirty()));
        Assert.Equal((ArenaRules.NoRoom, 0), (PvpArenaConfig.Instance.curFightPos, PvpArenaConfig.Instance.fightList.Count));
        Assert.False(RankListModel.Instance.isGetMoBaiReward(SORT_TYPE.Power));
    }

    [Theory]
    [InlineData(-5, 1, 0, 0), InlineData(399, 1, 3, 99), InlineData(400, 2, 0, 0), InlineData(3750, 8, 1, 50), InlineData(99999, 8, 50, 99)]
    public void Points_fill_stars_and_grades(int points, int grade, int star, int exp)
    {
        var standing = LadderStanding.At(points);
        Assert.Equal(new(grade, star, exp), standing);
        Assert.Equal(standing, LadderStanding.At(standing.Points));
    }
}
