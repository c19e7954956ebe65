using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>
/// The game that this server keeps: players, clock, chance and timers. Only one thing at a time happens in it, in order;
/// connections and the server's owner hand it work with <see cref="Post"/>.
/// </summary>
public sealed class Realm : IDisposable
{
    static readonly TimeSpan tickInterval = TimeSpan.FromMilliseconds(50);
    readonly Turn turn;
    readonly Timer ticker;
    readonly StateFile file;
    readonly Dictionary<long, Player> players = [];
    readonly HashSet<Session> sessions = [];
    readonly HashSet<GAME> unknown = [];
    int today;
    bool isTouched;
    volatile bool isClosed;

    public readonly ServerOptions Options;
    public readonly RealmState State;
    public readonly TimerList Timers;
    public readonly Cast Cast;

    /// <summary>Accounts that the login end has verified in this run: only they may enter the game.</summary>
    internal readonly VerifiedAccounts Verified = new();

    public readonly Orders Orders = new();

    /// <summary>One source of chance for the whole realm: the same seed and the same requests give the same game.</summary>
    public readonly Random Random;

    /// <summary>When this run began. Clients compare it to notice that the server was restarted.</summary>
    public readonly long StartTime;

    /// <summary>Closed for maintenance: the server list says so, and nobody enters.</summary>
    public volatile bool IsInMaintenance;

    public Realm(ServerOptions options)
    {
        Options = options;
        turn = new(e => Log($"posted work failed: {e}"));
        Random = new(options.Seed);
        StartTime = Clock.Now;
        today = Clock.Today;
        file = new(options.DataFolder, Log);
        State = file.Load(out var saved);
        if (State.Opened == 0) State.Opened = StartTime;
        foreach (var state in saved) Add(state);
        Timers = new(this);
        Cast = new();
        ticker = new(_ => Post(Tick), null, tickInterval, tickInterval);
    }

    public ServerClock Clock => Options.Clock;
    public IReadOnlyDictionary<long, Player> Players => players;
    public void Log(string text) => Options.Log($"[server] {text}");

    public void Post(Action action) => turn.Do(() =>
    {
        if (!isClosed) action();
    });

    /// <summary>Does something in the realm and waits for its result; for the server's owner, never for handlers.</summary>
    public T Ask<T>(Func<Realm, T> question)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        turn.Do(() =>
        {
            try
            {
                ObjectDisposedException.ThrowIf(isClosed, this);
                isTouched = true;
                answer.SetResult(question(this));
            }
            catch (Exception e) { answer.SetException(e); }
        });
        return answer.Task.GetAwaiter().GetResult();
    }

    /// <summary>Moves the clock on and returns when everything due by then has happened.</summary>
    public void Advance(TimeSpan time) => Ask(_ =>
    {
        Clock.Advance(time);
        Tick();
        return true;
    });

    /// <summary>Saves and ends. What is handed in afterwards is not done any more.</summary>
    public void Dispose()
    {
        if (isClosed) return;
        ticker.Dispose();
        Ask(_ =>
        {
            file.Save(State, players.Values, wait: true);
            file.Dispose();
            return isClosed = true;
        });
    }

    void Tick()
    {
        Timers.Run();
        if (today != Clock.Today)
        {
            today = Clock.Today;
            foreach (var player in players.Values.Where(p => p.Session != null).ToList()) player.BeginDay();
        }
        if (isTouched && file.Save(State, players.Values, wait: false)) isTouched = false;
    }

    /// <summary>One failing handler is logged and ends there; the game goes on.</summary>
    public void Guard(string what, Action action)
    {
        isTouched = true;
        try { action(); }
        catch (Exception e) { Log($"{what} failed: {e}"); }
    }

    internal void Handle(Session session, GAME id, Handlers.Command command, IMessage request)
    {
        if (command == null)
        {
            if (unknown.Count < 1000 && unknown.Add(id)) Log($"nothing answers {id} yet");
            return;
        }
        if (command.NeedsPlayer && session.Player == null) return;
        Guard(command.Name, () =>
        {
            if (command.Answer(session, request) is not { } reply) return;
            session.Player?.PushChanges();
            session.Send(id + 1, reply);
        });
        session.Player?.Settle();
    }

    /// <summary>Ends everybody's game. The clients are told why, and have to log in again.</summary>
    public void SendAway(ABORT_REASON reason)
    {
        foreach (var session in sessions.Where(s => s.Connection.IsGame))
            if (session.Player is { } player) player.Kick(reason);
            else session.Abort(reason);
    }

    internal void Opened(Session session) => sessions.Add(session);

    internal void Closed(Session session)
    {
        sessions.Remove(session);
        Leave(session);
    }

    /// <summary>Parts a connection, which may go on, from its player.</summary>
    internal void Leave(Session session)
    {
        if (session.Player is not { } player) return;
        player.Session = null;
        player.State.LastSeen = Clock.Now;
        session.Player = null;
    }

    public Player Find(string account, int server) => players.Values.FirstOrDefault(p => p.State.Account == account && p.State.Server == server);

    public bool IsNameTaken(string name) => Cast.Members.Any(m => m.Name == name) || players.Values.Any(p => p.State.Name == name);

    internal Player Create(string account, int server, string name, int sex)
    {
        var player = Add(new()
        {
            Id = ++State.LastPlayerId, Account = account, Server = server, Name = name, Sex = sex, Created = Clock.Now,
        });
        Handlers.Run(Moment.Create, player);
        return player;
    }

    Player Add(PlayerState state) => players[state.Id] = new(this, state);
}
