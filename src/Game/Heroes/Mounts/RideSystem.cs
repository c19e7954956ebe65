namespace Yunfan.Game;

/// <summary>Keeps the player's mounts as the server has them, and asks for their changes. Seating a hero is the hero system's request.</summary>
public class RideSystem : Proxy<RideSystem>
{
    static RideConfig Mounts => RideConfig.Instance;

    public override void OnInit()
    {
        Handle<sm_ride_list>(GAME.G_SMRideList, OnList, "座驾列表");
        Handle<sm_ride_up_level>(GAME.G_SMRideUpLevel, OnLevelUp, "座驾升级返回");
        Handle<sm_ride_refit>(GAME.G_SMRideRefit, OnRefit, "座驾改造返回");
        Handle<sm_ride_update>(GAME.G_SMRideUpdate, OnUpdate, "更新座驾信息");
        Handle<sm_ride_delete>(GAME.G_SMRideDelete, static data => Remove(data.Ridelist, EventName.EVENT_RIDE_DELETE), "删除座驾信息");
        Handle<sm_ride_reset>(GAME.G_SMRideReset, OnReborn, "重置座驾返回");
        Handle<sm_ride_resolve>(GAME.G_SMRideResolve, static data => Remove(data.Ids, EventName.EVENT_RIDE_RECYCLE), "分解座驾返回");
        Handle<sm_ride_create>(GAME.G_SMRideCreate, OnMade, "座驾获得返回");
    }

    // ---- Requests ----

    public void SendRideUpLevel(long id) => Send(GAME.G_CMRideUpLevel, new cm_ride_up_level { Id = (int)id });

    public void SendRideRefit(long id, RidePartType pos) => Send(GAME.G_CMRideRefit, new cm_ride_refit { Id = (int)id, Pos = (int)pos });

    public void SendRideReset(long id) => Send(GAME.G_CMRideReset, new cm_ride_reset { RideId = (int)id });

    public void SendRideRecycle(List<RideVo> rides)
    {
        if (rides.Count > 0) Send(GAME.G_CMRideResolve, new cm_ride_resolve { Ids = { IdsOf(rides) } });
    }

    public void SendRideCreate(long templateId, List<RideVo> consumed) =>
        Send(GAME.G_CMRideCreate, new cm_ride_create { RideId = (int)templateId, RideObjIds = { IdsOf(consumed) } });

    static IEnumerable<int> IdsOf(List<RideVo> rides) => rides.Select(static ride => (int)ride.id);

    // ---- Answers and pushes. One about a mount that is not held is ignored. ----

    static void OnList(sm_ride_list data)
    {
        foreach (var ride in data.RideDatas) Mounts.AddRide(ride);
    }

    static void OnUpdate(sm_ride_update data)
    {
        if (data.Rideinfo == null) return;
        if (Mounts.GetRideVoById(data.Rideinfo.Id) is { } ride) ride.FullData(data.Rideinfo);
        else Mounts.AddRide(data.Rideinfo);
        EventManager.TriggerEvent(EventName.EVENT_RIDE_UPDATE);
    }

    static void Remove(IEnumerable<int> ids, EventId done)
    {
        foreach (int id in ids) Mounts.RemoveRide(id);
        EventManager.TriggerEvent(done);
    }

    static void OnLevelUp(sm_ride_up_level data)
    {
        if (Mounts.GetRideVoById(data.Id) is not { } ride) return;
        ride.SetLevel(data.Level);
        PersonModel.Instance.ShowPowerChangeTips();
        EventManager.TriggerEvent(EventName.EVENT_RIDE_LEVEL_UP);
    }

    static void OnRefit(sm_ride_refit data)
    {
        if (Mounts.GetRideVoById(data.Id) is not { } ride || data.RideRefit == null) return;
        ride.SetPart(data.Pos, data.RideRefit);
        PersonModel.Instance.ShowPowerChangeTips();
        EventManager.TriggerEvent(EventName.EVENT_RIDE_REFIT);
    }

    static void OnReborn(sm_ride_reset data)
    {
        if (Mounts.GetRideVoById(data.RideId) is not { } ride) return;
        ride.Reset();
        ShowGains(data.Items);
        EventManager.TriggerEvent(EventName.EVENT_RIDE_RESET);
    }

    /// <summary>The new mount and the loss of the consumed ones have come as pushes before.</summary>
    static void OnMade(sm_ride_create data)
    {
        if (data.Items.Count > 0) ShowGains(data.Items);
        EventManager.TriggerEvent(EventName.EVENT_RIDE_ACTIVE);
    }

    static void ShowGains(IEnumerable<rideItem> items) =>
        TipsUIManager.Instance.ShowAwardPageUI(items.ToItemInfos());
}
