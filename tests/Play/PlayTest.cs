using Yunfan.Server;

namespace Yunfan.Tests;

/// <summary>The base of every test that plays the client against its server. Most begin with <c>game.EnterCity()</c>.</summary>
[Collection(ClientCollection.Name)]
public abstract class PlayTest(ServerOptions options = null) : IDisposable
{
    protected readonly GameRun game = new(options);

    /// <summary>Reads or changes the newest player on the server; what changed is pushed as after a request.</summary>
    protected T OnServer<T>(Func<Player, T> ask) => game.OnServer(ask);

    protected void OnServer(Action<Player> change) => game.OnServer(change);

    public virtual void Dispose() => game.Dispose();
}
