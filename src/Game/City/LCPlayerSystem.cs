using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Builds, moves and pulls down: asks the server, and takes its answers into the player's city.</summary>
public class LCPlayerSystem : Proxy<LCPlayerSystem>
{
    static LCCityVo City => LCModel.Instance.pPlayerCityVo;

    public override void OnInit() => ProtocolHandler.GetInstance().SetCallback(GAME.G_SMBuildListInfo, this, sm_build_list_info.Parser, "城市建筑数据列表");

    public override void OnRecvMsg(GAME cmd_, IMessage data_)
    {
        if (data_ is not sm_build_list_info city) return;
        City.SetCityMapVersion(city.WorldVersion);
        City.SetGridNum(LootModel.Instance.pRealPlayerGridNum = city.GridNum + City.GetMapSo().GetOffsetGridNum());
        City.ReplaceBuildingData(city.BuildList);
        City.InitRoadData(city.RoadList.Span);
        LoginModel.Instance.RecvCityMapDataFinish();
        LCMgr.Instance.TestUpdateMainCity();
        LCCityVo.UpdateBuildingFunctionData();
    }
}
