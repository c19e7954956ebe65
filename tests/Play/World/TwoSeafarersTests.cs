using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>The player on the world map, and a second person on the wire.</summary>
public sealed class TwoSeafarersTests : HomeTest
{
    readonly WireClient other;

    public TwoSeafarersTests() => other = Task.Run(() => WireClient.Enter(game.Server, "other", "小满")).Result;

    long Him => OnHim(static him => him.State.Id);
    int[] HisHeroes => OnHim(static him => him.Team(0).Select(static hero => hero.Id).ToArray());

    T OnHim<T>(Func<Player, T> ask) => game.Server.Realm.Ask(realm => ask(realm.Players.Values.MinBy(static person => person.State.Id)));

    void HeSends(GAME command, IMessage request)
    {
        Task.Run(() => other.IsTaken(command, request)).Wait();
        game.Pass(.1f);
    }

    void HeSays(string text) => HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = text });

    /// <summary>The last message of a kind that has reached him.</summary>
    T HeHeard<T>(GAME command) where T : class, IMessage<T>, new()
    {
        Task.Run(() => other.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time())).Wait();
        return other.Last<T>(command);
    }

    void Meet(int hisAlliance, int hisHeroLevel)
    {
        EnterWorld(heroLevel: 30);
        HeSays($"alliance join {hisAlliance}");
        HeSays($"hero team {hisHeroLevel}");
    }

    void HeFounds() => HeSends(GAME.G_CMCampCreatTeam,
        new cm_camp_creat_team { Pos = 1, TeamType = Line_move_type.MoveTeamBoss, TargetId = 1, TeamLevel = 1, WaiterIds = { HisHeroes } });

    [Fact]
    public void His_ship_is_seen_and_takes_the_players_mine_and_both_get_the_report()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 150);
        var mine = FreeMine(WorldRules.Gold);
        SetOut(mine.id);
        FinishLeg();
        Skip(10);
        HeSends(GAME.G_CMCampStartMoveLine,
            new cm_camp_start_move_line { ResId = mine.id, LineType = Line_move_type.MoveRes, Pos = 1, WaiterIds = { HisHeroes } });
        var his = other.Last<sm_camp_start_move_line>(GAME.G_SMCampStartMoveLine).LineData;
        Requests.SendCampMoveLineBack(his.LineId);      // not the player's to recall
        Wait(10.2f);
        Assert.Contains($"线ID【{his.LineId}】", NWModel.Instance.GetDebugInfoLine());

        game.Skip(TimeSpan.FromMilliseconds(his.EndTime));
        game.Do("text teamItem1/ing_stage 返航\nclick btnLog\ntext scrollView/0 小满击败了您\nsleep .4\nshot two-mine-lost");
        var report = HeHeard<sm_camp_add_new_fight_log>(GAME.G_SMCampAddNewFightLog).FightLog;
        Assert.Equal(World.CampFightLogVoList[0].GetFirstItemInfoNum(), report.Items[0].Num);
        Assert.Equal(Line_State.LineWait, other.Last<sm_camp_update_line_data>(GAME.G_SMCampLineDataUpData).LineData.LineData.LineState);
    }

    /// <summary>One of those that all alliances may use.</summary>
    TableNWResPointInfo SharedMine() => OnServer(static player => TableDataManager.GetAll<TableNWResPointInfo>().First(
        mine => mine.campId == 0 && !player.Realm.AllMarches().Exists(march => march.Target == mine.id)));

    void HeSailsTo(TableNWResPointInfo mine)
    {
        HeSends(GAME.G_CMCampStartMoveLine,
            new cm_camp_start_move_line { ResId = mine.id, LineType = Line_move_type.MoveRes, Pos = 1, WaiterIds = { HisHeroes } });
        HeSays("world hurry");
    }

    [Fact]
    public void The_pages_of_a_mine_that_he_takes_and_leaves_follow_him()
    {
        Meet(hisAlliance: 2, hisHeroLevel: 30);
        var mine = SharedMine();
        OnServer(static player => player.Push(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = player.State.Level = 20 }));
        Tap(mine.pointId);
        game.Do("click NWorldResUI/mine1/btn\nwait NWorldResInfoUI\nsleep 1\nclick teamTab/=第二队");
        var start = Engine.Camera.PixelOf(Tour.Find("NWorldResInfoUI/btnStart"));
        HeSailsTo(mine);
        game.Do($"wait NWorldResEnemyUI 11\nsleep .05\ndrag {start.X:0},{start.Y:0} 0,0 .05\nsleep .2");
        Assert.Null(Tour.Find("ToastTipUI"));      // this tap meant the free mine: it sends nobody against him
        game.Do("click btnStart\ntext ToastTipUI 第二队里还没有勇士\ntext enemyName 小满");
        Assert.Equal("0", TextOf("NWorldResEnemyUI/teamPower"));        // still the second team, which is empty
        HeSends(GAME.G_CMCampMoveLineBack, new cm_camp_move_line_back { LineId = OnHim(static him => him.MarchesOf().Single().Id) });
        game.Do("wait NWorldResInfoUI 11\ntext NWorldResUI/mine1/putout 无人占领");
    }

    [Fact]
    public void Whoever_has_lost_a_mine_while_he_was_away_is_told_on_his_first_screen()
    {
        Meet(hisAlliance: 2, hisHeroLevel: 150);
        OnServer(static player => player.State.Alliance.Gifts.Clear());
        var mine = SharedMine();
        SetOut(mine.id);
        FinishLeg();
        game.Restart();
        HeSailsTo(mine);
        HeSays("world hurry");
        game.EnterCity();
        game.Do("sleep 1\nwait MainUI/tabAlliance/RedPoint\nclick tabAlliance\nclick CampUI/btn_log\ntext scrollView/0 小满击败了您，占领了资源点");
    }

    [Fact]
    public void His_ship_leaves_the_map_when_it_is_home_before_its_time()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeSends(GAME.G_CMCampStartMoveLine,
            new cm_camp_start_move_line { ResId = FreeMine().id, LineType = Line_move_type.MoveRes, Pos = 1, WaiterIds = { HisHeroes } });
        long line = other.Last<sm_camp_start_move_line>(GAME.G_SMCampStartMoveLine).LineData.LineId;
        Wait(10.2f);
        Assert.Contains($"线ID【{line}】", NWModel.Instance.GetDebugInfoLine());

        HeSends(GAME.G_CMCampMoveLineBack, new cm_camp_move_line_back { LineId = line });
        HeSays("world hurry");
        Wait(10.2f);
        Assert.DoesNotContain($"线ID【{line}】", NWModel.Instance.GetDebugInfoLine());
    }

    [Fact]
    public void The_player_follows_his_call_to_a_boss_and_each_collects_his_own_reward()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeFounds();
        game.Do("click BossInvitation/btn\ntext BossInvitation/Name 小满\nclick BossInvitation/btnCancel");
        game.Do("click btnTeamHelp\ntext ScrollList/0 小满\nclick ScrollList/0/btnJoin\nwait NWorldTeamWarInfoUI");
        Assert.Equal(2, HeHeard<sm_camp_update_team_data>(GAME.G_SMCampUpDateTeamData).TeamData.UserDatas.Count);

        for (int beat = 0; beat < 6; beat++) Skip(5 / 60.0);
        HeSends(GAME.G_CMCampGetLevelBossReward, new cm_camp_get_level_boss_reward());
        var whole = other.Last<sm_camp_get_level_boss_reward>(GAME.G_SMCampGetLevelBossReward).Items[0];
        long before = Owned(whole.ItemId);
        game.Do($"text NWorldSearchUI/rewards {whole.Num / 2}\ntext NWorldSearchUI/btnSearch 领取奖励");
        game.Do("click NWorldSearchUI/btnSearch\nwait CommonItemRewardUI");
        Assert.Equal(before + whole.Num / 2, Owned(whole.ItemId));
    }

    [Fact]
    public void Who_takes_most_of_a_minute_to_follow_his_call_to_a_boss_still_finds_a_place()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeFounds();
        for (int beat = 0; beat < 10; beat++) Skip(5 / 60.0);
        game.Do("click btnTeamHelp\ntext ScrollList/0 小满\nclick ScrollList/0/btnJoin\nwait NWorldTeamWarInfoUI");
        Assert.Equal(FarmRules.BossTeamSize, World.pTeamData.user_datas.Count);
    }

    [Fact]
    public void An_invented_member_s_call_to_a_boss_does_not_take_the_place_of_his()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeFounds();
        game.Do("gm invite boss\nsleep .1\nclick BossInvitation/btn\ntext BossInvitation/Name 小满");
    }

    [Theory]
    [InlineData(12)]      // his team is full
    [InlineData(15)]      // it has fought
    public void His_call_to_a_boss_is_gone_when_nobody_can_follow_it(int beats)
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeFounds();
        game.Do("click BossInvitation/btn\ntext BossInvitation/Name 小满");
        for (int beat = 0; beat < beats; beat++) Skip(5 / 60.0);
        Assert.Null(Tour.Find("BossInvitation/btn"));
    }

    [Fact]
    public void A_chosen_team_joins_him_unasked_and_is_free_again_when_he_gives_up()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        Requests.SendCampSetAutoEnterTeam(0);
        game.Do("click btnTeamHelp\nwait btnJoin");
        HeFounds();
        Skip(5 / 60.0);
        game.Do("text teamItem1/ing_stage 组队\nwait ScrollList/=小满\ntext NWorldTeamHelpUI/count 9/10");
        HeSends(GAME.G_CMCampExitTeam, new cm_camp_exit_team());
        game.Do("text ToastTipUI 小满解散了队伍\ngone ScrollList/=小满 1\ntext NWorldTeamHelpUI/count 10/10");
        Assert.Equal((null, true), (World.pTeamData, World.IsFleetFree(0)));
    }

    [Fact]
    public void A_team_that_he_gives_up_at_once_draws_nobody_in_unasked()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        Requests.SendCampSetAutoEnterTeam(0);
        game.Pass(.1f);
        HeFounds();
        Assert.Null(World.pTeamData);
        HeSends(GAME.G_CMCampExitTeam, new cm_camp_exit_team());
        Skip(5 / 60.0);
        Assert.Null(World.pTeamData);
    }

    [Fact]
    public void The_open_list_of_boss_teams_follows_the_one_that_he_founds_and_gives_up()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        game.Do("click btnTeamHelp\nwait btnJoin");
        HeFounds();
        game.Do("wait ScrollList/=小满 6");
        HeSends(GAME.G_CMCampExitTeam, new cm_camp_exit_team());
        game.Do("gone ScrollList/=小满 6");
    }

    [Fact]
    public void The_team_that_he_has_given_up_leaves_the_list_when_the_player_wants_to_join_it()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeFounds();
        game.Do("click btnTeamHelp\ntext ScrollList/0 小满");
        HeSends(GAME.G_CMCampExitTeam, new cm_camp_exit_team());
        game.Do("click ScrollList/0/btnJoin\ntext ToastTipUI 房间不存在\ngone ScrollList/=小满 1");
    }

    [Fact]
    public void He_who_fights_the_beast_past_midnight_is_ranked_with_the_player_who_strikes_the_new_one_already()
    {
        const string Strike = "click btnBOSS\nwait NWorldBossInfoUI\nclick btnChallenge\nwait MatchThreeUI 20\nfree";
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        game.Do($"{Strike}\ngm battle win\nwait MatchThreeResultUI 20\nsleep 3\nclick MatchThreeResultUI/btnConfirm\nwait CampUI\nsleep 1");
        game.Do("click CampUI/btn_war\ngone CampUI\nsleep 1");
        HeSends(GAME.G_CMCampStartMoveLine, new cm_camp_start_move_line
        {
            ResId = World.CampBossDataVo.boss_search_id, LineType = Line_move_type.MoveBoss, WaiterIds = { HisHeroes },
        });
        HeSends(GAME.G_CMFightStart, new cm_fight_start());
        game.Skip(TimeSpan.FromMilliseconds(World.CampBossDataVo.end_time.Milliseconds + 2000));
        game.Do(Strike);
        HeSays("battle win");
        Assert.Equal(2, OnHim(static him => him.State.Alliance.Gifts.Find(static gift => gift.Type == Camp_Gift_Type.GiftUserDamRank).Value));
    }

    [Fact]
    public void He_follows_the_player_into_a_mass_attack_and_each_wins_his_share()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        void HeJoins(long team) => HeSends(GAME.G_CMCampMassEnterTeam, new cm_camp_mass_enter_team { TeamId = team, WaiterIds = { HisHeroes } });
        game.Do("gm mass lead\nsleep .1");
        HeJoins(OnServer(static player => player.State.World.Mass.Id));      // unasked, he stays outside and can still be invited
        game.Do("""
            click MassAttack/Btn
            click btnInvite
            text NWorldFarmWarInviteUserListUI/Name 小满
            click NWorldFarmWarInviteUserListUI/btnInvite
            click NWorldFarmWarInviteUserListUI/btnClose
            """);
        HeJoins(HeHeard<sm_camp_mass_invite_info>(GAME.G_SMCampMassInviteInfo).TeamId);
        Assert.Equal(Him, World.CampMassUpdateTeamInfo.user_datas[1].char_id);
        game.Do("sleep .4\nshot two-mass\nclick btnStart\nwait MatchThreeUI");
        HeSends(GAME.G_CMFightStart, new cm_fight_start());
        Assert.Equal(E_Fight_Type.FightFightCampMass, HeHeard<sm_fight_start>(GAME.G_SMFightStart).FightType);

        HeSays("battle win");
        game.Do("free\ngm battle win\nwait MatchThreeResultUI 20");
        static long Earned(Player raider) => raider.State.World.Raids[0].Loot;
        Assert.InRange(OnServer(Earned), OnHim(Earned), long.MaxValue);
    }

    [Fact]
    public void The_player_joins_his_mass_attack_and_is_told_when_he_gives_it_up()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeSays("mass lead");
        HeSends(GAME.G_CMCampMassInvite, new cm_camp_mass_invite { CharId = UserDataModel.Instance.UID });
        game.Do("click MassAttack/Btn\ntext MassAttack/Name 小满\nclick MassAttack/btnConfirm\nclick MassAttack/Btn\nwait btnExit");
        Assert.Equal(2, HeHeard<sm_camp_mass_update_team>(GAME.G_SMCampMassUpdateTeam).TeamInfo.UserDatas.Count);
        HeSends(GAME.G_CMCampMassExitTeam, new cm_camp_mass_exit_team());
        game.Do("text ToastTipUI 小满解散了队伍\ngone NWorldFarmWarMassInfoUI");
    }

    [Fact]
    public void His_invitation_to_a_mass_attack_that_he_has_given_up_is_gone_when_the_player_wants_to_join()
    {
        Meet(hisAlliance: 1, hisHeroLevel: 60);
        HeSays("mass lead");
        HeSends(GAME.G_CMCampMassInvite, new cm_camp_mass_invite { CharId = UserDataModel.Instance.UID });
        HeSends(GAME.G_CMCampMassExitTeam, new cm_camp_mass_exit_team());
        game.Do("click MassAttack/Btn\nclick MassAttack/btnConfirm\ntext ToastTipUI 没有找到队伍！\ngone MassAttack/Btn");
    }

    [Theory, InlineData(true, "有人抢先一步"), InlineData(false, "已经没有收益")]
    public void Who_comes_too_late_to_his_farm_is_told_why_he_gets_less(bool isRaided, string why)
    {
        Meet(hisAlliance: 2, hisHeroLevel: 30);
        OnHim(static him => him.Farm().Stored = 10_000);
        long him = Him;
        OnServer(player => player.State.World.Scan = new() { Time = player.Realm.Clock.Now, Targets = [him] });
        Requests.cm_camp_finca_fight(him);
        game.Do("wait MatchThreeUI\nfree");
        if (isRaided) OnServer(player => player.Realm.State.FarmShields[him] = player.Realm.Clock.Now + TimeSpan.MillisecondsPerHour);
        else OnHim(static him => him.Farm().Stored = 0);
        game.Do($"gm battle win\ntext ToastTipUI {why}");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_raid_on_his_farm_takes_from_it_only_when_it_is_won(bool wins)
    {
        Meet(hisAlliance: 2, hisHeroLevel: 30);
        OnHim(static him => him.Farm().Stored = 10_000);
        long him = Him;
        OnServer(player => player.State.World.Scan = new() { Time = player.Realm.Clock.Now, Targets = [him] });
        game.Do($"""
            click btnRobbery
            text enemyItems/name 小满
            sleep 1.1
            click enemyItems/btn
            click NWorldRobInfoUI/btnFight
            free
            gm battle {(wins ? "win" : "lose")}
            wait MatchThreeResultUI 20
            """);
        var farm = HeHeard<sm_camp_update_finca_info>(GAME.G_SMCampFincaUpdateInfo).FincaData;
        Assert.Equal((wins ? 7000 : 10_000, wins), (farm.TotalReward, farm.ProtectEndTime > 0));
        Assert.Equal(wins ? 4 : 3, Plots.Count);

        HeSends(GAME.G_CMCampFincaFightLog, new cm_camp_finca_fight_log());
        var report = Assert.Single(other.Last<sm_camp_finca_fight_log>(GAME.G_SMCampFincaFightLog).FightLog);
        Assert.Equal(("云端旅人", wins, wins ? 3000 : 0), (report.AttName, report.Result, report.ItemInfo[1]));
    }
}
