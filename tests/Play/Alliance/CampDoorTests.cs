using static Yunfan.Game.JumpManager;

namespace Yunfan.Tests;

/// <summary>The ways from the alliance's page into the world, and the jumps that lead to it.</summary>
public sealed class CampDoorTests : AlliancePlayTest
{
    public CampDoorTests()
    {
        game.Do("gm hero team 20\nsleep 4");
        Join();
    }

    [Fact]
    public void A_raid_on_the_player_lights_the_reports_until_he_has_looked()
    {
        game.Do("gone redP_log 0.1\ngm farm raid\nwait redP_log\nsleep .3");
        Open("btn_log", "NWorldFightReportUI");
        game.Do("shot alliance-reports\ngm farm raid\nwait NWorldFightReportUI/scrollView/1");
        game.Do("click NWorldFightReportUI/btn_Close\nsleep .5\nwait CampUI\ngone redP_log 0.1");
        Open("btn_robbery", "NWorldRobUI");
        game.Do("sleep 2\nshot alliance-raids\nclick NWorldRobUI/btnReturn\nsleep .5\nclick CampUI/btn_return\nwait NWorldMainUI 1");
    }

    [Fact]
    public void The_world_boss_is_fought_from_here_and_his_reward_lights_the_door()
    {
        game.Do("gone redP_boss 0.1");
        Open("btn_boss", "WorldBossUI");
        game.Do("click WorldBossUI/btn_Close\nsleep .5");
        Open("btn_boss", "WorldBossUI");
        game.Do("click WorldBossUI/btnChallenge\nfree\ngm battle win\nwait MatchThreeResultUI 20\nsleep 3\nclick MatchThreeResultUI/btnConfirm");
        game.Do("wait WorldBossUI\nsleep .6\nclick WorldBossUI/btn_Close\nsleep 1\nshot alliance-after-boss\nclick tabAlliance\nwait redP_boss");
    }

    [Fact]
    public void A_team_that_has_fought_lights_its_door_until_the_reward_is_taken()
    {
        Open("btn_team", "NWorldSearchUI");
        game.Do("click NWorldSearchUI/btnSearch\nwait NWorldTeamWarInfoUI\nsleep .4\nclick NWorldTeamWarInfoUI/btnClose\nsleep .4\nshot " +
            "alliance-team");
        for (int i = 0; i < 8; i++) game.Skip(TimeSpan.FromSeconds(5));
        game.Do("wait redP_team");
        Open("btn_team", "NWorldSearchUI");
        game.Do("click NWorldSearchUI/btnSearch\n" + CloseReward + "\nsleep .4\nclick NWorldSearchUI/btn_close\nsleep .4\ngone redP_team 0.1");
    }

    [Theory]
    [InlineData(E_JumpType.CampDonateUI, "CampDonateUI/btn_Close"), InlineData(E_JumpType.CampSupportUI, "CampSupportUI/btn_Close")]
    [InlineData(E_JumpType.CampTeamBoss, "NWorldSearchUI/btn_close")]
    public void A_jump_from_the_city_opens_its_page_over_the_alliances(E_JumpType jump, string way)
    {
        game.Do("click CampUI/btn_return\nsleep .6\nclick NWorldMainUI/btnReturn\nwait MainUI 1");
        JumpManager.Instance.Jump((int)jump, 0);
        game.Do($"sleep 1\nclick {way}\nsleep .5\nclick CampUI/btn_return\nwait NWorldMainUI 1");
    }
}
