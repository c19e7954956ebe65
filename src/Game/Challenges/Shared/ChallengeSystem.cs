using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>What the systems of all challenges do with an answer.</summary>
public abstract class ChallengeSystem<T> : Proxy<T> where T : ChallengeSystem<T>, new()
{
    /// <summary>Takes a challenge's whole data. It comes at login and with each new day, which gives tries back.</summary>
    protected void HandleData<M>(GAME cmd, Action<M> take, string title) where M : IMessage<M>, new() => Handle<M>(cmd, data =>
    {
        take(data);
        UpdateRedPoints();
    }, title);

    /// <summary>The hub's buildings and its tab ask again whether something waits.</summary>
    protected static void UpdateRedPoints() => EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, GameDefines.E_SystemID.FuBen);
}
