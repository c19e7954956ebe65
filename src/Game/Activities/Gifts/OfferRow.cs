namespace Yunfan.Game;

/// <summary>One pack that an activity sells: what it holds, its price, and a stamp once it is sold out.</summary>
public abstract class OfferRow : UIViewBase
{
    public Label Name, Rate, Price;
    public ItemCellRow Items;
    public ButtonScaler btnBuy;
    public Node img_ylq;

    /// <summary>Shows the first reward large.</summary>
    [Optional] public PropItem SpcialItem;

    [Optional] public Label Remark;

    protected virtual int SoldOutAt(GiftPack pack) => 1;
    protected virtual string PriceText(GiftPack pack) => $"￥{pack.Yuan}";
    protected virtual string RemarkText(GiftPack pack) => "";

    public void SetData(GiftPack pack, PreferentialVo record, ScrollRect list)
    {
        var rewards = ItemList.Parse(pack.Rewards).ConvertAll(reward => new ItemInfo(reward.Item, reward.Count));
        if (SpcialItem) SpcialItem.SetData(rewards[0].id, rewards[0].num, scrollRect: list);
        Items.Show(SpcialItem ? rewards[1..] : rewards, list);
        Name.Text = pack.Name;
        Rate.Text = $"{pack.Rate}%";
        Rate.Node.Parent.Active = pack.Rate > 0;
        if (Remark) Remark.Text = RemarkText(pack);

        bool isFree = pack.Yuan < 1, isSoldOut = record.CountAt(pack.Position) >= SoldOutAt(pack);
        Price.Text = isFree ? "免费" : PriceText(pack);
        Price.OutlineColor = isFree ? UIColors.LeafInk : UIColors.AmberInk;
        btnBuy.Get<Image>().Sprite = SpriteManager.GetCommonSprite(isFree ? "btn_small_leaf" : "btn_small_amber");
        btnBuy.Node.Active = !isSoldOut;
        img_ylq.Active = isSoldOut;
        btnBuy.baseScrollRect = list;
        btnBuy.onClick = () => Buy(pack);
    }

    static void Buy(GiftPack pack)
    {
        ActivitySystem.Instance.SendReceive(pack.Activity, pack.Position);
        if (!TableDataManager.GetAll<TableCommodityCode>().Exists(row => row.CommodityCode == pack.CommodityCode))
            ZOLogger.LogError(E_ZOLogType.Insight, "商品{0}不存在！", pack.CommodityCode);
    }
}

public class PerDayCell2022 : OfferRow;

public class PerWeekItem2022 : OfferRow
{
    protected override string PriceText(GiftPack pack) => $"￥{pack.Yuan}.00";

    protected override string RemarkText(GiftPack pack) =>
        TableDataManager.GetById<TableActivityPerWeek>(pack.Position).ValueDiamondNum is > 0 and var value ? $"价值{value}钻石" : "";
}

public class GiftListPerMonth : OfferRow
{
    protected override int SoldOutAt(GiftPack pack) => pack.Limit;
    protected override string RemarkText(GiftPack pack) => $"每月限购{pack.Limit}次";
}

public class ResouceSupply2022 : OfferRow
{
    protected override string RemarkText(GiftPack pack) => $"日限购{pack.Limit}次";
}
