using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Sends the trade port's requests, and hands their answers to the model.</summary>
public class TradePortSystem : Proxy<TradePortSystem>
{
    TimerManager.Timer nextReturn;

    public override void OnInit()
    {
        var model = TradePortModel.Instance;
        Handle<sm_camp_trade_info>(GAME.G_SMCampTradeInfo, model.SetInitData, EventName.EVENT_TRADEPORT_UPDATA, "上线推送贸易信息");
        Handle<sm_camp_trade_refresh>(GAME.G_SMCampTradeRefresh, model.SetRefresh, EventName.EVENT_TRADEPORT_REFRESH, "刷新贸易任务返回");
        Handle<sm_camp_trade_go>(GAME.G_SMCampTradeGo, model.SetGoData, EventName.EVENT_TRADEPORT_GOUPDATA, "贸易出发返回");
        Handle<sm_camp_trade_quick>(GAME.G_SMCampTradeQuick, model.SetTradeQuickData, EventName.EVENT_TRADEPORT_QUICKUPDATA, "贸易加速返回");
        Handle<sm_camp_trade_reward>(GAME.G_SMCampTradeReward, model.SetGetTradeRewardData, EventName.EVENT_TRADEPORT_GETREWARDUPDATA, "贸易奖励返回");
        Handle<sm_camp_trade_update>(GAME.G_SMCampTradeUpdate, model.SetUpdataData, EventName.EVENT_TRADEPORT_UPDATA, "更新贸易数据返回");
    }

    /// <summary>The model first, then the event.</summary>
    void Handle<M>(GAME cmd, Action<M> take, EventId changed, string title) where M : IMessage<M>, new() => Handle<M>(cmd, message =>
    {
        take(message);
        EventManager.TriggerEvent(changed);
        AwaitReturn();
    }, title);

    public override void OnReset() => nextReturn?.Stop();

    /// <summary>A ship comes back by time alone.</summary>
    void AwaitReturn()
    {
        nextReturn?.Stop();
        if (TradePortModel.Instance.SecondsUntilReturn is not { } seconds) return;
        nextReturn = TimerManager.Instance.At(Clock.WallClock().AddSeconds(seconds), () =>
        {
            EventManager.TriggerEvent(EventName.EVENT_TRADEPORT_UPDATA);
            AwaitReturn();
        });
    }

    public void SendRefresh() => Send(GAME.G_CMCampTradeRefresh, new cm_camp_trade_refresh());
    public void SendTradeQuick(int taskId) => Send(GAME.G_CMCampTradeQuick, new cm_camp_trade_quick { TradeId = taskId });
    public void SendTradeReward(IEnumerable<int> taskIds) => Send(GAME.G_CMCampTradeReward, new cm_camp_trade_reward { TradeIds = { taskIds } });

    public void SendTradeGo(int taskId, IEnumerable<int> heroIds) =>
        Send(GAME.G_CMCampTradeGo, new cm_camp_trade_go { TradeId = taskId, WaiterIds = { heroIds } });
}
