using HallFunction = ProtocPacket.sm_gov_data.Types.Func.Types.Type;

namespace Yunfan.Tests;

/// <summary>What the rest of the game makes of the player's progress in the challenges.</summary>
public sealed class ChallengeProgressTests : ChallengeTest
{
    [Fact]
    public void The_hall_s_functions_rise_with_floors_stars_and_rounds()
    {
        (HallFunction Function, string OneShort, string Enough)[] cases =
        [
            (HallFunction.TowerChallenge, "tower 4", "tower 5"),
            (HallFunction.TowerDungeonStar, "college 3 3", "college 5 2"),
            (HallFunction.InstanceMultipleTotalStage, "defence 6 1 9", "defence 6 2 0"),
        ];
        foreach (var (function, oneShort, enough) in cases)
        {
            long needed = MunicipalHallModel.Instance.FunctionOf((int)function).condition;
            Assert.Equal((function, needed - 1, 0), Raise(function, oneShort));
            Assert.Equal((function, needed, 1), Raise(function, enough));
        }

        (HallFunction, long Shown, int Level) Raise(HallFunction function, string progress)
        {
            game.Do($"gm challenge {progress}");
            MunicipalHallSystem.Instance.SendSystemLevelUp((int)function);
            game.Pass(.1f);
            return (function, MunicipalHallModel.ValueOf((int)function), MunicipalHallModel.Instance.GetLevelBySystemId((int)function));
        }
    }

    [Fact]
    public void The_shop_sells_tickets_only_after_a_boss_s_second_stage()
    {
        const int Tickets = 314;
        const MarketTypeEnum Shop = MarketTypeEnum.Discount;
        OnServer(player => player.Give(MoneyItems.ItemOf(MONEY_TYPE.LuckyValue), 500));
        MarketSystem.Instance.RequestMarketTypeOpen(Shop);

        Assert.Equal((false, 0), BuyAfter(stage: 1));
        Assert.Equal((true, 3), BuyAfter(stage: 2));

        (bool IsListed, long Bought) BuyAfter(int stage)
        {
            game.Do($"gm challenge boss {stage}");
            MarketSystem.Instance.RequestMarketTypeList(Shop);
            MarketSystem.Instance.cm_market_type_buy(Shop, Tickets, 1);
            game.Pass(.1f);
            return (MarketProxy.Instance.GetTypeShopVo(Shop).pShopItemList.Exists(goods => goods.pMarketID == Tickets), Owned(BossRules.Ticket));
        }
    }

    [Fact]
    public void A_double_tap_on_the_alliance_s_way_to_the_world_boss_uses_no_challenge()
    {
        game.Do("gm alliance join 1\nopen CampUI\nsleep 1");
        game.DoubleTap("CampUI/btn_boss");
        game.Do("wait WorldBossUI");
        Assert.Equal(0, OnServer(static player => player.State.Challenges.WorldBoss.UsedToday));
    }

    [Fact]
    public void The_alliance_s_door_to_the_world_boss_is_marked_while_a_reward_waits()
    {
        OnServer(static player => player.Join(1));
        game.Do($"gm challenge damage {BossRules.StepsOf(1)[0].hurtStage}\nclick tabAlliance\nwait CampUI/redP_boss\nsleep .5");
        game.Do("click CampUI/btn_boss\nsleep .6\nclick WorldBossUI/btnReward\nsleep .8\nclick list/0/getBtn");
        CloseRewards();
        game.Do("click WorldBossRewardUI/btn_Close\nsleep .4\nclick WorldBossUI/btn_Close\nwait CampUI/btn_boss\ngone CampUI/redP_boss");
    }

    [Fact]
    public void Each_ranking_tells_the_player_s_own_progress()
    {
        game.Do("gm challenge tower 12\ngm challenge college 7 2\ngm challenge damage 123400");
        OnServer(player => player.State.Challenges.TeamDefence.Progress =
            new(Enumerable.Range(1, DefenceRules.Kinds).ToDictionary(kind => kind, kind => new WavesHeld { Round = kind, Waves = kind + 2 })));
        (SORT_TYPE Ranking, string Text)[] cases =
        [
            (SORT_TYPE.Towerchallenge, "12关"), (SORT_TYPE.Towerdungeon, "14星"), (SORT_TYPE.Worldboss, "12.34万"),
            (SORT_TYPE.Multipleinstance1, "1场3波"), (SORT_TYPE.Multipleinstance2, "2场4波"), (SORT_TYPE.Multipleinstance3, "3场5波"),
            (SORT_TYPE.Multipleinstance4, "4场6波"), (SORT_TYPE.Multipleinstance5, "5场7波"),
        ];
        foreach (var (ranking, text) in cases)
        {
            RankListSystem.Instance.SendSortList(ranking);
            game.Pass(.1f);
            Assert.Equal(text, RankListModel.Instance.GetRankListDataBySortType(ranking).Single(row => row.IsPlayer).ValueText(ranking));
        }
    }
}
