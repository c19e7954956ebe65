using Google.Protobuf;

namespace Yunfan.Game;

public class SeaSystem : Proxy<SeaSystem>
{
    public override void OnInit() => ProtocolHandler.GetInstance().SetCallback(GAME.G_SMIslandInfoList, this, sm_island_data.Parser, "岛屿数据列表");

    public override void OnRecvMsg(GAME cmd_, IMessage data_) => LoginModel.Instance.RecvSeaDataFinish();

    /// <summary>Takes or refuses the fight with full power.</summary>
    public void cm_island_use_full_power(bool use) =>
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMIslandUseFullPower, new cm_island_use_full_power { IsUse = use });
}
