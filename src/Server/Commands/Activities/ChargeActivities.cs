namespace Yunfan.Server;

/// <summary>One payment, then a present on that day and on the next two. The greater offer follows when the small one is exhausted.</summary>
sealed class FirstPaymentActivity(ActivityId id) : StepActivity(id, "首充礼包")
{
    [Activities]
    static IEnumerable<Activity> All() =>
        [new FirstPaymentActivity(ActivityId.FirstRechargeSix), new FirstPaymentActivity(ActivityId.FirstRechargeThirty)];

    protected override bool RunsOut => true;

    public override TimeWindow? Window(Player player) =>
        Id == ActivityId.FirstRechargeSix || player.State.ExhaustedActivities.Contains(ActivityId.FirstRechargeSix) ? base.Window(player) : null;

    protected override long Progress(Player player, ActivityRound round) =>
        round.Bought.TryGetValue(Purchase, out long time) ? player.Realm.Clock.Today - ServerClock.DayOf(time) + 1 : 0;

    public override sm_activity_info Info(Player player) => new()
    {
        FirstCharge = new()
        {
            MainId = (int)Id, RewardFlag = Round(player).Taken, BuyTime = Round(player).Bought.GetValueOrDefault(Purchase),
            FinishDay = (int)Math.Min(Progress(player), RewardSteps.Of(Id).Count),
        },
    };
}

/// <summary>Presents for all that is paid within a round: a day, the opening week, or two weeks.</summary>
sealed class ChargeTotalActivity(ActivityId id, string name) : StepActivity(id, name)
{
    [Activities]
    static IEnumerable<Activity> All() =>
    [
        new ChargeTotalActivity(ActivityId.DayTotalCharge, "每日累充"),
        new ChargeTotalActivity(ActivityId.KaifuTotalCharge, "累计充值"),
        new ChargeTotalActivity(ActivityId.CycleTotalCharge, "累计充值"),
    ];

    public override IEnumerable<Fact> Follows => [Fact.Charged];
    protected override long Progress(Player player, ActivityRound round) => round.Value;

    public override void OnCharge(Player player, int yuan) => Round(player).Value = int.CreateSaturating(Progress(player) + yuan);

    public override sm_activity_info Info(Player player)
    {
        var round = Round(player);
        return Id == ActivityId.DayTotalCharge
            ? new() { DailyRechargeInfo = new() { MainId = (int)Id, RewardFlag = round.Taken, CurValue = round.Value } }
            : new() { CostGold = new() { MainId = (int)Id, RewardFlag = round.Taken, CurValue = round.Value } };
    }
}

/// <summary>A present for each day on which enough was paid.</summary>
sealed class ChargeDaysActivity() : StepActivity(ActivityId.SevenDayConstantCharge, "七日充值")
{
    [Activities]
    static IEnumerable<Activity> All() => [new ChargeDaysActivity()];

    public override IEnumerable<Fact> Follows => [Fact.Charged];
    protected override long Progress(Player player, ActivityRound round) => round.Value;

    public override void OnCharge(Player player, int yuan)
    {
        var round = Round(player);
        var next = TableDataManager.GetById<TableActivitySevenDayConstantCharge>(round.Value + 1, false);
        if (next == null || round.Day == player.Realm.Clock.Today || player.State.ChargedToday < next.NeedMoney) return;
        round.Day = player.Realm.Clock.Today;
        round.Value++;
    }

    public override sm_activity_info Info(Player player)
    {
        var round = Round(player);
        return new()
        {
            WeeklyRechargeInfo = new()
            {
                MainId = (int)Id, RechargeDays = round.Value, RewardDays = int.PopCount(round.Taken), CurValue = player.State.ChargedToday,
                TodayRechargeState = round.Day == player.Realm.Clock.Today,
            },
        };
    }

    /// <summary>The record only says how many days are taken, so a day brings the earlier ones with it.</summary>
    public override void Claim(Player player, int position)
    {
        var due = Due(player, Round(player)).FindAll(day => day.Position <= position);
        if (!due.Exists(day => day.Position == position)) throw player.Refuse("没有可以领取的奖励");
        Take(player, position, due);
    }
}

/// <summary>A present for each of so many days in a row on which enough was paid. A day without begins the count anew.</summary>
sealed class ChargeStreakActivity() : StepActivity(ActivityId.CycleConstantCharge, "连续充值")
{
    [Activities]
    static IEnumerable<Activity> All() => [new ChargeStreakActivity()];

    public override IEnumerable<Fact> Follows => [Fact.Charged];

    /// <summary>The longest row of the round, so that a present which was reached stays so.</summary>
    protected override long Progress(Player player, ActivityRound round) => round.Value;

    public override void OnCharge(Player player, int yuan)
    {
        var round = Round(player);
        int today = player.Realm.Clock.Today, days = round.Day == today - 1 ? round.DaysInARow + 1 : 1;
        var step = TableDataManager.GetById<TableActivityConstantCharge>(days, false);
        if (step == null || round.Day == today || player.State.ChargedToday < step.NeedMoney) return;
        (round.Day, round.DaysInARow, round.Value) = (today, days, Math.Max(round.Value, days));
    }

    public override sm_activity_info Info(Player player) =>
        new() { ContinuCharge = new() { MainId = (int)Id, RewardFlag = Round(player).Taken, CurValue = Round(player).Value } };
}
