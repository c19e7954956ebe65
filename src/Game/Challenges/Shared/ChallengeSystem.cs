namespace Yunfan.Game;

/// <summary>What the systems of all challenges do with an answer.</summary>
public abstract class ChallengeSystem<T> : Proxy<T> where T : ChallengeSystem<T>, new()
{
    /// <summary>Opens the award page, unless there is nothing to show.</summary>
    protected static void ShowRewards(IEnumerable<boss_reward_item> items)
    {
        var rewards = items.ToItemInfos();
        if (rewards.Count > 0) TipsUIManager.Instance.ShowAwardPageUI(rewards);
    }

    /// <summary>The hub's buildings and its tab ask again whether something waits.</summary>
    protected static void UpdateRedPoints() => EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, GameDefines.E_SystemID.FuBen);
}
