namespace Yunfan.Game;

public class PromptUIView : UIViewBase
{
    public ButtonScaler btnClose, bg_return, btnCancel, btnConfirm;
    public Label txtTitle, connect1, connect2;
    public Node moneyCostWin, oilWin;
}

/// <summary>
/// Asks before stamina is bought or an attack costs fuel. Arguments: which stamina (or the attack), the title, none, and what happens then.
/// </summary>
public class PromptUI : UIPageRelateView<PromptUIView>
{
    const int GoldItem = 102;

    MONEY_TYPE? stamina;
    TableNWorldEnergyBuy offer;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnClose, view.bg_return, view.btnCancel);
        stamina = args.Arg<object>(0) is MONEY_TYPE kind ? kind : null;
        // Each purchase of a day has its own price; the last one holds for all further ones.
        var offers = TableDataManager.GetAll<TableNWorldEnergyBuy>();
        offer = offers[Math.Clamp(MarketSystem.Instance.EnergyBought, 0, offers.Count - 1)];
        view.txtTitle.Text = args.Arg(1, "");
        (view.moneyCostWin.Active, view.oilWin.Active) = (stamina != null, stamina == null);
        view.connect1.Text = $"是否消耗{offer.costGold}";
        view.connect2.Text = $"购买{offer.getEnergy}点体力";
        view.btnConfirm.onClick = () => Confirm(args.Arg<Action>(3));
        Listen(EventName.EVENT_WORLD_BATTLE_BUY_POWER, OnBought);
    }

    void Confirm(Action then)
    {
        var user = UserDataModel.Instance;
        if (stamina != null && user.Gold < offer.costGold) UIManager.Instance.OpenPage(nameof(AccessUI), BagConfig.Instance.GetConfig(GoldItem));
        else if (stamina == MONEY_TYPE.WorldBattlePower && user.WorldBattlePower >= TableDataManager.GetById<TableWorldMapCommon>(1).energyMax)
            TipsUIManager.Instance.Show("当前体力值已达上限");
        else
        {
            then?.Invoke();
            UIManager.Instance.ClosePage(ID);
        }
    }

    void OnBought()
    {
        if (stamina != null) TipsUIManager.Instance.Show($"获得{offer.getEnergy}点体力");
        UIManager.Instance.ClosePage(ID);
    }
}
