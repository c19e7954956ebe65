using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Asks for the cities of other players.</summary>
public class LCWorldSystem : Proxy<LCWorldSystem>
{
    public override void OnInit() =>
        ProtocolHandler.GetInstance().SetCallback(GAME.G_SmWorldBattleSeekCity, this, sm_world_battle_seek_city.Parser, "其他玩家城市数据");

    public override void OnDestroy() => ProtocolHandler.GetInstance().RemoveCallback(GAME.G_SmWorldBattleSeekCity);

    /// <summary>Asks, unless what is known is still fresh or was asked for a moment ago.</summary>
    public void TryRequestOtherCityData(long uid)
    {
        if (LCModel.Instance.GetCityByUID(uid) is { } known && known.pWillRefreshTime > TimeHelper.Instance.GetTime()) return;
        RequestOtherCityData(uid);
        LCModel.Instance.RecordRequestCityDataTime(uid);
    }

    public void RequestOtherCityData(long uid) =>
        Send(GAME.G_CmWorldBattleSeekCity, new cm_world_battle_seek_city { CharId = uid });

    public override void OnRecvMsg(GAME cmd_, IMessage data_)
    {
        if (pTestMissServerProtoc) return;
        var data = (sm_world_battle_seek_city)data_;
        LCModel.Instance.UpdateCityData(data.CharId, data.CityBuild);
        EventManager.TriggerEvent(EventName.EVENT_LAKECITY_REFRESH, data.CharId);
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_REFRESH_WORLD);
    }
}
