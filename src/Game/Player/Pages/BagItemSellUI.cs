namespace Yunfan.Game;

/// <summary>Sells goods of the bag.</summary>
public class BagItemSellUI : GiveUpPage<GiveUpPageView>
{
    protected override string NothingThere => "没有可出售的道具";
    protected override string NothingChosen => "没有到出售的道具";

    static BagConfig Bag => BagConfig.Instance;

    protected override void Collect(List<ItemVo> stacks) => Bag.GetCanSellItemsByIndexAndSift(tab, Bag.sellSiftColor, stacks);
    protected override IEnumerable<ItemInfo> ReturnsOfOne(ItemVo stack) => stack.Config.sellPriceItemList;
    protected override void Send() => BagSystem.Instance.SendSellResolve(cm_storage_sale_object.Types.SaleType.Sale, choice.Stacks);

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btnSift.onClick = () => UIManager.Instance.OpenPage(nameof(BagItemSellSiftUI), tab, BagItemSellSiftUI.E_BagSiftType.Sell);
    }

    public override void OnClose() => Bag.ClearSift(BagItemSellSiftUI.E_BagSiftType.Sell);
}
