namespace Yunfan.Server;

/// <summary>What friends, chat, visits and trades share: who somebody is to the player.</summary>
public static class Ties
{
    const long Hour = 3_600_000;

    public static TiesState TiesOf(this Player player)
    {
        var (all, today) = (player.Realm.State.Ties, player.Realm.Clock.Today);
        if (!all.TryGetValue(player.State.Id, out var ties)) all[player.State.Id] = ties = new();
        if (ties.Today.Day != today) ties.Today = new() { Day = today };
        return ties;
    }

    public static TiesOfDay Today(this Player player) => player.TiesOf().Today;
    public static List<Player> Friends(this Player player) => player.TiesOf().Friends.ConvertAll(player.Realm.Anybody);
    public static bool IsFriendOf(this Player player, long id) => player.TiesOf().Friends.Contains(id);

    /// <summary>The other player whom a request names.</summary>
    public static Player Other(this Player player, long id) =>
        id != player.State.Id && player.Realm.Anybody(id) is { } other ? other : throw player.Refuse("没有这位岛主");

    /// <summary>How long somebody has been away; 0 while he is here. Invented players are here three hours of five.</summary>
    public static long TimeAway(this Player player)
    {
        long now = player.Realm.Clock.Now;
        if (!player.IsInvented) return player.Session != null ? 0 : Math.Max(1, now - player.State.LastSeen);
        return Math.Max(0, (now + player.State.Id * Hour * 7 / 3) % (5 * Hour) - 3 * Hour);
    }

    /// <summary>For news that the next login brings anyway.</summary>
    public static IEnumerable<Player> Present(this Realm realm) => realm.Players.Values.Where(person => person.Session != null);
}
