namespace Yunfan.Game;

/// <summary>Asks for the cities of other players.</summary>
public class LCWorldSystem : Proxy<LCWorldSystem>
{
    public override void OnInit() => Handle<sm_world_battle_seek_city>(GAME.G_SmWorldBattleSeekCity, Take, "其他玩家城市数据");

    /// <summary>Asks, unless what is known is still fresh or was asked for a moment ago.</summary>
    public void TryRequestOtherCityData(long uid)
    {
        if (LCModel.Instance.GetCityByUID(uid) is { } known && known.pWillRefreshTime > TimeHelper.Instance.GetTime()) return;
        RequestOtherCityData(uid);
        LCModel.Instance.RecordRequestCityDataTime(uid);
    }

    public void RequestOtherCityData(long uid) =>
        Send(GAME.G_CmWorldBattleSeekCity, new cm_world_battle_seek_city { CharId = uid });

    static void Take(sm_world_battle_seek_city data)
    {
        LCModel.Instance.UpdateCityData(data.CharId, data.CityBuild);
        EventManager.TriggerEvent(EventName.EVENT_LAKECITY_REFRESH, data.CharId);
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_REFRESH_WORLD);
    }
}
