using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Takes a server message with its command id.</summary>
public interface IMsgCallback
{
    void OnRecvMsg(GAME cmd_, IMessage data_);
}

/// <summary>
/// The base of a feature's singletons: its config reads tables and XML files, its model holds the client's state, its system talks
/// to the server. Those in <see cref="RegisterProxyHelper"/> take part in the game's life.
/// </summary>
public abstract class Proxy<T> : LogicBase<T>, IProxy, IMsgCallback where T : Proxy<T>, new()
{
    readonly Dictionary<GAME, Action<IMessage>> handlers = [];

    /// <summary>How many things wait for the player here; a red dot shows above 0.</summary>
    public virtual int GetPoint(object about = null) => 0;

    /// <summary>Takes the messages of a command from now on. The title is what the protocol log calls them.</summary>
    protected void Handle<M>(GAME cmd, Action<M> handler, string title) where M : IMessage<M>, new()
    {
        handlers[cmd] = message => handler((M)message);
        ProtocolHandler.GetInstance().SetCallback(cmd, this, new MessageParser<M>(static () => new()), title);
    }

    /// <param name="onlyNow">
    /// It is not sent again when a broken connection has swallowed it: it repeats itself, or takes the player to a battle or another board. He may
    /// have gone on to something else by then, and the battle would cost him his try.
    /// </param>
    protected static void Send(GAME cmd, IMessage message, bool onlyNow = false) => ProtocolHandler.GetInstance().SendMsg(cmd, message, onlyNow);

    /// <summary>For testers: while it is set, the messages are dropped.</summary>
    public bool pTestMissServerProtoc { get; set; }

    public virtual void OnRecvMsg(GAME cmd_, IMessage data_)
    {
        if (!pTestMissServerProtoc && handlers.TryGetValue(cmd_, out var handler)) handler(data_);
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var cmd in handlers.Keys) ProtocolHandler.GetInstance().RemoveCallback(cmd);
        handlers.Clear();
    }
}
