namespace Yunfan.Server;

/// <summary>Marks a method without arguments that lists activities.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ActivitiesAttribute : Attribute;

/// <summary>One activity as the server runs it. Each kind derives from this and lists its own in a method marked <c>[Activities]</c>.</summary>
public abstract class Activity(ActivityId id)
{
    public ActivityId Id => id;

    /// <summary>The round that runs now; null while the activity is closed.</summary>
    public abstract TimeWindow? Window(Player player);

    /// <summary>The record that the client's pages show.</summary>
    public abstract sm_activity_info Info(Player player);

    /// <summary>Checks a claim, purchase or draw, and ends with <see cref="Announce"/>, a payment or a refusal.</summary>
    public abstract void Claim(Player player, int position);

    /// <summary>The client has to hear of a refusal, as a claim without items.</summary>
    public virtual bool AnswersRefusals => false;

    /// <summary>What the player has done in the running round.</summary>
    protected ActivityRound Round(Player player)
    {
        long start = Window(player)?.Start ?? 0;
        var rounds = player.State.Activities;
        if (!rounds.TryGetValue(id, out var round) || round.Start != start) rounds[id] = round = new() { Start = start };
        return round;
    }

    /// <summary>Tells the client the new record, and then the items that the player has been given.</summary>
    public void Announce(Player player, int position, IEnumerable<(int Item, long Count)> items)
    {
        player.Push(GAME.G_SMActivityInfo, Info(player));
        player.Push(GAME.G_SMActivityGetReward, new sm_activity_get_reward
        {
            MainId = (int)id,
            SubPos = position,
            Items = { items.Select(item => new activity_item { ItemId = item.Item, Num = int.CreateSaturating(item.Count) }) },
        });
    }
}
