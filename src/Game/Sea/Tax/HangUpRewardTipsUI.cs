namespace Yunfan.Game;

public class HangUpRewardTipsUIView : UIViewBase
{
    public ButtonScaler bg_return, BtnClose, btnGo, btnReward;
}

/// <summary>Warns that the tax holds more trade coins than the port has room for. The player may take it all the same.</summary>
public class HangUpRewardTipsUI : UIPageRelateView<HangUpRewardTipsUIView>
{
    public const int TaxBox = 1, QuickTax = 2;

    /// <summary>Opens the warning in place of the payment when it is due, and says so.</summary>
    public static bool Warns(int openType)
    {
        long coins = openType == QuickTax ? SeaModel.QuickTradeCoins
            : SeaModel.Instance.RevenueItemList.Where(static item => item.id == TradeRules.TradeCoin).Sum(static item => item.num);
        bool overflows = coins + UserDataModel.Instance.TradePortMonry > TradePortModel.Instance.TRADEITEMNUM;
        if (overflows) UIManager.Instance.OpenPage(nameof(HangUpRewardTipsUI), openType);
        return overflows;
    }

    public override void OnShow(object[] args)
    {
        int openType = args.Arg(0, TaxBox);
        CloseBy(view.bg_return, view.BtnClose);
        view.btnGo.onClick = static () => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.NWorld_TradePort, 0);
        view.btnReward.onClick = () =>
        {
            if (openType == TaxBox) SeaSystem.Instance.cm_tower_box_reward();
            else if (openType == QuickTax) SeaSystem.Instance.SendTowerQuickFight();
            UIManager.Instance.ClosePage(ID);
        };
    }
}
