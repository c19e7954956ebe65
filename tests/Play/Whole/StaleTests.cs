using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>What the game shows and holds is so now: also after a midnight, a cut connection or a long sleep.</summary>
public sealed partial class StaleTests : PlayTest
{
    /// <summary>Half a minute before the next midnight, with something used up of everything that a day allows only so often.</summary>
    void GoToTheEve(int days = 0)
    {
        long untilMidnight = OnServer(static player => player.Realm.Clock.UntilMidnight);
        game.Skip(TimeSpan.FromMilliseconds(untilMidnight) + TimeSpan.FromDays(days) - TimeSpan.FromSeconds(30));
        game.Pass(1, frame: .1f);
        OnServer(SpendTheDay);
        game.Pass(1, frame: .1f);
    }

    void PassMidnight() => game.Pass(32, frame: .2f);

    static void SpendTheDay(Player player)
    {
        var state = player.State;
        state.ChargedToday = 30;
        foreach (var type in Enum.GetValues<PointGoldType>()) state.GoldTouches[type] = new(5, 1);
        var alliance = state.Alliance.Today;
        (alliance.GiftsTaken, alliance.HelpsGiven, alliance.HelpsAsked, alliance.FundGiven, alliance.Boxes) = (1, 2, 1, 100, 1);
        foreach (var row in TableDataManager.GetAll<TableCampDonate>()) alliance.Donations[row.id] = 1;
        var all = state.Challenges;
        foreach (var challenge in new ChallengeState[] { all.Tower, all.LoneDefence, all.College, all.TeamDefence, all.WorldBoss, all.PersonalBoss })
            challenge.UsedToday = 1;
        (all.PersonalBoss.BoughtToday, state.Arena.Bought) = (1, 1);
        var world = state.World.Today;
        (world.Raids, world.Boosts, world.TeamsLed, world.TeamsHelped) = (10, 2, 1, 1);
        (state.Trade.RefreshesToday, state.QuickIncomes, state.TookDayReward) = (3, 2, true);
        state.Adored.UnionWith(Enum.GetValues<SORT_TYPE>());
        var ties = player.Today();
        (ties.GiftsLeft, ties.GiftsCollected, ties.HeartsCollected, ties.VisitChests) = (2, 2, 2, 1);
        foreach (var period in new[] { state.Tasks.Day, state.Tasks.Week })
        {
            foreach (long fact in period.Start.Keys.ToList()) period.Start[fact] -= 2;
            (period.Score, period.Chests) = (60, 1);
        }
        foreach (var round in state.Activities.Values) round.Day = player.Realm.Clock.Today;
        foreach (var row in TableDataManager.GetAll<TableMarket>()) state.Market.BoughtToday[row.id] = 1;
        state.Sea.FullPower = FullPower.Used;
        Handlers.Run(Moment.Enter, player);
    }

    // ---- Pages that stay open ----

    [Fact]
    public void Pages_that_stay_open_over_midnight_show_the_new_day_s_counts()
    {
        game.EnterCity();
        game.Do("gm alliance join 1");
        GoToTheEve();
        string[] labels = ["PvpBuyUI/residueCount", "NWorldTeamHelpUI/count", "NWorldRobUI/surplusCount"];
        string Texts() => string.Join(' ', labels.Select(TextOf));
        game.Do("open PvpBuyUI\nopen NWorldTeamHelpUI\nopen NWorldRobUI\nsleep 1");
        string spent = Texts();
        PassMidnight();
        Assert.Equal(("剩余:9次 9/10 0/10", "剩余:10次 10/10 10/10"), (spent, Texts()));
    }

    [Fact]
    public void The_goals_of_the_world_boss_begin_anew_with_the_week()
    {
        game.EnterCity();
        GoToTheEve(days: 4);
        game.Do("gm challenge damage 100000000\nopen WorldBossRewardUI\nsleep 1\nwait list/0/getBtn .1");
        PassMidnight();
        game.Do("gone list/0/getBtn .1\ntext myHurtNum 0");
    }

    [Fact]
    public void The_offices_that_a_new_week_gives_show_on_the_open_pages()
    {
        game.EnterCity();
        game.Do("gm alliance join 1\ngm alliance office 1");
        GoToTheEve(days: 4);
        static int OfficeInRanking() =>
            CampModel.Instance.CampHistoryRankInfoVo.member_list.First(static member => member.char_id == UserDataModel.Instance.UID).offcial_id;
        game.Do("open CampRankListUI\nopen CampSupportItemUI\nsleep 1");
        var before = (TextOf("CampSupportItemUI/num"), OfficeInRanking());
        PassMidnight();
        Assert.Equal((("260", AllianceRules.Leader), ("200", 0)), (before, (TextOf("CampSupportItemUI/num"), OfficeInRanking())));
    }

    [Fact]
    public void The_beast_s_ranking_that_stays_open_over_a_night_without_connection_names_the_new_beast_s_gifts()
    {
        const string Ranking = "NWorldBossHurtRankUI", Gifts = $"{Ranking}/ScrollList/0/rewards";
        game.EnterCity();
        game.Do($"gm alliance join 1\nopen NWorldBossInfoUI\nsleep .5\nclick btnRank\nwait {Ranking}");
        game.Cut();
        game.Skip(TimeSpan.FromDays(1));
        game.Do("wait ReConnectUI\ngone ReConnectUI 60\nsleep 1");
        var shown = TextsOf(Tour.Find(Gifts));
        game.Do($"close {Ranking}\nsleep .5\nclick btnRank\nwait {Ranking}\nsleep 1");
        Assert.Equal(TextsOf(Tour.Find(Gifts)), shown);
    }

    /// <summary>A yes would pay another price than the question names, or begin the new day's fight.</summary>
    [Theory]
    [InlineData("open CampSupportUI\nsleep 1\nclick other_ScrollList/0/btn_help", "今天又可以免费帮忙了")]
    [InlineData("open PersonalBossUI\nsleep 1\nclick PersonalBossUI/btnAdd", "价格已经变了")]
    [InlineData("open KillsCityMainUI\nsleep 1\nclick KillsCityMainUI/Team\nclick Panel_all/btnCollege\nsleep .6\nclick KillsCityBattleUI/btnAuto\n"
        + "click KillsCityBattleUI/btnFight", "阵容已经失效，请重新选择")]
    public void A_question_that_midnight_overtakes_closes_and_says_why(string ask, string why)
    {
        game.EnterCity();
        game.Do("gm alliance join 1\ngm challenge tower 5\ngm challenge defence 6");
        GoToTheEve();
        OnServer(static player =>
        {
            player.State.Alliance.Today.HelpsGiven = TableUnionConfig.DaySupportFreeCount;
            player.PushAlliance();
        });
        game.Do($"{ask}\nwait MsgBoxUI\nsleep 2\nwait MsgBoxUI .1");
        game.Until(() => !IsOpen(nameof(MsgBoxUI)), "the question closes");
        game.Do($"text ToastTipUI {why}");
    }

    // ---- What becomes true by time alone ----

    static bool HasPoint(string tab) => Tour.Find("MainUI/" + tab).Get<MainUIButtonCtrl>().ui_objRedPoint.Active;

    [Fact]
    public void The_main_screen_s_tabs_tell_of_income_at_sea_and_of_a_box_that_others_have_filled()
    {
        const int FirstTaskWithTax = 1024, LeastGift = 50;
        game.EnterCity();
        game.Do($"gm alliance join 1\ngm task addtask {FirstTaskWithTax}\nsleep .1");
        OnServer(static player =>
        {
            player.State.Alliance.Gifts.Clear();
            player.Alliance().DayFund = AllianceRules.Boxes[0].needDonateValue - LeastGift;
        });
        game.LogInAgain();
        SeaSystem.Instance.cm_tower_box_reward();
        game.Pass(.2f);
        Assert.Equal((false, false), (HasPoint("tabSea"), HasPoint("tabAlliance")));
        game.Skip(TimeSpan.FromMinutes(61));
        game.Pass(.2f);
        Assert.Equal((true, true), (HasPoint("tabSea"), HasPoint("tabAlliance")));
    }

    [Fact]
    public void The_sea_s_tab_tells_of_waiting_tax_as_soon_as_the_task_before_it_is_done()
    {
        const int LastTaskWithoutTax = 1023;
        game.EnterCity();
        game.Do($"gm task addtask {LastTaskWithoutTax}\ngm task finishtask {LastTaskWithoutTax}\nsleep .1");
        game.Skip(TimeSpan.FromMinutes(61));
        game.Pass(.2f);
        Assert.False(HasPoint("tabSea"));
        TaskSystem.Instance.SendTaskGetReward(LastTaskWithoutTax);
        game.Pass(.2f);
        Assert.True(HasPoint("tabSea"));
    }

    [Fact]
    public void A_letter_leaves_the_open_list_when_its_time_ends_unless_something_is_in_it()
    {
        static IEnumerable<string> Listed() => TextsOf(Tour.Find("MailUI/scrollMail")).Intersect(["通告", "包裹"]);
        game.EnterCity();
        game.Do("gm mail add 港务局 通告 正文 3600\ngm mail add 港务局 包裹 正文 3600 102 1\nopen MailUI\nsleep 1");
        Assert.Equal(["包裹", "通告"], Listed());
        game.Skip(TimeSpan.FromHours(1));
        game.Pass(.2f);
        Assert.Equal(["包裹"], Listed());
    }

    [Theory]
    [InlineData("MailUI/scrollMail/0/OverTime", "1小时后过期")]
    [InlineData("CampMemberUI/timer", "4天8小时")]
    [InlineData("NWorldBossInfoUI/timer", "8小时59分钟")]
    public void A_countdown_is_right_after_a_sleep_of_three_hours(string label, string left)
    {
        game.EnterCity();
        game.Do($"gm alliance join 1\ngm mail add 港务局 通告 正文 18000\nopen {label.Split('/')[0]}\nsleep 1");
        game.Skip(TimeSpan.FromHours(3));
        game.Step();
        Assert.StartsWith(left, TextOf(label));
    }

    [Theory]
    [InlineData("ActivityGiftList2022 1", "ActivityGiftList2022/timer", "08:59")]
    [InlineData("NWorldBossInfoUI", "NWorldBossInfoUI/timer", "8小时59分钟")]
    public void A_countdown_is_right_when_the_page_hears_it_three_hours_late(string page, string label, string left)
    {
        game.EnterCity();
        game.Do("gm alliance join 1");
        game.LoseAnswers(() =>
        {
            game.Do($"open {page}\nsleep 1");
            game.Skip(TimeSpan.FromHours(3));
        });
        game.Do("wait ReConnectUI\ngone ReConnectUI 60\nsleep .5");
        Assert.StartsWith(left, TextOf(label));
    }

    // ---- What the client holds ----

    /// <summary>Caches, passing signs, ended activities, what only its page asks for, and a count that no page shows.</summary>
    static readonly Regex passing = new(@"_dirtyList|_tempIdItemCache|listedAt|UIManager\._pagesDic|hangUp_Played|_ActicityOpenDic|CampBossDataVo"
        + "|Camp(Log|OtherHelp)InfoList|dayRefreshCount");

    [GeneratedRegex(@"\[\d+\]")]
    private static partial Regex Index();

    /// <summary>The values of each field, whatever their places in its lists.</summary>
    static ILookup<string, string> Held() => Leftovers.WhatIsHeld().Select(static line => line.Split('=', 2)).OrderBy(static line => line[1])
        .ToLookup(static line => Index().Replace(line[0], "[]"), static line => line[1]);

    /// <summary>What the next login changes, and the one after it leaves alone, was stale.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_client_holds_what_the_next_login_brings(bool overMidnight)
    {
        game.EnterAsVeteran();
        game.Server.Realm.GrowsNewPlayers = false;
        GoToTheEve();
        if (overMidnight) PassMidnight();
        else
        {
            game.Cut();
            game.Until(static () => !NetManager.Instance.IsHasConnect(), "the client notices");
            game.Until(static () => NetManager.Instance.IsHasConnect() && !IsOpen(nameof(ReConnectUI)), "the connection is back");
        }
        game.Pass(3, frame: .1f);
        var (before, after, later) = (Held(), HeldAfterLogin(), HeldAfterLogin());
        var stale = before.Concat(after).Select(static field => field.Key).Distinct().Where(field => !passing.IsMatch(field)
            && !before[field].SequenceEqual(after[field]) && after[field].SequenceEqual(later[field])).ToList();
        Assert.True(stale.Count == 0, string.Join('\n',
            stale.Select(field => $"{field}: {Without(before[field], after[field])} -> {Without(after[field], before[field])}")));
    }

    static string Without(IEnumerable<string> some, IEnumerable<string> others) => string.Join(", ", some.Except(others));

    ILookup<string, string> HeldAfterLogin()
    {
        game.LogInAgain();
        game.Pass(3, frame: .1f);
        return Held();
    }
}
