namespace Yunfan.Game;

/// <summary>The limited gifts that run now, each with its own countdown.</summary>
public sealed class LimitTimeArea : ActivityArea<ListAreaView>
{
    public override bool IsOffered => Model.GetNewLimitActivityLis().Count > 0;
    public override string Refusal => IsOffered ? null : NoRecord;
    public override bool HasRedPoint => Model.IsHaveLevelGiftRedPoint();

    public override void Show()
    {
        var gifts = Model.GetNewLimitActivityLis();
        var list = view.list;
        list.Init((cell, n) => cell.View<LimitTimeItemNew>().SetData(gifts[n - 1].Packs[0], gifts[n - 1].CountAt(0), list.ScrollRectView));
        list.ShowList(gifts.Count);
    }
}

public class LimitTimeItemNew : OfferRow
{
    public Image _BgBar;
    public CountdownLabel _RemainTimeTip;

    static TableActivityLimitTime RowOf(GiftPack pack) => TableDataManager.GetById<TableActivityLimitTime>((int)pack.Activity);

    protected override string PriceText(GiftPack pack) => $"￥{pack.Yuan}.00";
    protected override string RemarkText(GiftPack pack) => $"价值{RowOf(pack).GiftValue}RMB";

    public override void SetData(GiftPack pack, int bought, ScrollRect list)
    {
        base.SetData(pack, bought, list);
        _BgBar.Sprite = SpriteManager.GetActivityLevelGiftIcon($"Bar_Level{RowOf(pack).BarType}");
        _RemainTimeTip.Follow(pack.Activity);
    }
}

/// <summary>A tab of the older page of packs. For the day it shows the next pack of each of the day's activities.</summary>
public sealed class OlderPackArea : ActivityArea<ListAreaView>
{
    public ActivityId activity;

    ActivityId[] Shown => activity == ActivityId.PerDayGift1 ? [activity, ActivityId.PerDayGift2, ActivityId.PerDayGift3] : [activity];
    IEnumerable<PreferentialVo> Records => Shown.Select(Model.Find<PreferentialVo>).Where(record => record != null);

    public override void Show()
    {
        var rows = Records.SelectMany(record => record.Packs
            .Where(pack => activity != ActivityId.PerDayGift1 || pack.Position == record.curIndex)
            .Select(pack => (Pack: pack, Bought: record.CountAt(pack.Position)))).ToList();
        view.list.Init((cell, n) => RowOf(cell).SetData(rows[n - 1].Pack, rows[n - 1].Bought, view.list.ScrollRectView));
        view.list.ShowList(rows.Count);
        view.RemainTime.Follow(activity);
    }

    OfferRow RowOf(Node cell) => activity switch
    {
        ActivityId.PerWeekGift => cell.View<GiftListPerWeek>(),
        ActivityId.PerMonthGift => cell.View<GiftListPerMonth>(),
        _ => cell.View<GiftListPerDay>(),
    };
}

/// <summary>The day's lucky bags. Its tab is never in the bar.</summary>
public sealed class PerDayArea : ActivityArea<ListAreaView>
{
    public override bool IsOffered => false;
    public override string Refusal => Model._PerDayGift == null ? NoRecord : null;

    public override void Show()
    {
        var record = Model._PerDayGift;
        view.list.Init((cell, n) => cell.View<PerDayGiftItem>().SetData(record.Packs[n - 1], record.CountAt(n - 1), view.list.ScrollRectView));
        view.list.ShowList(record.Packs.Count);
        view.RemainTime.Follow(record.Id);
    }
}

public class PerDayGiftItem : OfferRow
{
    protected override string RemarkText(GiftPack pack) => $"每日限购{pack.Limit}次";
}

/// <summary>The hype market, a shop of bundles. Its tab is never in the bar.</summary>
public sealed class HypeMarketArea : ActivityArea
{
    public TypedShop shop;
    public Node nothing;

    public override bool IsOffered => false;
    public override string Refusal => null;

    public override void Open() =>
        shop.Open(MarketTypeEnum.HypeMarket, (cell, goods) => cell.View<HypeMarketItem>().SetData(goods, shop.view.ScrollList.ScrollRectView));

    public override void Show() { }

    protected override void OnFrame() => nothing.Active = shop.Shop == null;
}

public class HypeMarketItem : OfferRow
{
    MarketItemVo goods;

    bool CostsYuan => goods.priceType == (int)MONEY_TYPE.ClientRmb;

    protected override string PriceText(GiftPack pack) => $"￥{pack.Yuan}.00";

    public void SetData(MarketItemVo offer, ScrollRect list)
    {
        goods = offer;
        string rewards = string.Join(',', goods._itemList.Select(item => $"{item.id}|{item.num}"));
        var price = CostsYuan ? default : (GlobalConst.MoneyTypeToItemId((MONEY_TYPE)goods.priceType), (long)goods.price);
        var pack = new GiftPack(default, 0, goods.showName, CostsYuan ? goods.price : 0, rewards, goods.maxBuyCount, goods.disCount);
        SetData(pack with { Price = price }, goods.buyCount, list);
        Rate.Text = $"{goods.disCount}折";
    }

    protected override void Buy(GiftPack pack)
    {
        if (!CostsYuan && BagConfig.Instance.GetItemNum(pack.Price.Item) < goods.price) TipsUIManager.Instance.ShowWordsById(WordIds.TooLittleMoney);
        else MarketSystem.Instance.cm_market_type_buy(goods.MarketType, goods.pMarketID, 1);
    }
}
