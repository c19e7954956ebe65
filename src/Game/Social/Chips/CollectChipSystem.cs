namespace Yunfan.Game;

/// <summary>Puts chips into the jigsaw, collects its reward, calls for help and trades chips.</summary>
public class CollectChipSystem : Proxy<CollectChipSystem>
{
    static CollectChipModel Model => CollectChipModel.Instance;

    public override void OnInit()
    {
        Handle<sm_puzzle_info>(GAME.G_SMPuzzleInfo, msg => Model.SetPutFlag(msg.PutFlag, isChange: false), "上线推送拼图数据");
        Handle<sm_puzzle_put_chip>(GAME.G_SMPuzzlePutChip, msg => OnPut(msg.PutFlag), "一键填充返回");
        Handle<sm_puzzle_get_reward>(GAME.G_SMPuzzleGetReward, OnReward, "请求领取拼图奖励");
        Handle<sm_puzzle_request_help>(GAME.G_SMPuzzleRequestHelp, OnHelpAsked, "请求拼图互助");
        Handle<sm_puzzle_trade_info>(GAME.G_SMPuzzleTradeInfo, msg => OnTrade(msg.PuzzleObjId, msg.TradeData), "请求拼图交易数据");
        Handle<sm_puzzle_update_trade_info>(GAME.G_SMPuzzleUpdateTradeInfo, msg => OnTrade(msg.PuzzleObjId, msg.TradeData), "更新交易数据");
        // What these three have brought about comes as an update of the trade.
        Handle<sm_puzzle_request_item>(GAME.G_SMPuzzleRequestItem, _ => { }, "请求要交换的道具");
        Handle<sm_puzzle_agree_item>(GAME.G_SMPuzzleAgreeItem, _ => { }, "请求同意的道具");
        Handle<sm_puzzle_cancle_item>(GAME.G_SMPuzzleCancleItem, _ => { }, "请求取消交易");
    }

    public override void OnReset()
    {
        Model.SetPutFlag(0, isChange: false);
        Model._requestHelpTime = 0;
    }

    public void SendOneKeyPut() => Send(GAME.G_CMPuzzlePutChip, new cm_puzzle_put_chip());
    public void GetPutReward() => Send(GAME.G_CMPuzzleGetReward, new cm_puzzle_get_reward());
    public void RequestHelp(int itemID) => Send(GAME.G_CMPuzzleRequestHelp, new cm_puzzle_request_help { ItemId = itemID });
    public void RequestTradenfo(long trade) => Send(GAME.G_CMPuzzleTradeInfo, new cm_puzzle_trade_info { PuzzleObjId = trade });
    public void RequestCancelPuzzle(long charid) => Send(GAME.G_CMPuzzleCancleItem, new cm_puzzle_cancle_item { CharId = charid });

    public void SendExChangeItem(int itemid, long charid) =>
        Send(GAME.G_CMPuzzleRequestItem, new cm_puzzle_request_item { ItemId = itemid, CharId = charid });

    public void RequestAgreeItem(bool isAgree, long charid) =>
        Send(GAME.G_CMPuzzleAgreeItem, new cm_puzzle_agree_item { IsAgree = isAgree, CharId = charid });

    static void OnPut(int flag)
    {
        Model.SetPutFlag(flag, isChange: true);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_CHIP_PUT);
    }

    static void OnReward(sm_puzzle_get_reward msg)
    {
        TipsUIManager.Instance.ShowAwardPageUI(msg.Items.ToItemInfos());
        OnPut(msg.PutFlag);
    }

    static void OnHelpAsked(sm_puzzle_request_help msg)
    {
        Model._requestHelpTime = GlobalModel.Instance.CurrentTimeSec;
        TipsUIManager.Instance.Show("已向世界其他玩家求助");
    }

    static void OnTrade(long id, puzzle_trade_data trade) =>
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_CHIP_PUZZLE_DATA, new PuzzleTradeInfoVo(id, [.. trade?.Datas ?? []]));
}
