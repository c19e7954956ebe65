namespace Yunfan.Tests;

public class RaidTests : HomeTest
{
    const string WinTheBattle = """
        free
        wait btnElementEdgePanel
        shot raid-battle
        gm battle win
        wait MatchThreeResultUI 20
        sleep 2
        shot raid-result
        click MatchThreeResultUI/btnConfirm
        """;

    WorldShare Saved => OnServer(static player => player.State.World);

    [Fact]
    public void A_raid_wins_coins_and_a_plot_and_leaves_a_report_that_replays()
    {
        EnterWorld(heroLevel: 30);
        OnServer(static player => player.Give(MONEY_TYPE.Gold, 100));
        game.Do("click btnRobbery\nsleep 0.4\nshot raid-radar");
        game.Do("click NWorldRobUI/btnSearch\nsleep 0.7\nshot raid-scanning\nclick NWorldRobUI/btnSearch");
        Wait(1.5f);
        var scan = World.NWorldRobInfoVo;
        Wait(2);
        Assert.Same(scan, World.NWorldRobInfoVo);      // the second press has asked nothing
        Assert.Equal(5, scan.fight_users.Count);
        Assert.DoesNotContain(scan.fight_users, static target => target.camp_id == 1);
        Assert.Equal(scan.fight_users.OrderBy(static target => target.power), scan.fight_users);      // the lesson's hand points at the first

        long coins = Owned(Coins);
        game.Do($"""
            shot raid-targets
            click enemyItems/btn
            click btnUpFight
            text upFight_curNum 5
            shot raid-target
            hold enemy/personList 1
            wait PersonFunctionUI2022
            sleep 0.4
            shot raid-guard-hero
            click PersonFunctionUI2022/BtnReturn
            gone PersonFunctionUI2022
            open NWorldFarmWarEnemyDefendInfoUI
            text NWorldFarmWarEnemyDefendInfoUI/name {scan.fight_users[0].name}
            sleep 0.3
            shot raid-guards
            click NWorldFarmWarEnemyDefendInfoUI/btnClose
            click NWorldRobInfoUI/btnFight
            {WinTheBattle}
            wait NWorldFarmWarResultPopUI
            sleep 0.5
            shot raid-plot-won
            click NWorldFarmWarResultPopUI/bg_return
            """);
        long loot = Assert.Single(Saved.Raids).Loot;
        Assert.Equal(coins + loot, Owned(Coins));
        Assert.InRange(loot, scan.fight_users[0].items[0].num, scan.fight_users[0].items[0].num + 500);      // his crops bear on meanwhile
        game.Do("click CampUI/btn_return\nsleep 0.35\nshot raid-plot-flies");
        Wait(2);
        Assert.Equal((4, false), (Plots.Count, World.pSelfAllDataVo.pIslandVo.HasUnAbsorbCell()));

        game.Do("""
            gm farm raid
            wait logRedPoint
            click btnLog
            text scrollView/1 带回了
            sleep 0.3
            shot raid-reports
            click scrollView/0/btnPlay
            wait MatchThreeUI
            sleep 2
            shot raid-replay
            """);
    }

    [Fact]
    public void A_raider_who_wins_a_farm_without_crops_is_reported_as_finding_nothing()
    {
        game.EnterCity();
        game.Do("gm hero team 20\ngm alliance join 1\ngm farm raid\nsleep 0.5");
        OnServer(static player => player.State.World.Raids.Single().AttackerWon = true);
        game.Do("open NWorldFightReportUI\ntext scrollView/0 什么也没找到");
    }

    [Fact]
    public void Only_scanned_and_unshielded_farms_are_raided_and_only_so_often()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1");
        Requests.RequestSystemRecomm(refresh: true);
        game.Step();
        var targets = Saved.Scan.Targets;
        bool IsRaided(long target)
        {
            Requests.cm_camp_finca_fight(target);
            game.Skip(TimeSpan.Zero);
            return OnServer(static player => player.OfferedFight != null);
        }

        Requests.RequestSystemRecomm(refresh: true);
        game.Step();
        Assert.Same(targets, Saved.Scan.Targets);
        Assert.False(IsRaided(Cast.FirstId));      // of his own alliance
        OnServer(player => player.Realm.State.FarmShields[targets[0]] = player.Realm.Clock.Now + 1000);
        Assert.False(IsRaided(targets[0]));
        Saved.Today.Raids = 10;
        Assert.False(IsRaided(targets[1]));
        Saved.Today.Raids = 9;
        Assert.True(IsRaided(targets[1]));
        Assert.True(IsRaided(targets[1]));
        Assert.Equal(10, Saved.Today.Raids);
    }

    [Fact]
    public void A_raider_comes_for_a_sown_farm_and_is_remembered_after_a_login()
    {
        game.EnterCity();
        game.Do("gm hero add 1016\ngm alliance join 1\ngm item add 101081 1");      // weaker than any raider
        OnServer(static player => player.Seat(0, 0, player.State.Heroes[^1].Id));
        Requests.SendOprFinca(0, PlotOpr.PlotPlant, Wheat);
        Skip(6 * 60);
        var report = Assert.Single(Saved.Raids);
        Assert.True(report.AttackerWon);
        Assert.Equal((1080, 3600 - 1080), (report.Loot, World.GetFincaProfit()));

        string raider = OnServer(player => player.Realm.Anybody(report.Attacker).State.Name);
        game.LogInAgain();
        Assert.True(World.FarmWarFightLogRedPoint);
        Assert.True(World.pSelfAllDataVo.pIslandVo.pFarmVo.protect_end_time > Deadline.Now);
        game.Do($"""
            open NWorldRobUI
            wait enemyRedPoint
            click btnRank
            sleep 0.4
            shot raid-ranking
            click EnemyTab
            text WarRankScrollList/0 {raider}
            gone EnemyRedPoint
            click btn_Go
            gone NWorldFarmWarRankListUI
            open NWorldFightReportUI
            text scrollView/0 带走了金币x1080
            click btnAutoRemove
            wait img_empty
            click btn_Close
            open NWorldFarmWarRankListUI
            click EnemyTab
            sleep .4
            text WarRankScrollList/0 {raider}
            """);
        Requests.cm_camp_finca_fight_log();
        game.Pass(.1f);
        Assert.Empty(World.FarmWarFightLogList);
    }

    [Fact]
    public void The_button_for_a_raid_lights_up_when_the_shield_ends_before_the_player_s_eyes()
    {
        EnterWorld(heroLevel: 30);
        Requests.RequestSystemRecomm(refresh: true);
        game.Step();
        OnServer(static player => player.Realm.State.FarmShields[player.State.World.Scan.Targets[0]] = player.Realm.Clock.Now + 5000);
        game.Do("click btnRobbery\nwait fhzObj\nsleep 1.1");
        var target = World.NWorldRobInfoVo.fight_users[^1];
        Assert.True(target.items[0].num > 2000);      // more than the prize alone: the farm will be open by then
        UIManager.Instance.OpenPage(nameof(NWorldRobInfoUI), target);
        game.Step();
        Assert.False(Tour.Find("NWorldRobInfoUI/btnFight").Get<ButtonScaler>().Available);
        Skip(.1);
        Assert.True(Tour.Find("NWorldRobInfoUI/btnFight").Get<ButtonScaler>().Available);
    }

    [Fact]
    public void The_page_before_a_raid_names_the_power_that_the_guards_have_now()
    {
        EnterWorld(heroLevel: 30);
        Requests.RequestSystemRecomm(refresh: true);
        game.Step();
        var target = World.NWorldRobInfoVo.fight_users[0];
        long power = OnServer(player =>
        {
            var owner = player.Realm.Anybody(target.char_id);
            owner.Team(0)[0].Level++;
            return owner.TeamPower(0);
        });
        Assert.NotEqual(power, target.power);
        UIManager.Instance.OpenPage(nameof(NWorldRobInfoUI), target);
        game.Do($"text NWorldRobInfoUI/enemy/power {power}");
    }

    [Fact]
    public void Who_takes_his_first_team_apart_is_raided_all_the_same()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1");
        long power = OnServer(static player => player.TeamPower(0));
        for (int place = 0; place < HeroRules.TeamSize; place++) PersonSystem.Instance.SendPersonFight(0, 0, place);
        game.Do("gm farm raid\nsleep .5");
        long raider = Assert.Single(Saved.Raids).Attacker;
        Assert.InRange(OnServer(player => player.Realm.Anybody(raider).TeamPower(0)), power / 2, power * 2);
        Requests.cm_camp_check_defense_info(UserDataModel.Instance.UID);
        game.Pass(.1f);
        Assert.Equal(power, World.NWorldFarmWarDefenseInfoVo.total_power);
    }

    [Fact]
    public void A_mass_attack_goes_from_its_invitation_to_its_result()
    {
        EnterWorld(heroLevel: 30);
        Skip(3);
        game.Do("""
            click MassAttack/Btn
            sleep 0.1
            shot mass-invitation
            click MassAttack/btnConfirm
            wait TeamFlag
            sleep 0.5
            click MassAttack/Btn
            sleep 0.4
            shot mass-two
            click btnHeroes
            sleep 0.4
            shot mass-heroes
            click NWorldFarmWarMassInfo_TeamSetUI/btnStart
            click btnInvite
            click NWorldFarmWarInviteUserListUI/btnInvite
            sleep 0.3
            shot mass-guests
            drag NWorldFarmWarInviteUserListUI/scrollview 0,500 0.2
            gone scrollview/0
            drag NWorldFarmWarInviteUserListUI/scrollview 0,-500 0.2
            wait scrollview/0/btnInviteed .2
            click NWorldFarmWarInviteUserListUI/btnClose
            """);
        Wait(2);
        Assert.Equal(3, World.CampMassUpdateTeamInfo.user_datas.Count);
        game.Shoot("mass-full");
        Skip(.2);
        game.Do($"{WinTheBattle}\nwait NWorldFarmWarResultPopUI");
        Assert.Equal((null, null, 0), (World.CampMassUpdateTeamInfo, Saved.Mass, Saved.Today.Raids));
        Assert.True(Assert.Single(Saved.Raids).AttackerWon);
        // The main line asks for a farm that was raided, by whomever.
        Assert.Equal(1, OnServer(static player => Facts.Count(player, Fact.BattlesWon, (int)E_Fight_Type.FightFightCampFincaFight)));
        game.Do("close NWorldFarmWarResultPopUI\nsleep 1\nclick CampUI/btn_war\ngone CampUI\nsleep 1");

        Skip(30);
        Requests.cm_camp_team_boss_info();
        Skip(3);
        game.Do("""
            click MassAttack/Btn
            wait NWorldFarmWarMassInfoUI/btnDismiss
            sleep 0.4
            click btnInvite
            click NWorldFarmWarInviteUserListUI/btnInvite
            click NWorldFarmWarInviteUserListUI/btnClose
            sleep 2
            shot mass-leader
            click btnStart
            wait MatchThreeUI
            """);
    }

    [Fact]
    public void The_turn_to_lead_a_mass_attack_does_not_pass_during_a_battle()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1");
        Requests.RequestSystemRecomm(refresh: true);
        game.Step();
        Requests.cm_camp_finca_fight(Saved.Scan.Targets[0]);
        Saved.LeadsMass = true;
        game.Do("wait MatchThreeUI\ngm invite mass");
        Skip(2.5);
        game.Do(WinTheBattle);
        Skip(1);
        Assert.True(World.CampMassUpdateTeamInfo?.user_datas is [{ char_id: var leader }] && leader == UserDataModel.Instance.UID);
    }

    [Fact]
    public void A_mass_attack_needs_a_live_invitation_and_its_leader_to_start()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1\ngm invite mass\nsleep 0.1");
        void Accept()
        {
            Requests.cm_camp_mass_enter_team(World.CampMassInviteInfoVoList[^1].team_id, PersonModel.Instance.GetFightData(0));
            Requests.cm_camp_mass_team_start();
            game.Pass(.1f);
        }

        Skip(2);
        Accept();
        Assert.Null(World.CampMassUpdateTeamInfo);
        game.Do("gm invite mass\nsleep 0.1");
        Accept();
        game.Do("open NWorldFarmWarMassInfoUI\nclick btnExit\ngone NWorldFarmWarMassInfoUI");
        Skip(1);
        Assert.False(OnServer(static player => player.IsFighting() || player.OfferedFight != null));

        game.Do("gm mass lead\nsleep 0.1");
        Requests.cm_camp_mass_invite(Cast.FirstId);
        Skip(.1);
        game.Do("open NWorldFarmWarMassInfoUI\nclick btnStart\nwait MatchThreeUI");
    }

    [Fact]
    public void Only_who_finds_a_seat_in_a_mass_attack_is_marked_as_invited()
    {
        game.EnterCity();
        game.Do("""
            gm hero team 30
            gm alliance join 1
            gm mass lead
            open NWorldFarmWarInviteUserListUI
            click scrollview/0/btnInvite
            click scrollview/1/btnInvite
            wait scrollview/1/btnInviteed
            click scrollview/2/btnInvite
            text ToastTipUI 队伍已满
            gone scrollview/2/btnInviteed .1
            """);
    }

    [Fact]
    public void An_ally_on_his_way_gets_the_last_seat_though_it_would_fill_by_itself_before()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1\ngm invite mass\nsleep 0.1");
        Requests.cm_camp_mass_enter_team(World.CampMassInviteInfoVoList[^1].team_id, PersonModel.Instance.GetFightData(0));
        Requests.cm_camp_mass_online_member();
        Skip(19 / 60.0);
        long weakest = World.CampMassOnlineMemberList[^1].charId;
        Requests.cm_camp_mass_invite(weakest);
        Skip(3 / 60.0);
        Assert.Equal(weakest, World.CampMassUpdateTeamInfo.user_datas[^1].char_id);
    }

    [Fact]
    public void A_guest_is_listed_with_the_power_of_the_team_that_he_brings_to_a_mass_attack()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1\ngm mass lead\nsleep 0.1");
        OnServer(static player =>
        {
            foreach (var (place, hero) in player.Team(0).Index())
                player.State.Teams[1][place] = player.GiveHero(hero.Template, hero.Star, hero.Level).Id;
            player.PushPower();
        });
        Requests.cm_camp_mass_online_member();
        game.Pass(.1f);
        var guest = World.CampMassOnlineMemberList[0];
        Requests.cm_camp_mass_invite(guest.charId);
        Skip(.1);
        Assert.Equal(guest.power, World.CampMassUpdateTeamInfo.user_datas[1].total_power);
    }

    [Fact]
    public void A_hero_who_is_dismissed_leaves_the_mass_attack()
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm alliance join 1\ngm mass lead\nsleep 0.1");
        int hero = OnServer(static player => player.GiveHero(TableDataManager.GetAll<TablePerson>().Find(static row => row.starNum <= 3).id).Id);
        game.Pass(.1f);
        Requests.cm_camp_mass_change_waiter([PersonModel.Instance.GetPerson(hero)]);
        Requests.cm_camp_mass_invite(Cast.FirstId);
        Skip(.1);
        PersonSystem.Instance.SendResolve([hero]);
        Requests.cm_camp_mass_team_start();
        game.Pass(.1f);
        Assert.Empty(World.CampMassUpdateTeamInfo.user_datas[0].att_waiters);
    }
}
