using System.Xml.Linq;

namespace Yunfan.Game.Tests;

public sealed class BattleConfigTests
{
    static MTBasicConfigVo Read(string xml)
    {
        var config = new MTBasicConfigVo();
        config.FromXml(XElement.Parse($"<Battle>{xml}</Battle>"));
        return config;
    }

    [Fact]
    public void Times_that_would_freeze_the_game_or_divide_by_zero_are_ignored()
    {
        var times = Read("""<Time><FlyItem maxTime="0" scaleTime="0.5"/><ActionTime serverAcc="-1"/></Time>""").pTimeInfo;
        Assert.Equal((1, 1, .5f), (times.pFlyItemMaxTime, times.pActionTimeServerAcc, times.pFlyItemScaleTime));
    }

    [Fact]
    public void A_bad_or_repeated_special_show_does_not_keep_the_rest_from_being_read()
    {
        var config = Read("""
            <HeroItemSpecialShow>
              <Item dungeonId="1" time="2"/><Item dungeonId="1" time="3"/><Item dungeonId="2" pos="1,x"/><Item dungeonId="3" personId="7,8"/>
            </HeroItemSpecialShow>
            """);
        Assert.Equal([(1, 2f), (3, 0f)], config.pHeroItemSpecialShowInfoDic.Values.Select(show => (show.pDungeonId, show.pTime)));
    }

    [Fact]
    public void The_monsters_figures_lie_between_their_lowest_and_highest_row()
    {
        var orders = Read("""
            <UISortingOrder><MonsterCard role0="3" role1="7" role2="5" role3="9" role4="1"/><MonsterCardInternal role="2"/></UISortingOrder>
            """).pSortingOrderInfo;
        Assert.Equal((3, 11), (orders.pMonsterCardRoleMin, orders.pMonsterCardRoleMax));
    }
}
