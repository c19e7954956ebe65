namespace Yunfan.Game;

/// <summary>The root of the world map's scene. The map exists as long as it does.</summary>
public sealed class NWMainCtrl : MapRootCtrl
{
    protected override void OnFrame() => NWMgr.Instance.OnTick();
    protected override void OnDisposed() => NWMgr.Instance.OnRootDestroyed(this);
}

public sealed class NWMapDragCtrl : MapDragCtrl
{
    public NWMapDragCtrl() => _uiName = nameof(NWorldMainUI);

    /// <summary>A tall screen shows more of the sea and the same width, so that a full farm fits it too.</summary>
    protected override float HeightsInView => GlobalManager.pWillScreenSize.y / (float)GlobalManager.DesignHeight;

    protected override bool OnPointerDownImpl(PointerEvent e, E_HandlerResType type)
    {
        bool taken = base.OnPointerDownImpl(e, type);
        if (taken) EventManager.TriggerEvent(EventName.EVENT_NWWORLD_FARM_CANCEL_ALL_TOOLS);
        return taken;
    }

    protected override void OnPointToDone() => EventManager.TriggerEvent(EventName.EVENT_NWORLD_MAP_REQUEST_SERVER_DATA);
}

/// <summary>Puts the world map and its main page on the screen.</summary>
public static class WorldMapHost
{
    public static void Show()
    {
        if (!NWMgr.Instance.pValid) NWMgr.Instance.SetMainCtrl(MapRootCtrl.Build<NWMainCtrl>("WorldMapRoot"));
        UIManager.Instance.OpenPage(nameof(NWorldMainUI));
    }

    public static void Hide() => NWMgr.Instance.RemoveMainCtrl();

    /// <summary>
    /// Sails the camera to a point, from under the alliance's page too. Without a map it goes on at once. It does not go on over another page
    /// that the player has opened on the way.
    /// </summary>
    public static void GoTo(int pointId, Action then)
    {
        var page = UIManager.Instance.GetCurrentFocusPage();
        void Arrive()
        {
            if (UIManager.Instance.GetCurrentFocusPage() == page) then();
        }

        if (!NWMgr.Instance.JumpByID(pointId, 1, Arrive)) then();
    }
}
