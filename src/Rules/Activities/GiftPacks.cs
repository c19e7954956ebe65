using static Yunfan.Rules.ActivityId;

namespace Yunfan.Rules;

/// <summary>One pack of an activity that sells packs. Its position is what a purchase names, and its place in the list of counts.</summary>
public record GiftPack(ActivityId Activity, int Position, string Name, int Yuan, string Rewards, int Limit, int Rate = 0, string CommodityCode = null)
{
    /// <summary>The price of a pack that is not sold for money.</summary>
    public (int Item, long Count) Price { get; init; }

    public bool IsFree => Yuan < 1 && Price.Count < 1;
}

/// <summary>The packs of all activities that sell some, each out of its own table.</summary>
public static class GiftPacks
{
    /// <summary>The position that buys all packs of an activity at once.</summary>
    public const int All = -1;

    /// <summary>What the points activity's tasks and packs give, and what its exchange takes.</summary>
    public const int PointsItem = 149;

    /// <summary>An activity of bargains or cheap gifts has its row's id and so much.</summary>
    const int BargainBase = 700, CheapGiftBase = 707;

    public static List<GiftPack> Of(ActivityId id) => id switch
    {
        PerWeekGift => TableDataManager.GetAll<TableActivityPerWeek>()
            .ConvertAll(r => new GiftPack(id, r.id, r.Name, r.CostNum, r.RewardItems, r.LimitNum, r.DiscountNum, r.CommodityCode)),
        PerMonthGift => TableDataManager.GetAll<TableActivityPerMonth>().ConvertAll(r =>
            new GiftPack(id, r.id, r.Name, r.CostNum, $"{r.SpecialItem},{r.RewardItems}", r.LimitNum, r.DiscountNum, r.CommodityCode)),
        ResourceSupplyGift => TableDataManager.GetAll<TableActivityResourceSupply>()
            .ConvertAll(r => new GiftPack(id, r.id, r.Name, r.CostNum, r.RewardItems, r.LimitNum, r.Rate, r.CommodityCode)),
        PerDayGift1 or PerDayGift2 or PerDayGift3 => TableDataManager.GetAll<TableActivityPerDayGiftNewLis>().FindAll(r => r.id == (int)id)
            .ConvertAll(r => new GiftPack(id, r.index, r.GiftName, r.Price, $"{r.SpecialItem},{r.RewardItems}", 1, r.Rate, r.CommodityCode)),
        _ when id.IsLimitedGift() => [Limited(TableDataManager.GetById<TableActivityLimitTime>((int)id))],
        _ when id.IsSinglePack() => [Single(TableDataManager.GetById<TableActivityGiftList2>((int)id))],
        _ when id.IsDayFirstCharge() => Tiers(TableDataManager.GetById<TableActivityDayFirstCharge>((int)id)),
        _ when id.IsLuckyBag() => LuckyBags(id, TableDataManager.GetById<TableActivityKaifuHappyCheapGift>((int)id)),
        _ when id.IsCheapGift() =>
            SmallGifts(id, TableDataManager.GetById<TableActivityKaifuHappyCheapGift>((int)id - CheapGiftBase), positions: [2, 0, 1]),
        _ when id.IsBargain() => [.. Bargains(id, TableDataManager.GetById<TableActivityKaifuHappyOverCharge>((int)id - BargainBase))],
        _ => [.. PointGifts(id), .. PointExchanges(id)],
    };

    static GiftPack Limited(TableActivityLimitTime r) =>
        new((ActivityId)r.id, 0, r.Name, r.CostNum, $"{ItemList.Text(r.SpecialItem)},{r.RewardItems}", r.LimitNum, r.DiscountNum);

    static GiftPack Single(TableActivityGiftList2 r) =>
        new((ActivityId)r.id, 0, r.GiftName, r.CostNum, r.GiftRewardItem, r.GiftLimitNum, CommodityCode: r.CommodityCode);

    static List<GiftPack> Tiers(TableActivityDayFirstCharge r) =>
    [
        new((ActivityId)r.id, 0, "每日首充·一档", r.Gift1CostNum, r.Gift1RewardItem, r.Gift1LimitNum),
        new((ActivityId)r.id, 1, "每日首充·二档", r.Gift2CostNum, r.Gift2RewardItem, r.Gift2LimitNum),
        new((ActivityId)r.id, 2, "每日首充·三档", r.Gift3CostNum, r.Gift3RewardItem, r.Gift3LimitNum),
    ];

    static List<GiftPack> LuckyBags(ActivityId id, TableActivityKaifuHappyCheapGift r) =>
    [
        .. SmallGifts(id, r, positions: [0, 1, 2]),
        SmallGift(id, 3, r.Gift4Name, r.Gift4CostNum, r.DiamondNum4, r.Gift4RewardItem, r.Gift4LimitNum),
    ];

    static List<GiftPack> SmallGifts(ActivityId id, TableActivityKaifuHappyCheapGift r, int[] positions) =>
    [
        SmallGift(id, positions[0], r.Gift1Name, r.Gift1CostNum, r.DiamondNum1, r.Gift1RewardItem, r.Gift1LimitNum),
        SmallGift(id, positions[1], r.Gift2Name, r.Gift2CostNum, r.DiamondNum2, r.Gift2RewardItem, r.Gift2LimitNum),
        SmallGift(id, positions[2], r.Gift3Name, r.Gift3CostNum, r.DiamondNum3, r.Gift3RewardItem, r.Gift3LimitNum),
    ];

    static GiftPack SmallGift(ActivityId id, int position, string name, int yuan, int diamonds, string rewards, int limit) =>
        new(id, position, name, yuan, diamonds > 0 ? $"{MoneyItems.Diamonds}|{diamonds},{rewards}" : rewards, limit);

    static IEnumerable<GiftPack> Bargains(ActivityId id, TableActivityKaifuHappyOverCharge r) => r.RewardItems.Split(',').Select((item, position) =>
        new GiftPack(id, position, $"原价{r.OriPrice[position]}", 0, item, r.LimitNum[position]) { Price = (MoneyItems.Diamonds, r.Price[position]) });

    static IEnumerable<GiftPack> PointGifts(ActivityId id) => TableDataManager.GetAll<TableActivityIntegralGift>().Where(r => r.id == (int)id)
        .Select((r, position) =>
            new GiftPack(id, position, "积分礼包", r.CostMoneyNum, r.RewardItems, r.LimitNum) { Price = (MoneyItems.Diamonds, r.CostDiamondNum) });

    static IEnumerable<GiftPack> PointExchanges(ActivityId id) => TableDataManager.GetAll<TableActivityIntegralExchange>().Where(r => r.id == (int)id)
        .Select((r, position) => new GiftPack(id, position, "积分兑换", 0, r.RewardItems, r.LimitNum) { Price = (PointsItem, r.CostScoreNum) });
}
