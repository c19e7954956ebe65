using System.Text.RegularExpressions;
using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>A ranking that is settled when its time is over: its list then stands still, and the places are rewarded by mail.</summary>
/// <param name="rewardOf">The reward of a place, counted from 1; null for none.</param>
sealed partial class ContestActivity(ActivityId id, string name, SORT_TYPE type, Func<int, string> rewardOf) : Activity(id)
{
    const int MoneyRanks = 1, SeaRanks = 2;

    [Activities]
    static IEnumerable<Activity> All() =>
    [
        new ContestActivity(ActivityId.RankMakeMoneyActivity, "赚钱榜", SORT_TYPE.Wealth, place => RankReward(MoneyRanks, place)),
        new ContestActivity(ActivityId.RankGuanKaActivity, "闯关榜", SORT_TYPE.Tower, place => RankReward(SeaRanks, place)),
        .. TableDataManager.GetAll<TableActivityKaiFuRank>().Select(OfOpeningWeek),
    ];

    static ContestActivity OfOpeningWeek(TableActivityKaiFuRank row) => new((ActivityId)row.id, row.Name, (SORT_TYPE)row.RankTypeId,
        place => place switch { 1 => row.FirstReward, 2 => row.SecondReward, 3 => row.ThirdReward, _ => row.otherReward });

    /// <summary>A row says its places in words: "第4-10名" ends with the tenth.</summary>
    static string RankReward(int rankType, int place) => TableDataManager.GetAll<TableActivityRank>()
        .Where(row => row.RankType == rankType && place <= int.Parse(LastPlace().Match(row.RankDesc).Value))
        .Select(row => $"{ItemList.Text(row.OtherItem)},{row.RewardItems}").FirstOrDefault();

    [GeneratedRegex(@"\d+(?=名)")]
    private static partial Regex LastPlace();

    public override sm_activity_info Info(Player player) => new() { SortRank = new() { MainId = (int)Id } };

    public override void Claim(Player player, int position) => throw player.Refuse("排名奖励会在结算后通过邮件发放");

    /// <summary>Whoever comes first on a day does this for the whole realm.</summary>
    public override void OnNewDay(Player player)
    {
        var realm = player.Realm;
        var contest = realm.State.Contests.GetValueOrDefault(Id);
        if (contest is { Result: null } && contest.End <= realm.Clock.Now) Settle(realm, contest);
        if (Window(player) is { } round && round.Start != contest?.Start && MainTimeLeft(player) > 0)
            realm.State.Contests[Id] = new() { Start = round.Start, End = ActivityCalendar.MainEnd(Id, round) };
    }

    /// <summary>By the list of the last evening: since then the invented players have grown.</summary>
    void Settle(Realm realm, ContestState contest)
    {
        var ranking = realm.Cast.AsOf(ServerClock.DayOf(contest.End) - 1, () => realm.RankList(type));
        contest.Result = ranking.ToByteArray();
        foreach (var (index, row) in ranking.Datas.Index())
            if (realm.Players.TryGetValue(row.Id, out var person) && rewardOf(index + 1) is { } reward)
                person.SendMail("排行活动", $"{name}排名奖励", $"恭喜！您在{name}中获得了第{index + 1}名。", ItemList.Parse(reward));
        if (ranking.Datas is [var first, ..] && realm.Anybody(first.Id) is { } winner) realm.Announce($"{name}已经结算，{{0}}夺得了第一名！", winner);
    }

    [Command(GAME.G_CMActivityData)]
    static sm_activity_data List(Player player, cm_activity_data request) =>
        (ActivityCommands.Running(player, request.MainId) as ContestActivity)?.Standing(player);

    sm_activity_data Standing(Player player)
    {
        bool isOver = MainTimeLeft(player) <= 0;
        byte[] result = isOver ? player.Realm.State.Contests.GetValueOrDefault(Id)?.Result : null;
        var list = result != null ? sm_sort_list.Parser.ParseFrom(result) : player.Realm.RankList(type);
        return new() { MainId = (int)Id, IsRewarded = isOver, Data = list };
    }
}
