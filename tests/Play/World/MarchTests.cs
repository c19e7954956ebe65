using System.Numerics;

namespace Yunfan.Tests;

public class MarchTests : WorldTest
{
    static NWLineVo Ship => NWModel.Instance.GetSelfLineByLineID(FirstFleet.pLineID);

    static string BlockOf(TableNWResPointInfo mine) => $"NWorldResUI/mine{(mine.id - 1) % 10 + 1}/btn";

    [Fact]
    public void A_fleet_sails_to_a_mine_gathers_over_a_restart_and_brings_its_load_home()
    {
        EnterWorld();
        var mine = FreeMine();
        var (item, full) = WorldRules.Yield(mine, mine.totleTime * 1000L);
        long before = Owned(item);
        Tap(mine.pointId);
        game.Do($"""
            wait NWorldResUI
            gone pageTurniongRight 0
            shot world-mines
            click {BlockOf(mine)}
            wait NWorldResInfoUI
            sleep .4
            shot world-mine-free
            click picker/teamBtnEdit
            wait PersonUI
            sleep .4
            shot world-team-edit
            click PersonUI/btnReturn
            gone PersonUI
            click picker/btnStart
            gone NWorldResInfoUI
            click BtnReturn
            sleep 4
            text teamItem1/ing_stage 出征
            text CampPowerValue {100 - mine.costPower}/100
            shot world-march
            """);
        Assert.InRange(Vector2.Distance(Camera.GetPos(), Ship.CalShipPos(Deadline.Now)), 0, .1f);

        FinishLeg();
        game.Do("text teamItem1/ing_stage 采集\nclick teamItem1/btn\nsleep 1.2\nshot world-gathering");
        Assert.NotNull(Map.pMapHelper.pObj.FindDeep("GatheringSign"));
        game.Skip(TimeSpan.FromHours(1));
        Tap(mine.pointId);
        game.Do($"click {BlockOf(mine)}\nwait NWorldResMyUI\ntext curValue {full / 3}\nsleep .4\nshot world-mine-own");

        game.StopServer();
        game.Skip(TimeSpan.FromHours(3));
        game.StartServer();
        game.LogInAgain();
        Assert.True(World.GetMainUINworldRedPoint());
        game.Do("click tabAlliance\nwait CampUI/redP_war\nclick CampUI/btn_war\ngone CampUI\nsleep .6");
        game.Do("wait teamItem1/state_award\nshot world-load\nclick teamItem1/btn\nwait CommonItemRewardUI");
        Assert.Equal(before + full, Owned(item));
        Assert.Equal(100, UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.CampPower));
        Assert.True(World.IsFleetFree(0));
    }

    [Fact]
    public void A_recalled_ship_turns_on_the_spot_and_a_flag_brings_it_home()
    {
        EnterWorld();
        OnServer(static player => player.Give(WorldRules.SmallSpeedUpItem, 1));
        SetOut(FreeMine().id);
        game.Skip(TimeSpan.FromSeconds(Ship.TotalTime / 2));
        game.Pass(1.5f);
        TapAt(Ship.CalShipPos(Deadline.Now) + new Vector2(0, .4f));
        game.Do("wait NWorldMoveLineInfoUI\nshot world-ship");
        var spot = Ship.CalShipPos(Deadline.Now);
        game.Do("click btnBack\ngone NWorldMoveLineInfoUI\ntext teamItem1/ing_stage 返航");
        Assert.InRange(Vector2.Distance(spot, Ship.CalShipPos(Deadline.Now)), 0, .5f);

        game.Do("click teamItem1/ing_btn\nwait NWorldMoveLineAddSpeedUI\nsleep .4\nshot world-speed-up");
        game.Do("click btnAddSpeed\ngone NWorldMoveLineAddSpeedUI");
        Assert.Equal(0, Owned(WorldRules.SmallSpeedUpItem));
        Assert.True(World.IsFleetFree(0));
    }

    [Fact]
    public void A_flag_that_brings_a_ship_to_its_mine_shows_it_there()
    {
        EnterWorld();
        OnServer(static player => player.Give(WorldRules.SmallSpeedUpItem, 1));
        var mine = FreeMine();
        SetOut(mine.id);
        game.Skip(TimeSpan.FromSeconds(FirstFleet.pEndTime - Deadline.Now - 30));
        Map.JumpToHome(0);
        game.Do("click teamItem1/ing_btn\nwait NWorldMoveLineAddSpeedUI\nsleep .4\nclick btnAddSpeed\ngone NWorldMoveLineAddSpeedUI\nsleep 1.5");
        Assert.InRange(Vector2.Distance(PlaceOf(mine.pointId), Camera.GetPos()), 0, .5f);
    }

    [Fact]
    public void After_a_recall_no_page_about_the_mine_or_the_ship_is_left()
    {
        EnterWorld();
        var mine = FreeMine();
        SetOut(mine.id);
        FinishLeg();
        Tap(mine.pointId);
        game.Do($"click {BlockOf(mine)}\nwait NWorldResMyUI\nclick btnEnd\ngone NWorldResMyUI\nsleep .5");
        Assert.False(IsOpen(nameof(NWorldResInfoUI)));

        game.Do("click BtnReturn\ngone NWorldResUI\nclick teamItem1/ing_btn\nwait NWorldMoveLineAddSpeedUI\nsleep .4");
        FinishLeg();
        game.Do("gone NWorldMoveLineAddSpeedUI 1\ngone teamItem1/ing_btn 1");
    }

    [Fact]
    public void The_open_search_no_longer_counts_a_fleet_that_has_come_home()
    {
        EnterWorld();
        SetOut(FreeMine().id);
        game.Skip(TimeSpan.FromMinutes(1));
        NWorldSystem.Instance.SendCampMoveLineBack(FirstFleet.pLineID);
        game.Do("click btnSearch\nclick tabMines\ntext panel2_descNum 1/2");
        FinishLeg();
        game.Do("text panel2_descNum 0/2");
    }

    [Fact]
    public void A_mine_that_becomes_free_while_one_of_its_heroes_is_looked_at_shows_it_afterwards()
    {
        EnterWorld();
        var mine = FreeMine();
        SetOut(mine.id);
        FinishLeg();
        Tap(mine.pointId);
        game.Do($"click {BlockOf(mine)}\nwait NWorldResMyUI\nsleep .4\nhold teamPersonList 1\nwait PersonFunctionUI2022");
        FinishLeg();
        game.Do("sleep .5\nclick PersonFunctionUI2022/BtnReturn\nwait NWorldResInfoUI 1");
    }

    [Fact]
    public void A_hero_who_left_his_team_at_sea_cannot_be_dismissed_before_the_load_is_in()
    {
        EnterWorld();
        int scholar = OnServer(static player =>
        {
            int id = player.GiveHero(1004).Id;
            player.Seat(0, 0, id);
            return id;
        });
        game.LogInAgain();
        SetOut(FreeMine().id);
        PersonSystem.Instance.SendPersonFight(0, 0, 0);
        game.Do($"""
            open {nameof(PersonRecyclingUINew)}
            sleep .5
            click PersonRecyclingUINew/btnOneChange
            text PersonRecyclingUINew/OneChangeText 全部取消
            text PersonRecyclingUINew/PersonList/0/modulelText 出海中...
            shot recycling-at-sea
            click PersonRecyclingUINew/PersonList/0/module
            text ToastTipUI 勇士还在出征的路上
            """);
        Assert.Equal("该勇士正在出海", OnServer(player => player.WhyBusy(player.Hero(scholar))));
        Assert.False(PersonModel.Instance.IsFree(PersonModel.Instance.GetPerson(scholar)));
    }

    [Fact]
    public void The_search_leads_to_a_trade_war_whose_victory_opens_the_next()
    {
        EnterWorld();
        game.Do("""
            click btnSearch
            wait NWorldSearchUI
            sleep .4
            shot world-search-boss
            click tabMines
            sleep .4
            shot world-search-mine
            click tabTrade
            text NWorldSearchUI/title 1级商战
            click panel1_btnA
            text NWorldSearchUI/title 2级商战
            click panel1_btnD
            sleep .4
            shot world-search-trade
            click NWorldSearchUI/btnSearch
            wait NWorldTradeWarUI
            shot world-trade-war
            click picker/btnStart
            gone NWorldTradeWarUI
            """);
        FinishLeg();
        game.Do("text teamItem1/ing_stage 战斗\nclick teamItem1/btn\nsleep 1.2\nshot world-fight");
        FinishLeg();
        Assert.Equal((Line_State.LineBack, 2), (FirstFleet.pLineState, World.TradeWarMaxLevel));
        FinishLeg();
        Assert.Equal(ItemList.Parse(WorldRules.TradeWar(1011).gifts), FirstFleet.Own.pAwardList.Select(static item => (item.id, item.num)));
    }

    [Fact]
    public void A_trade_war_of_another_alliance_does_not_ask_for_an_earlier_victory_or_a_stronger_team()
    {
        const int SecondOfOthers = 1022;
        EnterWorld(heroLevel: 1);
        Tap(WorldRules.PointOf(SecondOfOthers));
        game.Do("wait NWorldTradeWarUI\nclick picker/btnStart\ntext ToastTipUI 其他联盟");
    }

    [Fact]
    public void A_page_that_is_opened_on_the_way_to_a_mine_stays_on_top()
    {
        EnterWorld();
        game.Do("""
            enter NWorldMainUI/btnSearch NWorldSearchUI
            click NWorldSearchUI/tabMines
            click NWorldSearchUI/btnSearch
            sleep .1
            click NWorldMainUI/btnRobbery
            sleep 1.5
            """);
        Assert.Equal(nameof(NWorldRobUI), UIManager.Instance.GetCurrentFocusPageName());
    }

    [Theory]
    [InlineData(150, true)]
    [InlineData(1, false)]
    public void A_held_mine_is_fought_for_and_the_fight_is_reported(int heroLevel, bool wins)
    {
        EnterWorld(heroLevel);
        var stay = OnServer(static player => player.Realm.AllMarches()
            .Where(static march => march.State == Line_State.LineWait && WorldRules.Mine(march.Target).campId == 1)
                .MaxBy(static march => march.Until));
        OnServer(player => stay.Owner = (wins ? player.Realm.Cast.Members[48] : player.Realm.Cast.Members[0]).State.Id);
        var mine = WorldRules.Mine(stay.Target);
        Tap(mine.pointId);
        game.Do($"click {BlockOf(mine)}\nwait NWorldResEnemyUI\nsleep .4\nshot world-mine-held\nhold enemyPersonList 1");
        var rival = MinePages.HolderOf(mine).att_waiters[2];
        game.Do($"text PersonFunctionUI2022/StrengthValue {rival.pTotalPower}\ntext PersonFunctionUI2022/attack {rival.pFightData.pAttack}");
        game.Do("sleep .5\nshot world-rival-hero\nclick PersonFunctionUI2022/BtnReturn\nclick picker/btnStart\ngone NWorldResEnemyUI");
        FinishLeg();
        Assert.Equal(Line_State.LineFight, FirstFleet.pLineState);
        FinishLeg();
        game.Do("sleep 2.2");

        Assert.Equal(wins ? Line_State.LineWait : Line_State.LineBack, FirstFleet.pLineState);
        Assert.Equal(wins, MinePages.HolderOf(mine).char_id == UserDataModel.Instance.UID);
        Assert.Equal(wins, Assert.Single(World.CampFightLogVoList).IsSelfVictory());
        game.Do("click BtnReturn\nwait logRedPoint");
    }

    [Fact]
    public void A_raider_drives_a_weak_fleet_from_its_mine_with_most_of_its_load()
    {
        EnterWorld(heroLevel: 1);
        var mine = FreeMine(WorldRules.Gold);
        SetOut(mine.id);
        FinishLeg();
        game.Do("gm world raid");
        OnServer(static player => player.Realm.AllMarches().Last().Owner = player.Realm.Cast.Members[1].State.Id);
        game.Skip(TimeSpan.FromMinutes(20));
        game.Pass(.1f);

        var report = Assert.Single(World.CampFightLogVoList);
        Assert.False(report.IsSelfVictory());
        Assert.Equal(Line_State.LineReward, FirstFleet.pLineState);
        Assert.InRange(FirstFleet.Own.pAwardList[0].num / (double)report.GetFirstItemInfoNum(), 2, 2.7);
    }

    /// <summary>He is there in a minute.</summary>
    void SendRivalTo(TableNWResPointInfo mine) => OnServer(player =>
    {
        var rival = player.Realm.AllMarches().FindLast(static march => march.State == Line_State.LineStart);
        (rival.Target, rival.Point, rival.Type, rival.Until) = (mine.id, mine.pointId, Line_move_type.MoveRes, player.Realm.Clock.Now + 60_000);
    });

    [Fact]
    public void The_player_is_asked_before_he_sails_to_a_mine_that_another_is_heading_for()
    {
        EnterWorld();
        var mine = FreeMine();
        SendRivalTo(mine);
        Tap(mine.pointId);
        game.Do($"click {BlockOf(mine)}\nwait NWorldResInfoUI\nclick picker/btnStart");
        game.Do("wait NWorldCheckLineInfoUI\nsleep .4\nshot world-rival\nclick btnNo\nsleep .5");
        Assert.True(World.IsFleetFree(0));
        game.Do("click picker/btnStart\nwait NWorldCheckLineInfoUI\nclick btnYes\ngone NWorldResInfoUI");
        Assert.Equal(mine.id, FirstFleet.pResID);
    }

    /// <summary>Also when he turns to his team before the server has answered.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_sets_out_for_a_mine_that_was_taken_while_he_looked_at_it_is_shown_its_holder(bool editsTeam)
    {
        EnterWorld();
        var mine = FreeMine();
        Tap(mine.pointId);
        game.Do($"click {BlockOf(mine)}\nwait NWorldResInfoUI\nsleep .4");
        SendRivalTo(mine);
        game.Skip(TimeSpan.FromMinutes(1));
        var holder = new Tap(GAME.G_SMCampManyResData, sm_camp_many_res_data.Parser, NWorldSystem.Instance) { Holds = editsTeam };
        var rival = new Tap(GAME.G_SMCampCheckLineInfo, sm_camp_check_line_info.Parser, NWorldSystem.Instance) { Holds = editsTeam };
        game.Do("click picker/btnStart");
        if (editsTeam)
        {
            game.Do("click picker/teamBtnEdit\nwait PersonUI");
            holder.Release();
            rival.Release();
            game.Do("sleep .4\nclick PersonUI/btnReturn");
        }
        game.Do("wait NWorldResEnemyUI 1");
        Assert.True(World.IsFleetFree(0));
    }

    [Fact]
    public void An_answer_about_a_mine_whose_page_he_has_left_sends_no_fleet_to_the_next_one()
    {
        EnterWorld();
        var answer = new Tap(GAME.G_SMCampCheckLineInfo, sm_camp_check_line_info.Parser, NWorldSystem.Instance) { Holds = true };
        MinePages.Open(FreeMine());
        game.Do("wait NWorldResInfoUI\nsleep .4\nclick picker/btnStart\nclose NWorldResInfoUI\ngone NWorldResInfoUI");
        MinePages.Open(FreeMine());
        game.Do("wait NWorldResInfoUI\nsleep .4");
        answer.Release();
        game.Do("sleep .4\nwait NWorldResInfoUI");
        Assert.True(World.IsFleetFree(0));
    }

    [Fact]
    public void Stamina_and_flags_are_bought_on_the_way_and_one_click_fills_a_team()
    {
        EnterWorld();
        OnServer(static player =>
        {
            player.Give(MONEY_TYPE.Gold, 1000);
            player.TryTakeStamina(95);
        });
        foreach (int place in (int[])[3, 4]) PersonSystem.Instance.SendPersonFight(0, 0, place);
        game.Do("click btnSearch\nclick tabTrade\nclick NWorldSearchUI/btnSearch");
        game.Do("click picker/btnDispatch\nsleep .5\nclick picker/btnStart\nsleep .2");
        Assert.DoesNotContain(null, PersonModel.Instance.GetFightData(0));
        Assert.True(World.IsFleetFree(0));

        game.Do("""
            click NWorldTradeWarUI/btnClose
            click CampPowerAdd
            sleep .4
            shot world-stamina
            click PromptUI/btnConfirm
            gone PromptUI
            text CampPowerValue 25/100
            """);
        SetOut(1011);
        game.Do("click teamItem1/ing_btn\nclick btnAddSpeed\nwait MarketBatchBuyUI\nsleep .6\nshot world-flag-offer");
        game.Do("""
            click MarketBatchBuyUI/btn_Sure
            sleep 1
            close CommonItemRewardUI
            text NWorldMoveLineAddSpeedUI/curNum 拥有：1
            click btnAddSpeed
            gone NWorldMoveLineAddSpeedUI
            """);
        Assert.Equal(0, Owned(WorldRules.SmallSpeedUpItem));
    }

    [Fact]
    public void The_beast_is_struck_once_a_day_and_pays_at_midnight()
    {
        EnterWorld();
        game.Do("click btnBOSS\nwait NWorldBossInfoUI\nclick btnChallenge\nwait MatchThreeUI 20\nfree\nshot world-beast-fight");
        game.Do("fight\nwait MatchThreeResultUI 60\nsleep 3\nshot world-beast-result");
        game.Do($"text MatchThreeResultUI/Damage/Sum {World.CampBossHurtRank_MyHurt}\nclick MatchThreeResultUI/btnConfirm\nwait CampUI");
        game.Do("sleep 1\nclick CampUI/btn_war\ngone CampUI\nsleep 1");
        game.Do("click btnBOSS\nwait NWorldBossInfoUI\ntext btnChallengeText 已挑战\nshot world-beast");
        game.Do($"text myStrikeText 第{World.CampBossHurtRank_MyRank}名");
        game.Do("click btnRank\nwait NWorldBossHurtRankUI\nsleep .4\nshot world-beast-ranks");
        Assert.InRange(World.CampBossHurtRank_MyHurt / (double)PersonModel.Instance.GetTeamPowerById(0), 1, 20);
        Assert.Equal(UserDataModel.Instance.UID, World.CampBossHurtRankList[World.CampBossHurtRank_MyRank - 1].char_id);

        game.Skip(TimeSpan.FromMilliseconds(World.CampBossDataVo.end_time.Milliseconds + 2000));
        var gifts = OnServer(static player => player.State.Alliance.Gifts.Select(static gift => gift.Type).ToList());
        Assert.All([Camp_Gift_Type.GiftCampBossKill, Camp_Gift_Type.GiftCampBossDmgRank, Camp_Gift_Type.GiftUserDamRank],
            type => Assert.Contains(type, gifts));
        game.Do("close NWorldBossHurtRankUI\ntext btnChallengeText 挑战\nclick NWorldBossInfoUI/tips\nsleep .5\nshot world-beast-rules");
        Assert.Equal(0, World.CampBossHurtRank_MyRank);
        Assert.InRange(TimeSpan.FromMilliseconds(World.CampBossDataVo.end_time.Milliseconds).TotalHours, 23.9, 24);
    }

    [Fact]
    public void A_fight_with_the_beast_that_lasts_past_midnight_pays_before_the_next_one()
    {
        EnterWorld();
        game.Do("click btnBOSS\nwait NWorldBossInfoUI\nclick btnChallenge\nwait MatchThreeUI 20\nfree");
        game.Skip(TimeSpan.FromMilliseconds(World.CampBossDataVo.end_time.Milliseconds + 2000));
        game.Do("fight\nwait MatchThreeResultUI 60\nsleep 3\nshot world-beast-late\ntext MatchThreeResultUI/Damage/Rank —");
        game.Do("click MatchThreeResultUI/btnConfirm\nwait CampUI");
        Assert.True(OnServer(static player => player.State.Alliance.Gifts.Exists(static gift => gift.Type == Camp_Gift_Type.GiftUserDamRank)));
    }
}
