using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>
/// Speaks for a player inside the realm, without a socket: fast enough for thousands of play-throughs. Use it within <c>OnServer</c>; the
/// real client hears nothing meanwhile.
/// </summary>
sealed class DirectClient : IConnection, IDisposable
{
    readonly Player player;
    readonly Session real;
    readonly List<msg_rsp> received = [];

    public DirectClient(Player player)
    {
        (this.player, real) = (player, player.Session);
        player.Session = new(player.Realm, this) { Player = player };
    }

    /// <summary>False when the request is refused.</summary>
    public bool Ask(GAME command, IMessage request)
    {
        received.Clear();
        try
        {
            if (Handlers.Commands[command].Answer(player.Session, request) is { } reply) player.Push(command + 1, reply);
            return true;
        }
        catch (Refusal) { return false; }
    }

    /// <summary>What the last request has brought under this command; null for nothing.</summary>
    public T Heard<T>(GAME command) where T : class, IMessage<T>, new() =>
        received.FindLast(message => message.Cmd == (int)command) is { } found ? new MessageParser<T>(() => new()).ParseFrom(found.Data) : null;

    public void Dispose() => player.Session = real;

    bool IConnection.IsGame => true;
    (int Handled, int Sent) IConnection.Traffic => default;
    void IConnection.Send(msg_rsp message) => received.Add(message);
    void IConnection.CloseSoon() { }
    void IConnection.Abort() { }
}
