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
    /// <summary>How many things wait for the player here; a red dot shows above 0.</summary>
    public virtual int GetPoint(object about = null) => 0;

    public virtual void OnRecvMsg(GAME cmd_, IMessage data_) { }
}
