namespace Yunfan.Game;

/// <summary>Reminds of the daily reward of the player's level.</summary>
public sealed class HeadRedPointCtrl : Component
{
    public Node RedPoint;

    protected override void OnCreated()
    {
        EventManager.AddEventListener(EventName.EVENT_REPUTATION_AWARD, Show);
        EventManager.AddEventListener(EventName.EVENT_PLAYER_ONLINE_DATA, Show);
        Show();
    }

    protected override void OnDisposed()
    {
        EventManager.RemoveEventListener(EventName.EVENT_REPUTATION_AWARD, Show);
        EventManager.RemoveEventListener(EventName.EVENT_PLAYER_ONLINE_DATA, Show);
    }

    void Show()
    {
        var user = UserDataModel.Instance;
        if (RedPoint) RedPoint.Active = user.Level > 1 && !user.IsGetReward && OpenFuncSystem.Instance.GetFuncOpen((int)TableOpenFuncEnum.RoleInfo);
    }
}
