namespace Yunfan.Server;

/// <summary>What the server does later by itself. The list is saved with the players: what fell due while the server was down
/// happens at its next start.</summary>
public sealed class TimerList(Realm realm)
{
    List<TimerState> Waiting => realm.State.Timers;

    internal void Add(Player player, TimeSpan time, Action<Player, long> method, long argument)
    {
        var name = NameOf(method);
        Waiting.Add(new() { Due = realm.Clock.Now + (long)time.TotalMilliseconds, Player = player.State.Id, Method = name, Argument = argument });
    }

    internal void Cancel(Player player, Action<Player, long> method, long argument)
    {
        var name = NameOf(method);
        Waiting.RemoveAll(t => t.Player == player.State.Id && t.Method == name && t.Argument == argument);
    }

    static string NameOf(Action<Player, long> method) => Handlers.Timers.FirstOrDefault(timer => timer.Value.Method == method.Method).Key
        ?? throw new ArgumentException($"{Handlers.NameOf(method.Method)} is not marked [Timer]");

    internal void Run()
    {
        long now = realm.Clock.Now;
        // Earliest first, one at a time: a timer may set or cancel others, which then take their turn.
        while (Waiting.Where(t => t.Due <= now).MinBy(t => t.Due) is { } timer)
        {
            Waiting.Remove(timer);
            if (!realm.Players.TryGetValue(timer.Player, out var player)) continue;
            realm.Guard(timer.Method, () => Handlers.Timers[timer.Method](player, timer.Argument));
            player.Settle();
        }
    }
}
