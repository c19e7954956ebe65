using Yunfan.Game;

namespace Yunfan.Tests;

public sealed class WaysIntoTheCityTests : PlayTest
{
    public WaysIntoTheCityTests() => game.EnterCity();

    [Theory]
    [InlineData(nameof(RoleInfoNewUI))]
    [InlineData(nameof(BagUI))]
    public void Go_and_build_leaves_the_page_for_the_build_menu(string page)
    {
        game.Do($"open {page}\nsleep 0.5");
        JumpManager.Instance.Jump(110);
        game.Do($"wait MainUIBuildingUI\ngone {page}\nsleep 0.6\nclick MainUIBuildingUI/btnBuild\nwait LCBuildingMoveUI");
    }

    [Fact]
    public void The_hall_leads_to_the_idle_income_within_the_first_hour()
    {
        game.Skip(TimeSpan.FromMinutes(20));
        game.Do("sleep 1.5\nshot hall-income\nclick idle\nwait SeaChapterRevenueRewardUI");
    }
}
