namespace Yunfan.Game;

/// <summary>The rewards of a pack in two kinds of small cells, above the mystery shop's goods as gifts.</summary>
public sealed class SpareGoodsArea : ActivityArea
{
    public Node hotSale, smallButtons;
    public TypedShop shop;

    public override void Open()
    {
        var items = StrParser.ItemsOf(GiftPacks.Of(ActivityId.PerMonthGift)[^1].Rewards);
        hotSale.ShowCopies<HotSaleItem>(items.Count, (cell, i) => cell.SetData(items[i]));
        smallButtons.ShowCopies<GiftSmallBtn>(items.Count, (cell, i) => cell.SetItem(items[i].id, i + 1));
        shop.Open(MarketTypeEnum.Mystica, (cell, goods) => cell.View<DiscountIGiftItem>().SetData(goods, shop.view.ScrollList.ScrollRectView));
    }

    public override void Show() { }
}

public class HotSaleItemView : UIViewBase
{
    public Image IconBg, Icon;
    public Label IconName, Num;
    public ButtonScaler IconBtn;
}

/// <summary>An item with its name and count.</summary>
public sealed class HotSaleItem : PageWidget<HotSaleItemView>
{
    public void SetData(ItemInfo item)
    {
        var config = BagConfig.Instance.GetConfig(item.id);
        (view.IconBg.Sprite, view.Icon.Sprite) = (SpriteManager.GetItemRank(config.initRank), SpriteManager.GetItem(item.id));
        (view.IconName.Text, view.Num.Text) = (config.name, $"x{item.num}");
        view.IconBtn.onClick = () => UIManager.Instance.OpenPage(nameof(ItemTipPanel), config);
    }
}

/// <summary>A numbered picture of an item. It stays blank for an item that is unknown.</summary>
public sealed class GiftSmallBtn : Component
{
    public Image icon;

    /// <summary>A layout may leave these out.</summary>
    public Label itemName, level;

    int itemId, idx;

    public int GetItemID() => itemId;
    public int GetIdx() => idx;

    public void SetItem(int item, int number)
    {
        (itemId, idx) = (item, number);
        var row = TableDataManager.GetById<TableItems>(item, false);
        icon.Node.Active = row != null;
        if (row != null) icon.Sprite = SpriteManager.GetItem(row.iconId);
        if (itemName) itemName.Text = row?.itemName ?? "";
        if (level) level.Text = row == null ? "" : $"{number}";
    }
}

/// <summary>An offer of a shop as a wide row, with what the item holds.</summary>
public class DiscountIGiftItem : UIViewBase
{
    public ButtonScaler btn;
    public Label GiftName, Desc, priceNum, discount;
    public Image GiftIcon, priceIcon;
    public ItemCellRow ItemList;
    public Node Mask, DiscountObj;

    public void SetData(MarketItemVo goods, ScrollRect list)
    {
        var config = BagConfig.Instance.GetConfig(goods.itemid);
        (GiftName.Text, Desc.Text, GiftIcon.Sprite) = (config.name, config.tableData.desc, config.GetSprite());
        ItemList.Show(config.itemUseVo?.willGetItemList, list);
        Mask.Active = goods.IsSoldOut;
        DiscountObj.Active = goods.IsDiscounted;
        discount.Text = $"{goods.disCount / 100}%";
        (priceIcon.Sprite, priceNum.Text) = (SpriteManager.GetCurrentTypeByPriceType(goods.priceType), $"{goods.price}");
        btn.OnClickInList(() =>
        {
            if (goods.IsSoldOut) TipsUIManager.Instance.Show("购买次数已达上限");
            else UIManager.Instance.OpenPage(nameof(MarketBuyUI), goods);
        });
    }
}
