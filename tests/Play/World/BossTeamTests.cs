namespace Yunfan.Tests;

public class BossTeamTests : HomeTest
{
    const int TeamGift = 102103;

    static List<PersonVo> Heroes => PersonModel.Instance.GetFightData(0);
    long Stamina => OnServer(static player => player.Money(MONEY_TYPE.CampPower));

    void PassSeconds(int seconds)
    {
        for (int i = 0; i < seconds; i += 5) Skip(5 / 60.0);
    }

    void Found(int boss = 1)
    {
        Requests.SendCampCreateTeam(0, Line_move_type.MoveTeamBoss, boss, true, Heroes, boss);
        game.Pass(.1f);
    }

    [Fact]
    public void A_founded_team_fills_fights_and_pays_once()
    {
        EnterWorld(heroLevel: 30);
        game.Do("click NWorldMainUI/btnSearch\nclick NWorldSearchUI/btnSearch\ntext NWorldTeamWarInfoUI/timer 等待队员加入\nsleep 0.3\nshot team-alone");
        game.Do("click NWorldTeamWarInfoUI/btnClose\ntext teamItem1/ing_stage 组队\nsleep .3\nshot team-fleet\nclick teamItem1/btn");
        PassSeconds(15);
        game.Do("click members/btn\nsleep 0.2\nshot team-four");
        Assert.Equal((4, 80), (World.pTeamData.user_datas.Count, Stamina));
        game.Do("hold NWorldTeamWarInfoUI/heroes 1\nwait PersonFunctionUI2022");
        PassSeconds(20);
        game.Do("""
            sleep .5
            click PersonFunctionUI2022/BtnReturn
            text NWorldSearchUI/btnSearch 领取奖励
            wait NWorldMainUI/searchRedPoint
            click NWorldSearchUI/btnSearch
            wait CommonItemRewardUI
            close CommonItemRewardUI
            gone NWorldMainUI/searchRedPoint
            text NWorldSearchUI/btnSearch 组队
            text NWorldSearchUI/cost 20
            text panel3_surplusCount 2/3
            """);
        Assert.True(World.IsFleetFree(0));
        Requests.cm_camp_get_level_boss_reward();
        game.Step();
        Assert.Equal((5, 0), OnServer(static player => (player.Count(TeamGift), player.Realm.State.BossTeams.Count)));
        Assert.Contains(OnServer(static player => player.State.Alliance.Gifts), static gift => gift is { Name: "云端旅人", Value: 1 });
    }

    [Fact]
    public void A_waiting_reward_is_shown_with_the_boss_who_left_it()
    {
        EnterWorld(heroLevel: 60);
        Found(boss: 2);
        PassSeconds(40);
        game.Do("text NWorldSearchUI/btnSearch 领取奖励");
        Assert.Equal(1, UIManager.Instance.GetUIPage<NWorldSearchUI>().view.panel3_tabType.GetTabIndex());
    }

    [Fact]
    public void A_team_that_is_too_weak_gets_its_consolation()
    {
        game.EnterCity();
        game.Do("gm hero team 1\ngm alliance join 1\nsleep 0.1");
        Found();
        OnServer(static player => player.BossTeam().StartsAt = player.Realm.Clock.Now);      // before anybody has come
        PassSeconds(5);
        Assert.False(OnServer(static player => player.BossTeam().HasWon));
        Assert.Equal(Coins, Assert.Single(World.pTeamData.items).id);
    }

    [Fact]
    public void Helping_is_free_and_its_half_waits_over_a_login()
    {
        EnterWorld(heroLevel: 30);
        game.Do("click btnTeamHelp\nwait btnJoin\nsleep 0.3\nshot team-help\nclick btnJoin\nwait NWorldTeamWarInfoUI");
        game.Do("leave NWorldTeamWarInfoUI/btnClose\nenter NWorldMainUI/btnSearch NWorldSearchUI\ntext NWorldSearchUI/rewards x40");
        PassSeconds(30);
        game.LogInAgain();
        Assert.Equal(2, World.pTeamData.items.Find(static item => item.id == TeamGift).num);
        Assert.Equal((100, 1), (Stamina, CampModel.Instance.CampUserInfo.day_help_team_num));
    }

    [Fact]
    public void An_invitation_comes_or_pulls_in_who_has_chosen_a_team_for_it()
    {
        EnterWorld(heroLevel: 30);
        Skip(1);
        game.Do("""
            gm invite mass
            click MassAttack/Btn
            click BossInvitation/btn
            sleep 0.1
            shot team-invitation
            click BossInvitation/btnConfirm
            text NWorldSearchUI/btnSearch 组队
            gone CampUI
            click NWorldSearchUI/btn_close
            gone BossInvitation/btn
            click btnTeamHelp
            click btnSetUp
            sleep 0.4
            shot team-auto
            click NWorldTeamHelpSetUI/btnStart
            gone NWorldTeamHelpSetUI
            gm invite boss
            sleep 0.1
            """);
        PassSeconds(5);
        Assert.NotNull(World.pTeamData.Own);
    }

    [Fact]
    public void Automatic_help_says_that_it_is_on_and_can_be_switched_off()
    {
        EnterWorld(heroLevel: 30);
        game.Do("click btnTeamHelp\nclick btnSetUp\ngone btnOff\nclick NWorldTeamHelpSetUI/btnStart\ntext btnSetUp 开");
        game.LogInAgain();
        game.Do($"""
            {AllianceTab}
            click btnTeamHelp
            click btnSetUp
            text NWorldTeamHelpSetUI/state 第一队
            sleep .4
            shot team-auto-on
            click btnOff
            gone btnOff
            gm invite boss
            sleep .1
            """);
        Assert.Null(World.pTeamData);
        game.LogInAgain();
        Assert.Equal(FarmRules.NoHelpingTeam, CampModel.Instance.CampUserInfo.is_auto_enter_team);
    }

    [Fact]
    public void Who_still_has_a_reward_to_collect_is_led_to_it_before_he_joins_another_team()
    {
        EnterWorld(heroLevel: 30);
        Found();
        PassSeconds(35);
        game.Do("""
            click NWorldSearchUI/btn_close
            click btnTeamHelp
            wait btnJoin
            click NWorldTeamHelpUI/btnJoin
            text NWorldSearchUI/btnSearch 领取奖励
            """);
    }

    [Fact]
    public void A_hero_is_in_one_place_and_leaving_gives_everything_back()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1\nsleep 0.1");
        int Marches()
        {
            Requests.SendCampStartMoveLine(2101001, Line_move_type.MoveRes, 0, Heroes);
            game.Pass(.1f);
            return OnServer(static player => player.MarchesOf().Count());
        }

        Found();
        Found();
        Assert.Equal((0, 80), (Marches(), Stamina));
        Assert.Equal(Line_State.LineBeforStart, World.GetPersonLineState(Heroes[0].id));
        game.Do("click NWorldTeamWarInfoUI/btnExit\nsleep 0.1");
        Assert.Equal((null, 100, 3), (World.pTeamData, Stamina, World.GetTeamBossState()));

        Assert.Equal(1, Marches());
        Found();
        Assert.Null(World.pTeamData);
    }

    [Fact]
    public void Who_founds_a_team_is_told_what_is_in_its_way()
    {
        EnterWorld(heroLevel: 30);
        int sailor = OnServer(static player =>
        {
            player.State.Level = TableNWorldBase.MainUI_team2_need;
            return player.Seat(1, 0, player.GiveHero(1001, level: 30).Id).ObjId;
        });
        game.LogInAgain();
        SetOut(FreeMine().id, team: 1);
        Refused("第一队里有勇士正在出海", sailor);
        OnServer(static player => player.MarchesOf().Single().State = Line_State.LineReward);
        Refused("请先领取船队带回的奖励", sailor);

        // The second fleet's load does not keep the first one's heroes.
        SetOut(FreeMine().id);
        Refused("第一队已经出征了", Heroes[0].id);

        void Refused(string why, int hero)
        {
            Requests.SendCampCreateTeam(0, Line_move_type.MoveTeamBoss, 1, true, [PersonModel.Instance.GetPerson(hero)], 1);
            game.Do($"text ToastTipUI {why}");
        }
    }

    [Fact]
    public void A_new_crew_does_not_sail_with_a_fleet_that_is_still_at_sea()
    {
        game.EnterCity();
        game.Do("gm alliance join 1\ngm hero team 30\nsleep .1");
        OnServer(static player =>
        {
            player.State.Level = TableNWorldBase.MainUI_team2_need;
            player.Seat(1, 0, player.GiveHero(1001, level: 30).Id);
        });
        game.LogInAgain();
        SetOut(FreeMine().id);
        game.Do($"gm hero team 30\n{AllianceTab}\nclick btnTeamHelp\nclick btnJoin\nwait NWorldTeamWarInfoUI");
        Assert.Equal(2, World.pTeamData.Own.pos);
    }
}
