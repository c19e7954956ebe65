using Google.Protobuf;

namespace Yunfan.Game;

public class SeaSystem : Proxy<SeaSystem>
{
    public override void OnInit() => ProtocolHandler.GetInstance().SetCallback(GAME.G_SMIslandInfoList, this, sm_island_data.Parser, "岛屿数据列表");

    public override void OnRecvMsg(GAME cmd_, IMessage data_) => LoginModel.Instance.RecvSeaDataFinish();
}
