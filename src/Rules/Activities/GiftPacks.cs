namespace Yunfan.Rules;

/// <summary>One pack of an activity that sells packs. Its position is what a purchase names, and its place in the list of counts.</summary>
public record GiftPack(ActivityId Activity, int Position, string Name, int Yuan, string Rewards, int Limit, int Rate, string CommodityCode);

/// <summary>The packs of the day, the week and the month, and the supplies, out of their four tables.</summary>
public static class GiftPacks
{
    /// <summary>The position that buys all packs of an activity at once.</summary>
    public const int All = -1;

    public static List<GiftPack> Of(ActivityId id) => id switch
    {
        ActivityId.PerWeekGift => TableDataManager.GetAll<TableActivityPerWeek>()
            .ConvertAll(r => new GiftPack(id, r.id, r.Name, r.CostNum, r.RewardItems, r.LimitNum, r.DiscountNum, r.CommodityCode)),
        ActivityId.PerMonthGift => TableDataManager.GetAll<TableActivityPerMonth>().ConvertAll(r =>
            new GiftPack(id, r.id, r.Name, r.CostNum, $"{r.SpecialItem},{r.RewardItems}", r.LimitNum, r.DiscountNum, r.CommodityCode)),
        ActivityId.ResourceSupplyGift => TableDataManager.GetAll<TableActivityResourceSupply>()
            .ConvertAll(r => new GiftPack(id, r.id, r.Name, r.CostNum, r.RewardItems, r.LimitNum, r.Rate, r.CommodityCode)),
        _ => TableDataManager.GetAll<TableActivityPerDayGiftNewLis>().FindAll(r => r.id == (int)id)
            .ConvertAll(r => new GiftPack(id, r.index, r.GiftName, r.Price, r.RewardItems, 1, r.Rate, r.CommodityCode)),
    };
}
