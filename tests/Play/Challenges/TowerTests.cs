namespace Yunfan.Tests;

public sealed class TowerTests : ChallengeTest
{
    const string Tower = nameof(CityClimbTowerMainUI), Before = nameof(CityClimbTowerBattleUI), Sweep = nameof(CityClimbTowerSweepUI);

    static CityClimbTowerModel Model => CityClimbTowerModel.Instance;

    void Open(int floors) => game.Do($"gm challenge tower {floors}\nopen {Tower}\nwait {Tower}\nsleep 1");

    [Fact]
    public void A_won_floor_rises_on_the_tower_and_a_lost_one_does_not()
    {
        Open(floors: 0);
        game.Do($"shot tower-first\nclick {Tower}/btnSweep\ntext ToastTipUI 没有可扫荡的关卡\nclick {Tower}/btnChallenge\nsleep 0.6\nshot tower-before");
        game.Do($"text {Before}/curNum 5/5\nclick PersonList/5\ntext ToastTipUI 选择已经最大\nclick PersonList/0\ntext {Before}/curNum 4/5");
        game.Do($"click {Before}/btnFight\ntext CityClimbTowerTipsUI 上阵人数不足\nsleep 0.4\nshot tower-too-few\nclick CityClimbTowerTipsUI/btnOk");
        long coins = Owned(Coins);
        Win(Tower, "tower-won");

        List<bool> blocks = [];
        var listeners = new EventListeners().On(EventName.EVENT_GUIDE_BLOCK_ALL_UI, (isBlocked, _) => blocks.Add(isBlocked));
        game.Do($"sleep 0.3\nshot tower-grows\nwait {Tower}/btnChallenge 3.2\nsleep 0.4\ntext {Tower}/topTitle 第2层");
        listeners.Clear();
        Assert.Equal([false], blocks);
        Assert.Equal(coins + CityClimbTowerConfig.Instance.GetCurCityClimbTowerVo(1).itemList[0].num, Owned(Coins));

        game.Do($"click {Tower}/btnChallenge\nsleep 0.6\ntext {Before}/curNum 4/5\nclick PersonList/4\nclick {Before}/btnFight");
        Lose(Tower);
        game.Do($"text {Tower}/topTitle 第2层");
        game.StopServer();
        game.StartServer();
        game.LogInAgain();
        Assert.Equal((1, 5), (Model.Cleared, Model.fightList.Count));
    }

    [Fact]
    public void The_result_page_leads_on_to_the_next_floor_which_a_strong_team_skips()
    {
        Open(floors: 2);
        game.Do($"click {Tower}/btnChallenge\nsleep 0.6\nclick {Before}/btnFight");
        game.Do("free\ngm battle win\nwait MatchThreeResultUI 20\nsleep 3\nclick MatchThreeResultUI/Next\ngone MatchThreeResultUI");
        Skip(Tower);
        Assert.Equal((4, EGameState.MainCity), (State.Tower.Cleared, GameStageManager.GameState));
    }

    [Fact]
    public void A_floor_with_a_reward_marks_the_tower_in_the_city()
    {
        game.Build(GameDefines.BuildingID_205);
        Open(floors: 9);
        game.Do($"click {Tower}/btnChallenge\nsleep 0.6\nclick {Before}/btnFight\nfree\ngm battle win\nwait MatchThreeResultUI 20\nsleep 3");
        game.Do($"click MatchThreeResultUI/btnConfirm\nwait {Tower}/btnChallenge 10\nsleep 1\nclick {Tower}/BtnReturn\nsleep 1\nshot tower-marked");
        Assert.True(LCMgr.Instance.GetMainModule<LCModuleBuildingUI>().GetBuildingByBuildingID(GameDefines.BuildingID_205)._redPoint.Active);
    }

    [Fact]
    public void Who_drags_the_tower_while_it_scrolls_to_its_top_has_it_at_once()
    {
        game.Do($"gm challenge tower 40\nopen {Tower}\ndrag 360,700 0,-60 .1\nsleep 1");
        var tower = UIManager.Instance.GetUIPage<CityClimbTowerMainUI>().view.middleScrollView;
        Assert.InRange(tower.VerticalNormalizedPosition, 0, .9f);
    }

    [Fact]
    public void The_picks_outlast_a_broken_connection()
    {
        Open(floors: 0);
        game.Do($"click {Tower}/btnChallenge\nsleep 0.6\nclick PersonList/0\ntext {Before}/curNum 4/5");
        game.Expect("connect error");
        game.Do($"cut\nwait ReConnectUI\ngone ReConnectUI 60\nsleep 0.4\ntext {Before}/curNum 4/5");
        game.Do($"click PersonList/0\ntext {Before}/curNum 5/5\nclick {Before}/btnFight\nwait MatchThreeUI 20");
    }

    [Fact]
    public void Two_sweeps_are_free_and_a_reward_is_taken_once()
    {
        game.Do("gm challenge tower 12");
        game.Build(GameDefines.BuildingID_205);
        var roof = LCMgr.Instance.GetMainModule<LCModuleBuildingUI>().GetBuildingByBuildingID(GameDefines.BuildingID_205);
        Assert.True(roof._redPoint.Active);
        game.Shoot("tower-in-city");
        game.Do($"building 205\nwait {Tower}\nsleep 1");
        game.Shoot("tower-high");

        // He has just what the third sweep costs.
        OnServer(player => player.TryTake(Diamonds, player.Count(Diamonds) - 20));
        foreach (string label in new[] { "免费", "免费", "确定" })
        {
            game.Do($"click {Tower}/btnSweep\ntext {Sweep}/btnOk {label}\nsleep 0.4\nshot tower-sweep\nclick {Sweep}/btnOk");
            CloseRewards();
        }
        game.Do($"gone {Sweep}\ntext {Tower}/mainRemainTimes 7");
        Assert.Equal(0, Owned(Diamonds));

        // The reward that waits still swings to both sides alike.
        var reward = Tour.Find($"{Tower}/mainRewardList");
        float[] turns = [.. Enumerable.Range(0, 60).Select(_ => { game.Step(); return reward.LocalRotation; })];
        Assert.Equal(0, turns.Min() + turns.Max(), .1f);
        game.Do($"click {Tower}/btnSweep\nsleep 0.4\nclick {Sweep}/btnOk\nwait AccessUI\nclose AccessUI\nsleep 0.4");

        // Midnight brings the sweeps back, and closes the page that asks a price for one.
        game.Skip(TimeSpan.FromDays(1));
        game.Do($"gone {Sweep}\ntext {Tower}/mainRemainTimes 10");

        game.Do($"click {Tower}/btnRank\nsleep 0.6\ntext MyRankingItem 12关\nshot tower-rank\nclick CityClimbTowerRankUI/btn_Close\nsleep 0.4");
        game.Do($"wait {Tower}/RewardRedPoint\nclick {Tower}/btnReward\nsleep 0.8\nshot tower-rewards\nclick list/0/getBtn");
        CloseRewards();
        game.Do($"wait list/0/isRewardObj\nclick list/1/noGetBtn\ntext ToastTipUI 未达到层数\ngone {Tower}/RewardRedPoint");
        Assert.Equal([10], State.Tower.Claimed);
        Assert.False(roof._redPoint.Active);

        game.Do("click CityClimbTowerRewardUI/btn_Close\nsleep 0.4");
        Open(floors: 100);
        game.Do($"text {Tower}/topTitle 已达顶层\ngone {Tower}/btnChallenge\nshot tower-top");
    }
}
