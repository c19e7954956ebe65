namespace Yunfan.Server;

/// <summary>
/// Marks the method (Player, FightEnd) that hears of the end of every played battle of a type: won, lost, left or skipped. What it gives
/// and pushes reaches the client before the result does.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class FightOverAttribute(E_Fight_Type type) : Attribute
{
    public readonly E_Fight_Type Type = type;
}

/// <summary>How a battle has ended.</summary>
public sealed class FightEnd
{
    readonly Player player;
    readonly BattleSession session;

    internal FightEnd(Player player, Fight fight, BattleSession session)
    {
        (this.player, this.session, Fight, Result) = (player, session, fight, session.Result);
    }

    public Fight Fight { get; }

    /// <summary>Turns, waves, damage, and what is left of each hero.</summary>
    public BattleResult Result { get; }
    public bool IsWon => Result.IsWon == true;
    public bool WasSkipped => session.WasSkipped;

    /// <summary>The record that tells the client of the end.</summary>
    public fight_result_record Record => session.Ending;

    /// <summary>The whole battle, for logs that carry their replay with them.</summary>
    public save_battle_fight_data Replay => session.ToSavedBattle();

    public T About<T>() => (T)Fight.About;

    /// <summary>Gives items and lists them on the result page.</summary>
    public void Reward(IEnumerable<(int Item, long Count)> items)
    {
        var reward = items.ToList();
        player.Give(reward);
        Show(reward);
    }

    /// <summary>Lists items on the result page that reach the player in another way.</summary>
    public void Show(IEnumerable<(int Item, long Count)> items) =>
        Record.Rewards.Add(items.Select(i => new fight_object { ItemId = i.Item, ItemNum = i.Count }));
}
