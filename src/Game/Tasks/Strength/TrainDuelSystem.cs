namespace Yunfan.Game;

/// <summary>Asks the server to compare the player with the first of all, or with somebody near his own rank.</summary>
public class TrainDuelSystem : Proxy<TrainDuelSystem>
{
    TrainDuelVo trainDuelVo;

    public StrongerOrderType strongerType = StrongerOrderType.Near;

    public override void OnInit() => Handle<sm_to_be_stronger>(GAME.G_SMToBeStronger, OnList, "我要变强列表");

    public override void OnReset() => trainDuelVo = null;

    public void SendGetList(StrongerOrderType order, StrongerDataType data)
    {
        strongerType = order;
        Send(GAME.G_CMToBeStronger, new cm_to_be_stronger { DataType = data, OrderType = order });
    }

    void OnList(sm_to_be_stronger msg)
    {
        trainDuelVo = new(msg);
        EventManager.TriggerEvent(EventName.EVENT_TRAIN_UPDATEDATA_CALLBACK);
    }

    public TrainDuelVo GetTrainDuelVo()
    {
        if (trainDuelVo == null) ZOLogger.LogError(E_ZOLogType.others, "养成对决：服务器数据异常！！！");
        return trainDuelVo;
    }
}
