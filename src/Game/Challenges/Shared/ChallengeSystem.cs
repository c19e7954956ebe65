namespace Yunfan.Game;

/// <summary>What the systems of all challenges do with an answer.</summary>
public abstract class ChallengeSystem<T> : Proxy<T> where T : ChallengeSystem<T>, new()
{
    /// <summary>The hub's buildings and its tab ask again whether something waits.</summary>
    protected static void UpdateRedPoints() => EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, GameDefines.E_SystemID.FuBen);
}
