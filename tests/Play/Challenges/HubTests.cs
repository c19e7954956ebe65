using Target = Yunfan.Game.GuideConfig.E_GuideEnum;

namespace Yunfan.Tests;

public sealed class HubTests : ChallengeTest
{
    [Fact]
    public void Each_island_leads_to_its_mode_and_back_to_the_city()
    {
        game.Do("click MainUI/tabChallenges\nwait WaitanUI\nsleep 0.5\nshot hub");
        Visit(2, "CityCollegeMainUI", "BtnReturn");
        Visit(4, "WorldBossUI", "btn_Close");
        game.Do("drag WaitanUI/Sea 400,0 0.3\nsleep 1\nshot hub-left");
        Visit(3, "KillsCityMainUI", "BtnReturn");
        Visit(6, "PersonalBossUI", "BtnReturn");
        game.Do("drag WaitanUI/Sea -340,0 0.3\nsleep 0.3\ndrag WaitanUI/Sea -340,0 0.3\nsleep 1\nshot hub-right");
        Visit(1, "PvpArenaUI", "BtnReturn");
        Visit(5, "RLM_EnterUI", "btnClose");
        game.Do("drag WaitanUI/Sea 300,0 0.6\nsleep 1");
        Visit(7, "RichManEnterUI", "BtnReturn");
        game.Do("open EnterFuBenUI\nsleep 0.6\ntext FuBen2 1-1关\nshot hub-list\nclick EnterFuBenUI/btn_close\nsleep 0.5");
        game.Do("click WaitanUI/tabCity\nwait MainUI");
        Assert.False(IsOpen(nameof(WaitanUI)));

        void Visit(int island, string page, string back) =>
            game.Do($"click WaitanUI/building{island}\nwait {page}\nsleep 0.6\nclick {page}/{back}\ngone {page}\nsleep 0.4");
    }

    [Fact]
    public void The_heroes_page_that_a_challenge_has_opened_has_a_way_back_to_the_hub() =>
        game.Do("click MainUI/tabChallenges\nwait WaitanUI\nopen PersonUI\nsleep .5\nclick PersonUI/tabChallenges\ngone PersonUI\nwait WaitanUI");

    [Fact]
    public void A_short_break_of_the_connection_leaves_the_player_on_the_page_of_his_boss()
    {
        game.Do("click MainUI/tabChallenges\nwait WaitanUI\nopen PersonalBossUI\nopen WorldBossUI\nsleep 1");
        game.Do("cut\nwait ReConnectUI\ngone ReConnectUI\nsleep 1");
        Assert.True(IsOpen(nameof(PersonalBossUI)) && IsOpen(nameof(WorldBossUI)));
    }

    [Theory]
    [InlineData(4100, "CityCollegeMainUI/btnFight", Target.CityCollegeMainUI_Fight)]
    [InlineData(4600, "KillsCityMainUI/btnCollege", Target.WaiTan_KillsCityUI_Single_BtnCollege)]
    [InlineData(1805, "WorldBossUI/btnChallenge", Target.WaiTan_WorldBossUI_BtnFight)]
    [InlineData(4800, "PersonalBossUI/btnCollege", Target.WaiTan_PersonBossUI_BtnCollege)]
    [InlineData(4200, "CityClimbTowerMainUI/btnChallenge", Target.CityClimbTowerMainUI_Fight)]
    public void A_jump_opens_the_page_and_the_tutorial_finds_its_button(int jump, string button, Target target)
    {
        game.Build(GameDefines.BuildingID_205);
        JumpManager.Instance.Jump(jump);
        game.Do($"wait {button}");
        var (page, name) = (button.Split('/')[0], button.Split('/')[1]);
        Assert.Equal(name, UIManager.Instance.GetUIPage(page).GetGuideTargetByGuideName(target).pRectTransform.Name);
    }

    [Fact]
    public void The_islands_of_both_bosses_call_when_a_new_day_gives_their_tries_back()
    {
        game.Do("click MainUI/tabChallenges\nwait WaitanUI\nsleep 0.5");
        OnServer(static player =>
        {
            player.State.Challenges.WorldBoss.UsedToday = player.State.Challenges.PersonalBoss.UsedToday = 10;
            Challenge.PushAll(player);
        });
        game.Do("sleep .1\ngone WaitanUI/building4/Waiting .1\ngone WaitanUI/building6/Waiting .1");
        game.Skip(TimeSpan.FromDays(1));
        game.Pass(.2f);
        Assert.All([4, 6], static island => Assert.True(Tour.Find($"WaitanUI/building{island}").Get<WaitanItem>()._redPoint.Active));
    }

    [Fact]
    public void The_page_before_a_fight_closes_only_when_a_new_day_replaces_the_picks_that_it_shows()
    {
        foreach (string page in new[] { nameof(CityClimbTowerBattleUI), nameof(CityCollegeBattleUI), nameof(KillsCityBattleUI) })
        {
            UIManager.Instance.OpenPage(page, new ChallengePageSamples().Pages[page]());
            Assert.True(IsOpen(page), page);
            game.Skip(TimeSpan.FromDays(1));
            game.Pass(.2f);
            Assert.Equal((page, page != nameof(KillsCityBattleUI)), (page, IsOpen(page)));
        }
    }

    [Fact]
    public void A_locked_island_says_what_opens_it_and_the_locked_arena_offers_the_choice()
    {
        TableOpenFuncEnum[] locked = [TableOpenFuncEnum.WorldBoss, TableOpenFuncEnum.PvpArena, TableOpenFuncEnum.LadderPvp];
        OnServer(player => player.State.Functions.ExceptWith(locked.Select(function => (int)function)));
        game.LogInAgain();
        game.Do("click MainUI/tabChallenges\nwait building4/Lock\ngone building4/Waiting");
        game.Do("click building4\ntext ToastTipUI 完成主线任务“征服第4海域”后开启\nshot hub-locked");
        Assert.False(IsOpen(nameof(WorldBossUI)));

        game.Do("wait building2/Waiting\nclick building2\nsleep 0.6\nclick CityCollegeMainUI/BtnReturn\nsleep 0.5\ngone building2/Waiting");
        game.Do("drag WaitanUI/Sea -340,0 0.3\nsleep 1\nclick building1\nwait WaitanPvpUI\nsleep 0.4\nshot hub-pvp\nclick WaitanPvpUI/pvpArenaItem");
        Assert.False(IsOpen("PvpArenaUI"));
    }
}
