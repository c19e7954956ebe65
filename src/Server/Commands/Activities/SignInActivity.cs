namespace Yunfan.Server;

/// <summary>A calendar of thirty days. The round's value has a bit for each signed day; its day is that of the last second collection.</summary>
sealed class SignInActivity(ActivityId id) : Activity(id, "每日签到")
{
    [Activities]
    static IEnumerable<Activity> All() => SignInRules.Calendars.Select(id => new SignInActivity(id));

    public override IEnumerable<Fact> Follows => [Fact.Charged];

    int MakeUps(Player player) => Round(player).Counts.GetValueOrDefault(SignInRules.MakeUp);

    public override sm_activity_info Info(Player player)
    {
        var round = Round(player);
        return new()
        {
            SignIn = new()
            {
                MainId = (int)Id, SignInFlag = round.Value, SignInRewardFlag = round.Taken, FillCheckCount = MakeUps(player),
                CurDay = DayOfRound(player), TodayCollectTimes = round.Day == player.Realm.Clock.Today ? 1 : 0,
                TodayRechargeFlag = player.State.ChargedToday > 0,
            },
        };
    }

    public override void Claim(Player player, int position) => Give(player, position, position switch
    {
        SignInRules.Today => Sign(player, DayOfRound(player)),
        SignInRules.MakeUp => MakeUp(player),
        SignInRules.Second => CollectAgain(player),
        _ => OpenBox(player, position),
    });

    List<(int Item, long Count)> Sign(Player player, int day)
    {
        var round = Round(player);
        if (round.Value.HasBit(day - 1)) throw player.Refuse("今日已签到");
        round.Value |= 1 << day - 1;
        return RewardOf(player, day);
    }

    /// <summary>On some days a VIP gets twice as much.</summary>
    List<(int Item, long Count)> RewardOf(Player player, int day)
    {
        var row = SignInRules.Days(Id)[day - 1];
        bool isDoubled = row.NeedVipLevel > 0 && player.State.VipLevel >= row.NeedVipLevel;
        return [(row.Item[0], row.Item[1] * (isDoubled ? 2 : 1))];
    }

    List<(int Item, long Count)> MakeUp(Player player)
    {
        int used = MakeUps(player), roleBirthDay = ServerClock.DayOf(player.State.Created) - ServerClock.DayOf(Round(player).Start) + 1;
        int day = SignInRules.MakeUpDay(Round(player).Value, DayOfRound(player), used, roleBirthDay);
        if (day == 0) throw player.Refuse("没有可补签的");
        player.Pay(MoneyItems.Diamonds, SignInRules.MakeUpPrice(used).Value);
        Round(player).Counts[SignInRules.MakeUp] = used + 1;
        return Sign(player, day);
    }

    List<(int Item, long Count)> CollectAgain(Player player)
    {
        var round = Round(player);
        if (!round.Value.HasBit(DayOfRound(player) - 1)) throw player.Refuse("请先签到");
        if (player.State.ChargedToday == 0) throw player.Refuse("今日充值后可以再领一次");
        if (round.Day == player.Realm.Clock.Today) throw player.Refuse("已领取");
        round.Day = player.Realm.Clock.Today;
        return RewardOf(player, DayOfRound(player));
    }

    List<(int Item, long Count)> OpenBox(Player player, int days)
    {
        var round = Round(player);
        var box = SignInRules.Boxes(Id).Find(box => box.Position == days) ?? throw player.Refuse("没有这个奖励");
        if (round.Taken.HasBit(days - 1)) throw player.Refuse("已领取");
        if (int.PopCount(round.Value) < days) throw player.Refuse("未达到领取条件");
        Mark(player, round, days);
        return ItemList.Parse(box.Rewards);
    }

    protected override List<RewardStep> Due(Player player, ActivityRound round) =>
        SignInRules.Boxes(Id).FindAll(box => box.Need <= int.PopCount(round.Value) && !round.Taken.HasBit(box.Position - 1));

    protected override void Mark(Player player, ActivityRound round, int days) => base.Mark(player, round, days - 1);
}
