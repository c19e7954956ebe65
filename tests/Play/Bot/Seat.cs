using System.Collections.Concurrent;
using Google.Protobuf;

namespace Yunfan.Tests.Bot;

/// <summary>
/// Where the bot sits: a server of its own without GM texts, a socket to it, and its clock. Whatever the bot does is a request over that
/// socket and takes the time that a person would need. It keeps no models: what pages would show, it reads from <see cref="Me"/>.
/// </summary>
sealed class Seat : IDisposable
{
    /// <summary>Seconds to find a button, press it and see what comes of it.</summary>
    public const double Tap = 4;

    const string Account = "bot";
    static readonly ILookup<Type, GAME> commands = Handlers.Commands.ToLookup(entry => entry.Value.RequestType, entry => entry.Key);

    readonly LocalServer server;
    readonly ConcurrentQueue<string> faults = [];
    WireClient wire;

    /// <summary>The server's record of the player. Only to be read.</summary>
    public Player Me { get; }
    public TimeSpan Played { get; private set; }
    public int Day => 1 + Me.Realm.Clock.Today - ServerClock.DayOf(Me.State.Created);

    /// <summary>How many requests the server has carried out.</summary>
    public int Deeds { get; private set; }
    public IEnumerable<string> ServerFaults => faults;

    public Seat(int seed)
    {
        server = new(new() { Port = 0, Seed = seed, Clock = new(GameRun.Start), Log = _ => { }, Fault = faults.Enqueue });
        LogIn();
        Me = server.Realm.Ask(realm => realm.Players[wire.Me.CharId]);
    }

    void LogIn() => wire = WireClient.Enter(server, Account, isGrown: false).GetAwaiter().GetResult();

    /// <summary>Sends what the bot is sure of: a refusal fails the test.</summary>
    public void Do(IMessage request, double seconds = Tap)
    {
        if (Send(request, seconds) is { } refusal) Assert.Fail($"{request.GetType().Name} {request} was refused: {refusal}");
    }

    public bool Try(IMessage request, double seconds = Tap) => Send(request, seconds) == null;

    /// <summary>Null when the request was carried out, else the server's reason.</summary>
    string Send(IMessage request, double seconds)
    {
        var command = commands[request.GetType()].First();
        // What the server has said while time passed must not be taken for a refusal.
        wire.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time()).GetAwaiter().GetResult();
        wire.Received.Clear();
        bool isAnswered = wire.IsTaken(command, request).GetAwaiter().GetResult();
        string refusal = isAnswered ? null : Heard<sm_send_notify_text>(GAME.G_SMNotifyText)?.NotifyText;
        if (refusal == null) Deeds++;
        Spend(refusal == null ? seconds : 0);
        return refusal;
    }

    /// <summary>What the last request has brought under this command; null for nothing.</summary>
    public T Heard<T>(GAME command) where T : class, IMessage<T>, new() => wire.Last<T>(command);

    public void Spend(double seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        Played += time;
        server.Realm.Advance(time);
    }

    /// <summary>Watches the screen until something has happened, which has to be within two minutes.</summary>
    public void WaitUntil(Func<bool> condition, string what)
    {
        for (int seconds = 0; !condition(); seconds++)
        {
            Assert.True(seconds < 120, $"Waited in vain until {what}");
            Spend(1);
        }
    }

    /// <summary>Closes the game, and logs in again after so long.</summary>
    public void StayAway(TimeSpan time)
    {
        wire.Leave(server);
        server.Realm.Advance(time);
        LogIn();
        Spend(Tap);
    }

    public void Dispose()
    {
        wire.Socket.Dispose();
        server.Dispose();
    }
}
