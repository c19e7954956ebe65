using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>
/// The game that this server keeps: players, clock, chance and timers. Only one thing at a time happens in it, in order;
/// connections and the server's owner hand it work with <see cref="Post"/>.
/// </summary>
public sealed class Realm : IDisposable
{
    const long WarnAgain = 60_000;
    static readonly TimeSpan tickInterval = TimeSpan.FromMilliseconds(50);
    readonly Turn turn;
    readonly Timer ticker;
    readonly StateFile file;
    readonly Dictionary<long, Player> players = [];
    readonly HashSet<Session> sessions = [];
    readonly HashSet<GAME> unknown = [];
    readonly Dictionary<Player, long> warned = [];
    int today;
    long lastTick, lastNumber;
    bool isTouched;
    volatile bool isClosed;

    public readonly ServerOptions Options;
    public readonly RealmState State;
    public readonly TimerList Timers;
    public readonly Cast Cast;

    /// <summary>Accounts that the login end has verified in this run: only they may enter the game.</summary>
    internal readonly VerifiedAccounts Verified = new();

    /// <summary>One source of chance for the whole realm: the same seed and the same requests give the same game.</summary>
    public readonly Random Random;

    /// <summary>When this run began. Clients compare it to notice that the server was restarted.</summary>
    public readonly long StartTime;

    /// <summary>Closed for maintenance: the server list says so, and nobody enters.</summary>
    public volatile bool IsInMaintenance;

    /// <summary>For tests: new roles skip the beginning (<see cref="Moment.Grow"/>).</summary>
    public volatile bool GrowsNewPlayers;

    /// <summary>Numbers the messages to the players. They begin at the time of the start, so those of an earlier run are always lower.</summary>
    internal long NextNumber() => ++lastNumber;

    public Realm(ServerOptions options)
    {
        Options = options;
        turn = new(e => Fault($"posted work failed: {e}"));
        Random = new(options.Seed);
        file = new(options.DataFolder, Log);
        var saved = file.Load();
        State = saved.Realm;
        Clock.State = State.Clock;
        lastTick = lastNumber = StartTime = Clock.Now;
        today = Clock.Today;
        if (State.Opened == 0) State.Opened = StartTime;
        Timers = new(this);
        Cast = new(this);
        foreach (var state in saved.Players) Add(state);
        foreach (var player in players.Values) Handlers.SetUp(player);
        // With a clock that is moved by hand, the machine's time must not decide between which two requests a timer runs.
        ticker = new(_ => Post(Clock.Stands ? SaveIfDue : Tick), null, tickInterval, tickInterval);
    }

    public bool IsClosed => isClosed;
    public ServerClock Clock => Options.Clock;
    public IReadOnlyDictionary<long, Player> Players => players;

    /// <summary>All who can be met, ranked and compared: people and invented players.</summary>
    public IEnumerable<Player> Everybody => players.Values.Concat(Cast.Members);

    /// <summary>A person or an invented player; null for an id that nobody has.</summary>
    public Player Anybody(long id) => players.GetValueOrDefault(id) ?? Cast.Find(id);

    public void Log(string text) => Options.Log($"[server] {text}");

    /// <summary>What the player has to know about his saved game since it was loaded; null when all was well.</summary>
    public string LoadNotice => file.Notice;

    /// <summary>Why the last save did not reach the disk; null when it did.</summary>
    public string SaveFailure => file.Failure;

    /// <summary>Logs something that is the server's own fault.</summary>
    void Fault(string text)
    {
        Log(text);
        Options.Fault?.Invoke(text);
    }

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
            foreach (var player in players.Values) Handlers.Run(Moment.Close, player);
            SaveNow();
            file.Dispose();
            return isClosed = true;
        });
    }

    void Tick()
    {
        long passed = Clock.Now - lastTick;
        lastTick += passed;
        foreach (var session in sessions) session.Player?.State.OnlineTime += passed;
        Timers.Run();
        if (today != Clock.Today)
        {
            today = Clock.Today;
            foreach (var player in players.Values.Where(p => p.Session != null).ToList()) player.BeginDay();
        }
        SaveIfDue();
    }

    void SaveIfDue()
    {
        if (isTouched && file.IsReady)
        {
            isTouched = false;
            Save();
        }
        if (file.Failure != null) isTouched = true;      // tried again until it works
        WarnOfFailedSave();
    }

    Task Save()
    {
        State.Clock = Clock.State;
        return file.Save(State, players.Values.Select(p => p.State));
    }

    /// <summary>Returns when the game is on the disk: for what must not be lost in the second until the next save, like a payment.</summary>
    public void SaveNow() => Save().Wait();

    /// <summary>The words stand for a moment only. Who missed them would play on for hours and lose them all, so they come again.</summary>
    void WarnOfFailedSave()
    {
        if (file.Failure == null) warned.Clear();
        else
            foreach (var player in players.Values.Where(p => p.Session != null && Clock.Now - warned.GetValueOrDefault(p) >= WarnAgain))
            {
                warned[player] = Clock.Now;
                player.Notify("存档写入失败，进度暂时无法保存，请检查磁盘空间");
            }
    }

    /// <summary>One failing handler is logged and ends there; the game goes on. False when it failed.</summary>
    public bool Guard(string what, Action action)
    {
        isTouched = true;
        try { action(); }
        catch (Refusal) { }
        catch (Exception e)
        {
            Fault($"{what} failed: {e}");
            return false;
        }
        return true;
    }

    internal void Handle(Session session, GAME id, Handlers.Command command, IMessage request)
    {
        if (command == null)
        {
            if (unknown.Count < 1000 && unknown.Add(id)) Fault($"nothing answers {id}");
            return;
        }
        var player = session.Player;
        if (command.NeedsPlayer && player == null) return;
        if (today != Clock.Today) Tick();      // or the day's first request would meet the day before
        Guard(command.Name, () =>
        {
            if (command.Needs != 0) player.Require(command.Needs);
            if (command.Answer(session, request) is not { } reply) return;
            if (command.NeedsPlayer) player.Push(id + 1, reply);
            else session.Send(id + 1, reply);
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

    /// <summary>Somebody is in the game with this account, or still at his login page.</summary>
    internal bool IsSignedIn(string account) => sessions.Any(session => (session.Player?.State.Account ?? session.Account) == account);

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
        Handlers.Run(Moment.Leave, player);
    }

    public Player Find(string account, int server) => players.Values.FirstOrDefault(p => p.State.Account == account && p.State.Server == server);

    public bool IsNameTaken(string name) => Cast.HasName(name) || players.Values.Any(p => p.State.Name == name);

    internal Player Create(string account, int server, string name, int sex)
    {
        State.LastPlayerId = Math.Max(State.LastPlayerId, players.Keys.DefaultIfEmpty().Max());
        var player = Add(new()
        {
            Id = ++State.LastPlayerId, Account = account, Server = server, Name = name, Sex = sex, Created = Clock.Now,
            Worn = { [E_FASHION.TypeHead] = LookCommands.FirstHead },
        });
        Handlers.SetUp(player);
        if (GrowsNewPlayers) Handlers.Run(Moment.Grow, player);
        SaveNow();
        return player;
    }

    Player Add(PlayerState state) => players[state.Id] = new(this, state);
}
