namespace Yunfan.Game;

/// <summary>Reminds of the daily reward of the player's level.</summary>
public sealed class HeadRedPointCtrl : Component
{
    public Node RedPoint;
    readonly EventListeners listeners = new();

    protected override void OnCreated()
    {
        listeners.On(EventName.EVENT_REPUTATION_AWARD, Show);
        listeners.On(EventName.EVENT_PLAYER_ONLINE_DATA, Show);
        Show();
    }

    protected override void OnDisposed() => listeners.Clear();

    void Show()
    {
        if (RedPoint) RedPoint.Active = UserDataModel.Instance.IsDayRewardWaiting;
    }
}
