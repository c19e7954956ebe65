namespace Yunfan.Game;

/// <summary>The way to the trade port, with its red point and the trade coins against their limit. It runs by itself.</summary>
public sealed class BtnTrade : PageWidget
{
    public ButtonScaler _btn;
    public Node _redPoint;
    public ProgressBar _consumeBar;
    public Label _curItemNum;

    /// <summary>Stays while the port is closed, and says then what opens it.</summary>
    public bool showsLocked;

    protected override void OnCreated()
    {
        _btn.onClick = static () =>
        {
            if (SeaMainUI.IsCanClickButton()) OpenFuncSystem.Instance.OpenPage(TableOpenFuncEnum.SeaTrade, nameof(TradePortUINew));
        };
        listeners.On(EventName.EVENT_OPEN_FUNC, _ => TradePortUpDataRedPoint())
            .On(EventName.EVENT_TRADEPORT_QUICKUPDATA, TradePortUpDataRedPoint)
            .On(EventName.EVENT_TRADEPORT_GETREWARDUPDATA, TradePortUpDataRedPoint)
            .On(EventName.EVENT_TRADEPORT_GOUPDATA, TradePortUpDataRedPoint)
            .On(EventName.EVENT_TRADEPORT_UPDATA, TradePortUpDataRedPoint)
            .On(EventName.EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE, TradePortUpDataRedPoint)
            .On(EventName.EVENT_MONEY_UPDATE, money =>
            {
                if (money?.moneyType == MONEY_TYPE.TradeCoin) TradePortUpDataRedPoint();
            });
        TradePortUpDataRedPoint();
    }

    void TradePortUpDataRedPoint()
    {
        long coins = UserDataModel.Instance.TradePortMonry;
        Node.Active = showsLocked || OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaTrade);
        _redPoint.Active = TradePortModel.Instance.GetTradePortRedPoint();
        _consumeBar.SetPercentage((float)coins / TradePortModel.Instance.TRADEITEMNUM);
        _curItemNum.Text = NumberUtil.Short(coins);
    }
}
