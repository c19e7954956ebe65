namespace Yunfan.Game;

/// <summary>One pack that an activity sells: what it holds, its price, and a stamp once it is sold out.</summary>
public abstract class OfferRow : UIViewBase
{
    public Label Price;
    public ItemCellRow Items;
    public ButtonScaler btnBuy;
    public Node img_ylq;

    /// <summary>Shows the first reward large.</summary>
    [Optional] public PropItem SpcialItem;

    /// <summary>The item that it costs, where that is not money.</summary>
    [Optional] public Image PriceIcon;

    [Optional] public Label Name, Rate, Remark;

    protected virtual int SoldOutAt(GiftPack pack) => pack.Limit;
    protected virtual string PriceText(GiftPack pack) => $"￥{pack.Yuan}";
    protected virtual string RemarkText(GiftPack pack) => "";
    protected virtual void Buy(GiftPack pack) => pack.Buy();

    public virtual void SetData(GiftPack pack, int bought, ScrollRect list)
    {
        var rewards = StrParser.ItemsOf(pack.Rewards);
        if (SpcialItem) SpcialItem.SetData(rewards[0].id, rewards[0].num, scrollRect: list);
        Items.Show(SpcialItem ? rewards[1..] : rewards, list);
        if (Name) Name.Text = pack.Name;
        if (Remark) Remark.Text = RemarkText(pack);
        if (Rate) (Rate.Text, Rate.Node.Parent.Active) = ($"{pack.Rate}%", pack.Rate > 0);
        ShowPrice(pack);

        bool isSoldOut = bought >= SoldOutAt(pack);
        btnBuy.Node.Active = !isSoldOut;
        img_ylq.Active = isSoldOut;
        btnBuy.baseScrollRect = list;
        btnBuy.onClick = () => Buy(pack);
    }

    void ShowPrice(GiftPack pack)
    {
        bool costsItems = pack.Yuan < 1 && !pack.IsFree;
        btnBuy.Available = true;      // the slate look lies over the face and ink that are set here
        Price.Text = pack.IsFree ? "免费" : costsItems ? NumberUtil.Short(pack.Price.Count) : PriceText(pack);
        Price.OutlineColor = pack.IsFree ? UIColors.LeafInk : UIColors.SkyInk;
        btnBuy.Get<Image>().Sprite = SpriteManager.GetCommonSprite(pack.IsFree ? "btn_small_leaf" : "btn_small_sky");
        btnBuy.AvailableAtPrice(costsItems ? [(pack.Price.Item, pack.Price.Count)] : []);
        if (!PriceIcon) return;
        PriceIcon.Node.Active = costsItems;
        if (costsItems) PriceIcon.Sprite = SpriteManager.GetItem(pack.Price.Item);
    }
}

public static class GiftPackPurchase
{
    public static void Buy(this GiftPack pack)
    {
        ActivitySystem.Instance.SendReceive(pack.Activity, pack.Position);
        OfferAnalytics.PackBought(pack);
    }
}

public class PerDayCell2022 : OfferRow;

public class PerWeekItem2022 : OfferRow
{
    protected override int SoldOutAt(GiftPack pack) => 1;
    protected override string PriceText(GiftPack pack) => $"￥{pack.Yuan}.00";

    protected override string RemarkText(GiftPack pack) =>
        TableDataManager.GetById<TableActivityPerWeek>(pack.Position).ValueDiamondNum is > 0 and var value ? $"价值{value}钻石" : "";
}

public class GiftListPerMonth : OfferRow
{
    protected override string RemarkText(GiftPack pack) => $"每月限购{pack.Limit}次";
}

public class ResouceSupply2022 : OfferRow
{
    protected override int SoldOutAt(GiftPack pack) => 1;
    protected override string RemarkText(GiftPack pack) => $"日限购{pack.Limit}次";
}

// The rows of the older page.

public class GiftListPerDay : OfferRow
{
    public Image _BgBar;

    static TableActivityPerDayGiftNewLis RowOf(GiftPack pack) =>
        TableDataManager.GetAll<TableActivityPerDayGiftNewLis>().Find(row => row.id == (int)pack.Activity && row.index == pack.Position);

    protected override string PriceText(GiftPack pack) => $"￥{pack.Yuan}.00";
    protected override string RemarkText(GiftPack pack) => $"价值{RowOf(pack).ValueNum}";

    public override void SetData(GiftPack pack, int bought, ScrollRect list)
    {
        base.SetData(pack, bought, list);
        _BgBar.Sprite = SpriteManager.GetActivityLevelGiftIcon($"Bar_Level{RowOf(pack).Icon}");
    }
}

public class GiftListPerWeek : OfferRow
{
    protected override string RemarkText(GiftPack pack) => $"每周限购{pack.Limit}次";
}
