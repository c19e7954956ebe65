namespace Yunfan.Server;

/// <summary>A ladder of rewards, each taken once a round. One with a price is bought by its first claim of position 0.</summary>
abstract class StepActivity(ActivityId id, string name) : Activity(id, name)
{
    protected const int Purchase = 0;

    /// <summary>How far the player has come in a round, in the unit of the steps.</summary>
    protected abstract long Progress(Player player, ActivityRound round);

    protected long Progress(Player player) => Progress(player, Round(player));

    /// <summary>It closes for good on the day after its last reward was taken.</summary>
    protected virtual bool RunsOut => false;

    static bool IsBought(ActivityRound round) => round.Bought.ContainsKey(Purchase);
    protected bool IsBought(Player player) => IsBought(Round(player));

    protected override List<RewardStep> Due(Player player, ActivityRound round) => RewardSteps.Price(Id) > 0 && !IsBought(round) ? []
        : RewardSteps.Of(Id).FindAll(step => !round.Taken.HasBit(step.Position) && step.Need <= Progress(player, round));

    public override void Claim(Player player, int position)
    {
        int price = RewardSteps.Price(Id);
        if (price > 0 && !IsBought(player))
        {
            if (position != Purchase) throw player.Refuse("购买后才能领取");
            Sell(player, Purchase, price, Name);
            return;
        }
        var step = RewardSteps.Of(Id).Find(step => step.Position == position) ?? throw player.Refuse("没有这个奖励");
        if (Round(player).Taken.HasBit(position)) throw player.Refuse("已领取");
        if (Progress(player) < step.Need) throw player.Refuse("未达到领取条件");
        Take(player, position, [step]);
    }

    protected void Take(Player player, int position, List<RewardStep> steps)
    {
        foreach (var step in steps) Mark(player, Round(player), step.Position);
        Give(player, position, ItemList.Sum(steps.SelectMany(step => ItemList.Parse(step.Rewards))));
    }

    protected override void Deliver(Player player, int position)
    {
        Round(player).Bought[Purchase] = player.Realm.Clock.Now;
        Announce(player, position, []);
    }

    public override void OnNewDay(Player player)
    {
        int taken = RunsOut ? Round(player).Taken : 0;
        if (taken != 0 && RewardSteps.Of(Id).TrueForAll(step => taken.HasBit(step.Position))) player.State.ExhaustedActivities.Add(Id);
    }
}

/// <summary>A present for each of the first seven days on which the player comes.</summary>
sealed class SevenDaysActivity() : StepActivity(ActivityId.SevenDaya, "七日登录")
{
    [Activities]
    static IEnumerable<Activity> All() => [new SevenDaysActivity()];

    protected override bool RunsOut => true;
    protected override long Progress(Player player, ActivityRound round) => player.State.LoginDays;

    public override sm_activity_info Info(Player player) =>
        new() { SevenData = new() { MainId = (int)Id, RewardFlag = Round(player).Taken, CurValue = (int)Progress(player) } };

    /// <summary>The client names no day: it gets the first one that is due.</summary>
    public override void Claim(Player player, int position)
    {
        player.Require(TableOpenFuncEnum.SevenLogin);
        if (position != 1 || Due(player, Round(player)) is not [var day, ..]) throw player.Refuse("没有可以领取的奖励");
        Take(player, position, [day]);
    }
}

/// <summary>Bought once, then paid out step by step: the growth fund by the city's level, the one-yuan gift by the team's power.</summary>
sealed class FundActivity(ActivityId id, string name, Func<Player, long> progress) : StepActivity(id, name)
{
    [Activities]
    static IEnumerable<Activity> All() =>
    [
        new FundActivity(ActivityId.GrowthFund, "成长基金", player => player.State.Level),
        new FundActivity(ActivityId.OneYuanGift, "一元好礼", player => player.Power()),
    ];

    protected override bool RunsOut => true;
    protected override long Progress(Player player, ActivityRound round) => progress(player);

    public override sm_activity_info Info(Player player) =>
        new() { InvestInfo = new() { MainId = (int)Id, RewardFlag = Round(player).Taken, IsBuyOpen = IsBought(player) } };
}

/// <summary>One track of a pass. Its steps are days of the round, chapters of the sea, or points of the round's daily and weekly tasks.</summary>
sealed class PassActivity(Pass pass, ActivityId track) : StepActivity(track, pass.Name)
{
    [Activities]
    static IEnumerable<Activity> All() => Pass.All.SelectMany(pass => new PassActivity[] { new(pass, pass.Free), new(pass, pass.Paid) });

    public override IEnumerable<Fact> Follows => pass.Type switch
    {
        BuyLingType.IslandLing => [Fact.IslandsCleared, Fact.SeaChapter],
        BuyLingType.Ling3 => [Fact.TaskPoints],
        _ => [],
    };

    protected override long Progress(Player player, ActivityRound round) => pass.Type switch
    {
        BuyLingType.IslandLing => player.ChaptersCleared(),
        BuyLingType.Ling3 => InRound(player, round, Fact.TaskPoints),
        _ => DayOf(player, round),
    };

    public override sm_activity_info Info(Player player)
    {
        var (id, taken, isBought, reached) = ((int)Id, Round(player).Taken, IsBought(player), (int)Progress(player));
        return pass.Type switch
        {
            BuyLingType.IslandLing =>
                new() { RecruitCommandMainInfo = new() { MainId = id, RewardFlag = taken, IsBuyOpen = isBought, IslandChapter = reached } },
            BuyLingType.Ling3 =>
                new() { RecruitCommandTaskInfo = new() { MainId = id, RewardFlag = taken, IsBuyOpen = isBought, CurValue = reached } },
            _ => new() { RecruitCommandInfo = new() { MainId = id, RewardFlag = taken, IsBuyOpen = isBought, CurDay = reached } },
        };
    }
}
