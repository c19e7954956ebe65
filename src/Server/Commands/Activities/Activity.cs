namespace Yunfan.Server;

/// <summary>Marks a method without arguments that lists activities.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ActivitiesAttribute : Attribute;

/// <summary>One activity as the server runs it. Each kind derives from this and lists its own in a method marked <c>[Activities]</c>.</summary>
/// <param name="name">What payments and letters call it.</param>
public abstract class Activity(ActivityId id, string name = null)
{
    public ActivityId Id => id;
    protected string Name => name;

    /// <summary>The round that runs now; null while the activity is closed.</summary>
    public virtual TimeWindow? Window(Player player) =>
        player.State.ExhaustedActivities.Contains(id) ? null : ActivityCalendar.Round(player.Realm, id);

    /// <summary>The record that the client's pages show. Only asked while the activity runs.</summary>
    public abstract sm_activity_info Info(Player player);

    /// <summary>Checks a claim, purchase or draw, and ends with <see cref="Announce"/>, a payment or a refusal.</summary>
    public abstract void Claim(Player player, int position);

    /// <summary>The client has to hear of a refusal, as a claim without items.</summary>
    public virtual bool AnswersRefusals => false;

    /// <summary>The facts that change its record: the client gets it anew whenever one of them is reported.</summary>
    public virtual IEnumerable<Fact> Follows => [];

    /// <summary>Hears of every payment while it runs.</summary>
    public virtual void OnCharge(Player player, int yuan) { }

    /// <summary>Runs before the client hears of the new day, whether the activity is open or not.</summary>
    public virtual void OnNewDay(Player player) { }

    /// <summary>
    /// What the player has done in the running round, or in the last one while none runs. Whoever asks first after the end of a round settles it.
    /// </summary>
    public ActivityRound Round(Player player)
    {
        var rounds = player.State.Activities;
        var (round, window) = (rounds.GetValueOrDefault(id), Window(player));
        if (round != null && round.Start != window?.Start) MailRest(player, round);
        if (window is not (var start, var end)) return round ?? new();
        if (round?.Start != start)
            rounds[id] = round = new() { Start = start, Before = Follows.Distinct().ToDictionary(f => f, f => Facts.Count(player, f)) };
        round.End = end;
        return round;
    }

    /// <summary>What was reached in a round that is over, and not fetched, is the player's all the same.</summary>
    void MailRest(Player player, ActivityRound round)
    {
        var due = Due(player, round);
        if (due.Count == 0) return;
        foreach (var step in due) Mark(player, round, step.Position);
        player.SendMail(name, $"{name}奖励", "活动结束了，这是您还没来得及领取的奖励。", due.SelectMany(step => ItemList.Parse(step.Rewards)));
    }

    /// <summary>The rewards that are reached in a round, paid for and not taken.</summary>
    protected virtual List<RewardStep> Due(Player player, ActivityRound round) => [];

    /// <summary>Notes that a reward is taken.</summary>
    protected virtual void Mark(Player player, ActivityRound round, int position) => round.Taken |= 1 << position;

    /// <summary>How much of a fact that it follows has come together since a round began.</summary>
    protected static long InRound(Player player, ActivityRound round, Fact fact) => Facts.Count(player, fact) - round.Before.GetValueOrDefault(fact);

    /// <summary>A round's first day is day 1.</summary>
    protected static int DayOf(Player player, ActivityRound round) => player.Realm.Clock.Today - ServerClock.DayOf(round.Start) + 1;
    protected int DayOfRound(Player player) => DayOf(player, Round(player));

    /// <summary>Milliseconds until the contest or the sale ends; below 1 in the days that are only for collecting.</summary>
    protected long MainTimeLeft(Player player) => ActivityCalendar.MainEnd(id, Window(player).Value) - player.Realm.Clock.Now;

    // ---- Selling and giving ----

    /// <summary>Asks for the payment of a position; <see cref="Deliver"/> follows when it is made.</summary>
    protected void Sell(Player player, int position, int yuan, string product) => player.AskToPay(yuan, product, TakePayment, (int)id, position);

    [Goods("activity.pack")]
    static void TakePayment(Player player, int id, int position) => ActivityCommands.Find(id).Deliver(player, position);

    /// <summary>Hands out what was paid for. The activity may have ended since the order.</summary>
    protected virtual void Deliver(Player player, int position) => throw new InvalidOperationException($"activity {id} sells nothing");

    protected void Give(Player player, int position, List<(int Item, long Count)> items)
    {
        player.Give(items);
        Announce(player, position, items);
    }

    /// <summary>Tells the client the new record, and then the items that the player has been given.</summary>
    public void Announce(Player player, int position, IEnumerable<(int Item, long Count)> items)
    {
        PushInfo(player);
        player.Push(GAME.G_SMActivityGetReward, new sm_activity_get_reward
        {
            MainId = (int)id,
            SubPos = position,
            Items = { items.Select(item => new activity_item { ItemId = item.Item, Num = int.CreateSaturating(item.Count) }) },
        });
    }

    public void PushInfo(Player player)
    {
        if (Window(player) != null) player.Push(GAME.G_SMActivityInfo, Info(player));
    }
}
