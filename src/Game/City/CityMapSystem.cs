using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>What a carnival has brought: its grade, counted from 0, and the coins.</summary>
public record CityEventHappyVo(int happyType, long totalCoin);

/// <summary>Carnivals, gifts of city events, and the weather.</summary>
public class CityMapSystem : Proxy<CityMapSystem>
{
    public override void OnInit()
    {
        Handle<sm_city_evnet_all_happy>(GAME.G_SMCityEventAllHappy, TakeCarnival, "全程狂欢返回");
        Handle<sm_weather_info>(GAME.G_SMWeatherInfo, CityMapModel.Instance.UpdateWeatherInfo, "更新天气数据");
    }

    static void TakeCarnival(sm_city_evnet_all_happy data) =>
        EventManager.TriggerEvent(EventName.EVENT_CITY_EVENT_HAPPY, new CityEventHappyVo(data.HappyType - 1, data.TotalCoin));

    public void SendCityEventGetReward(int objId, int index) =>
        Send(GAME.G_CMCityEventGetReward, new cm_city_event_get_reward { ObjId = objId, Index = index });

    public void SendCityEventAllHappy() => Send(GAME.G_CMCityEventAllHappy, new cm_city_evnet_all_happy());

    public void SendRemoveAllRoad()
    {
        var message = new cm_build_set_road();
        foreach (var road in LCModel.Instance.pPlayerCityVo.GetRoadLaneDataDic().Values)
            if (road.pRoadID > 0) message.Pos.Add(road.pGridID);
        if (message.Pos.Count == 0) return;
        message.RoadList = ByteString.CopyFrom(new byte[message.Pos.Count]);
        Send(GAME.G_CMBuildSetRoad, message);
    }

    /// <summary>The connection was broken: no request of this system waits for its answer, so there is nothing to forget.</summary>
    public void OnReconnResetTmpData() { }
}
