using System.Net;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Yunfan.Server;

/// <summary>
/// Stands in for the game's servers on this machine. One port of the loopback address carries the three ends: the login
/// WebSocket at /login, the game's WebSocket at /, and HTTP at the paths of <see cref="WebPages"/>.
/// </summary>
public sealed class LocalServer : IDisposable
{
    readonly WebApplication web;
    readonly Dictionary<Connection, string> connections = [];      // each with its answer to the opening

    public Realm Realm { get; }
    public int Port { get; }
    public string LoginAddress => $"ws://127.0.0.1:{Port}/login";
    public string GameAddress => $"ws://127.0.0.1:{Port}";
    public string WebAddress => $"http://127.0.0.1:{Port}";

    public LocalServer(ServerOptions options = null)
    {
        options ??= new();
        // The usual builders read settings from the working folder and watch all its files, which slows the start.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Listen(IPAddress.Loopback, options.Port);
        });
        web = builder.Build();
        // A foreign name that is made to point at this machine must not let its web pages read ours.
        web.Use((context, next) => context.Request.Host.Host is "127.0.0.1" or "localhost" or "[::1]"
            ? next(context) : Results.BadRequest().ExecuteAsync(context));
        // Web pages open in a browser may not connect: a request that names another origin is turned away.
        // With a clock that is moved by hand, no client is given up because the machine stood still for a while.
        var sockets = new WebSocketOptions { KeepAliveInterval = options.Clock.Stands ? Timeout.InfiniteTimeSpan : TimeSpan.FromSeconds(15) };
        if (!options.Clock.Stands) sockets.KeepAliveTimeout = TimeSpan.FromSeconds(15);
        sockets.AllowedOrigins.Add("http://127.0.0.1");
        web.UseWebSockets(sockets);
        web.MapGet("/login", context => Connect(context, isGame: false));
        web.MapGet("/", context => Connect(context, isGame: true));
        new WebPages(this, options).Map(web);

        try
        {
            web.StartAsync().GetAwaiter().GetResult();      // takes the port first: a second server on it fails here and touches no saved game
            Port = new Uri(web.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>().Addresses.First()).Port;
            Realm = new(options);
        }
        catch
        {
            web.DisposeAsync().AsTask().Wait();
            throw;
        }
    }

    /// <summary>A start has failed as the lock of the saved game is taken: the game runs already.</summary>
    public static bool IsTaken(Exception e) => StateFile.IsTaken(e);

    /// <summary>It has failed as the port is taken, by any program: it may be no game at all.</summary>
    public static bool IsPortTaken(Exception e) => e.InnerException is AddressInUseException;

    /// <summary>Does the part of a start that needs no tables, so that another thread can do it while they load.</summary>
    public static void WarmUp() => JsonSerializer.SerializeToUtf8Bytes(new PlayerState(), SavedGame.Json);

    async Task Connect(HttpContext context, bool isGame)
    {
        if (!context.WebSockets.IsWebSocketRequest || Realm == null)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new Connection(socket, isGame, Realm);
        lock (connections) connections.Add(connection, context.Response.Headers.SecWebSocketAccept);
        await connection.Run();
        lock (connections) connections.Remove(connection);
    }

    public int ConnectionCount
    {
        get { lock (connections) return connections.Count; }
    }

    /// <summary>For tests: the connection whose opening was answered so; null before it is taken up and after its end.</summary>
    internal Connection FindConnection(string handshake)
    {
        lock (connections) return connections.FirstOrDefault(entry => entry.Value == handshake).Key;
    }

    /// <summary>Cuts every connection, as a broken network does.</summary>
    public void DropConnections()
    {
        lock (connections)
            foreach (var connection in connections.Keys.ToList()) connection.Abort();
    }

    /// <summary>Stops without a word to the clients, which then try to come back, and saves the game.</summary>
    public void Dispose()
    {
        DropConnections();
        web.StopAsync(new CancellationTokenSource(TimeSpan.FromSeconds(2)).Token).Wait();
        web.DisposeAsync().AsTask().Wait();
        Realm.Dispose();
    }

    /// <summary>
    /// The server ends when its owner disposes of it. The web host's own way is to take Ctrl+C and the system's signals for itself: a game
    /// with a server in it could then not be stopped.
    /// </summary>
    sealed class OwnersLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
