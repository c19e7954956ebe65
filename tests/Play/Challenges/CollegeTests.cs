namespace Yunfan.Tests;

public sealed class CollegeTests : ChallengeTest
{
    const string College = nameof(CityCollegeMainUI), Before = nameof(CityCollegeBattleUI);
    const int Island = 2;

    static MTRetUIBGCtrl Victory => Tour.Find("MatchThreeResultUI/Victory").Get<MTRetUIBGCtrl>();
    static int StarsShown => Victory._stars.Count(star => star.Sprite == Victory._starOn);

    [Fact]
    public void A_class_won_with_the_wrong_team_is_bettered_but_pays_once()
    {
        Enter(Island, College);
        game.Do($"text {College}/curCheckNum 1-1关\nclick Class#2\ntext ToastTipUI 需先通过上一关卡\nshot college-first");
        game.Do($"click Class#1\nwait {Before}\nsleep 0.6\nwait {Before}/checkBoxTwoCheck\nshot college-before");

        // The first class asks for a blue hero.
        game.Do($"click {Before}/Blue\nclick PersonList/0\ngone {Before}/checkBoxTwoCheck\nclick {Before}/btnFight\ntext ToastTipUI 勇士数量不足");
        game.Do($"click {Before}/Green\nclick PersonList/1\nclick {Before}/btnFight");
        Win(College, "college-won", () => Assert.Equal(2, StarsShown));
        long coins = Owned(Coins);
        game.Do($"sleep 0.8\ntext {College}/curCheckNum 1-2关\ntext {College}/checkSliderText (2/30)\nclick {College}/btnFight\nsleep 0.6");
        game.Do($"click {Before}/Green\nclick {Before}/btnAuto\nsleep 0.2");
        Assert.Single(CityCollegeModel.Instance.fightList.Select(static hero => hero.tabPerson.personRank).Distinct());
        // The second class takes two red heroes at most: they come first, though one is weaker than the others.
        const int Red = 5;
        game.Do($"click {Before}/All\nclick {Before}/btnAuto\nsleep 0.2");
        Assert.Equal(2, CityCollegeModel.Instance.fightList.Count(static hero => hero.tabPerson.personRank == Red));
        game.Do($"wait {Before}/checkBoxTwoCheck\nclick {Before}/btnFight");
        Lose(College);

        game.Do($"click Class#1\nsleep 0.6\nclick {Before}/btnAuto\nwait {Before}/checkBoxTwoCheck\nclick {Before}/btnFight");
        Win(College, "college-bettered", () => Assert.Equal(3, StarsShown));
        game.Do($"sleep 0.8\ntext {College}/curCheckNum 1-1关\ntext {College}/checkSliderText (3/30)\nclick Class#1\ntext ToastTipUI 该关卡已满星");
        Assert.Equal((1, coins), (State.College.Cleared, Owned(Coins)));
    }

    [Fact]
    public void Stars_open_goals_and_chapters()
    {
        game.Do("gm challenge college 20 2");
        Enter(Island, College);

        // The third chapter needs a higher city: the page stays with the second.
        game.Do($"text {College}/curCheckNum 2-10关\ntext {College}/nextOpenCityLevelText 14\nshot college-chapter");
        game.Do("click rewardListCtrl/Chest#1\nsleep 0.8\nshot college-goals\nclick list/1/getBtn");
        CloseRewards();
        game.Do("wait list/1/isRewardObj\nclick list/2/btnGo\ngone CityCollegeStarRewardUI");
        Assert.Equal([5], State.College.Claimed);

        game.Do($"wait {College}/RewardRedPoint\nclick {College}/btnReward\nsleep 0.8\nclick list/0/getBtn");
        CloseRewards();
        game.Do("wait list/0/isRewardObj\nshot college-stages\nclick list/4/noGetBtn\ntext ToastTipUI 未达到层数,无法领取");
        game.Do("click CityCollegeRewardUI/btn_Close\nsleep 0.4");

        game.Do($"click {College}/btnSweep\nsleep 0.4\nclick CityClimbTowerSweepUI/btnOk");
        CloseRewards();
        game.Do($"text {College}/mainRemainTimes 9\nclick {College}/btnRank\nsleep 0.6\ntext MyRankingItem 40星\nshot college-rank");
        game.Do($"click CityCollegeRankUI/btn_Close\nsleep 0.4\nclick {College}/Chapters\nsleep 0.8\nshot college-chapters");
        game.Do($"text chapterList/2 12/14级开启\nclick chapterList/2\ntext ToastTipUI 章节未开启\nclick chapterList/0\ntext {College}/curCheckNum 1-1关");
        game.LogInAgain();
        Assert.Equal((40, true, false), (CityCollegeConfig.Instance.GetAllStar(), Claimed(2), Claimed(1)));
        Assert.Equal((true, false), (CityCollegeModel.Instance.IsRewardByLayerId(5), CityCollegeModel.Instance.IsRewardByLayerId(10)));

        static bool Claimed(int goal) => CityCollegeModel.Instance.GetIsRewardByIndex(goal, chapter: 2);
    }
}
