using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>
/// One client's connection, before and after it has a player.
///
/// To add a command, write a static method in the file of its group (src/Server/Commands) and name its id:
/// <code>
///   [Command(GAME.G_CMRideUpLevel, Needs = TableOpenFuncEnum.Carbarn)]
///   static sm_ride_up_level RaiseLevel(Player player, cm_ride_up_level request)
///   {
///       var mount = player.NamedMount(request.Id);                // refuses one that is not his
///       if (IsAtTop(mount)) throw player.Refuse("已到最大等级");   // says why; no reply
///       player.Pay(PriceOf(mount));                               // takes it, or refuses; purse and bag are pushed before the reply
///       mount.Level++;
///       return new() { Id = mount.Id, Level = mount.Level };      // sent under the request's id + 1
///   }
/// </code>
/// The method is found by its attribute; nothing else has to be registered. Check everything first, then change the state:
/// the request may come from a cheater, and nothing is rolled back.
/// Other answers go out with <c>player.Push(id, message)</c>; a method may also return nothing.
/// In the realm one thing happens at a time: no locks, and no waiting for anything.
///
/// What a feature keeps of a player stands in its own part of <see cref="PlayerState"/>; what it pushes at login, in a method
/// marked <c>[On(Moment.Enter)]</c>; what happens later by itself is a method marked <c>[Timer("name")]</c>, set with
/// <c>player.After(time, Method)</c>. Attributes.cs lists the other ways to plug in.
/// </summary>
public sealed class Session(Realm realm, IConnection connection)
{
    public readonly Realm Realm = realm;
    public readonly IConnection Connection = connection;

    /// <summary>The player that entered the game over this connection, or null.</summary>
    public Player Player;

    /// <summary>The verified account that speaks here, and the server it has chosen.</summary>
    public string Account;
    public int Server;

    public void Send(GAME command, IMessage message) =>
        Connection.Send(new msg_rsp { Cmd = (int)command, Data = message.ToByteString() });

    /// <summary>Tells the client why its connection ends. The client closes it then; one that doesn't is cut off.</summary>
    public void Abort(ABORT_REASON reason)
    {
        Send(GAME.G_SMPlayerAbortConn, new sm_abort_player_conn { Reason = reason });
        Connection.CloseSoon();
    }
}

/// <summary>The way to one client.</summary>
public interface IConnection
{
    /// <summary>It came in at the game's end, not at the login's.</summary>
    bool IsGame { get; }

    /// <summary>How many requests were handled and how many messages sent; by this a test knows that nothing is under way.</summary>
    (int Handled, int Sent) Traffic { get; }

    void Send(msg_rsp envelope);
    void CloseSoon();
    void Abort();
}
