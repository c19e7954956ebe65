using static Yunfan.Rules.ActivityId;

namespace Yunfan.Rules;

/// <summary>
/// A reward for coming so far: so many days, yuan, levels or points. Its position is what a claim names, and its bit among those taken.
/// </summary>
public record RewardStep(int Position, long Need, string Rewards, string Name = "", int Icon = 0, string Tag = "");

/// <summary>The steps of all activities that are ladders of rewards, each out of its own table.</summary>
public static class RewardSteps
{
    public static List<RewardStep> Of(ActivityId id) => id switch
    {
        SevenDaya => Rows<TableActivitySevenDays>(r => new(r.id - 1, r.id, r.FirstItem)),
        FirstRechargeSix or FirstRechargeThirty => FirstChargeDays(FirstCharge(id)),
        KaifuTotalCharge or CycleTotalCharge => ChargeTotals(isCycle: id == CycleTotalCharge),
        DayTotalCharge => Rows<TableActivityDayTotalCharge>(r => new(r.id, r.MoneyNum, r.RewardItem, Icon: r.IconId)),
        SevenDayConstantCharge => Rows<TableActivitySevenDayConstantCharge>(r => new(r.id, r.id, $"{r.SpecialItems},{r.RewardItems}")),
        CycleConstantCharge => Rows<TableActivityConstantCharge>(r => new(r.id - 1, r.id, r.RewardItems, r.Name)),
        GrowthFund => Rows<TableActivityGrowthFund>(r => new(r.id - 1, r.needLevel, $"{MoneyItems.Diamonds}|{r.DiamondNum}")),
        OneYuanGift => Rows<TableActivityOneYuan>(r => new(r.id, r.needStrength, ItemList.Text(r.RewardItem), r.Tiptext)),
        CollectReward => Rows<TableActivityKaiFuHappyProgress>(r => new(r.id, r.Tagvalue, ItemList.Text(r.Item))),
        HaveFunGift1 => Rows<TableActivityHaveFun>(r => new(r.id, r.id + 1, r.CommonItem, r.DayNum)),
        HaveFunGift2 => Rows<TableActivityHaveFun>(r => new(r.id, r.id + 1, r.SpcialItem, r.DayNum)),
        GuanKaLingFree => Rows<TableActivityGuanKa>(r => new(r.id, r.isLandNum, r.CommonItem)),
        GuanKaLingMoney => Rows<TableActivityGuanKa>(r => new(r.id, r.isLandNum, $"{r.SpcialItem},{r.SpcialItem2}")),
        ZhanLing3Free => Rows<TableActivityJingYingLing>(r => new(r.id, r.HuoYueDu, r.CommonItem)),
        ZhanLing3Money => Rows<TableActivityJingYingLing>(r => new(r.id, r.HuoYueDu, $"{r.SpcialItem},{r.SpcialItem2}")),
        _ => [],
    };

    /// <summary>The yuan that open an activity's steps; 0 for one that is free.</summary>
    public static int Price(ActivityId id) => id switch
    {
        FirstRechargeSix or FirstRechargeThirty => FirstCharge(id).CostNum,
        GrowthFund => TableActivityPrice.Activity_Growth_Price,
        OneYuanGift => 1,
        HaveFunGift2 => TableActivityPrice.HaveFunPrice,
        GuanKaLingMoney => TableActivityPrice.IslandLingPrice,
        ZhanLing3Money => TableActivityPrice.Ling3Price,
        _ => 0,
    };

    public static TableActivityFirstReChange FirstCharge(ActivityId id) =>
        TableDataManager.GetById<TableActivityFirstReChange>(id == FirstRechargeSix ? 1 : 2);

    static List<RewardStep> Rows<T>(Converter<T, RewardStep> step) where T : class, new() => TableDataManager.GetAll<T>().ConvertAll(step);

    static List<RewardStep> FirstChargeDays(TableActivityFirstReChange row) =>
        [new(0, 1, row.RewardItems), new(1, 2, row.RewardItems2), new(2, 3, row.RewardItems3)];

    /// <summary>Both activities share a table, and each counts its steps from 0.</summary>
    static List<RewardStep> ChargeTotals(bool isCycle) =>
    [
        .. TableDataManager.GetAll<TableActivityTotalCharge>().Where(r => r.Type != 0 == isCycle)
            .Select((r, position) => new RewardStep(position, r.NeedMoney, r.RewardItems, r.Name, r.IconId)),
    ];
}

/// <summary>Which pass a page sells.</summary>
public enum BuyLingType { Null = 0, PersonLing = 1, IslandLing = 2, Ling3 = 3 }

/// <summary>Two activities with the same steps: a free track, and one that is bought.</summary>
public record Pass(BuyLingType Type, string Name, ActivityId Free, ActivityId Paid)
{
    public static readonly Pass[] All =
    [
        new(BuyLingType.PersonLing, "招募令", HaveFunGift1, HaveFunGift2),
        new(BuyLingType.IslandLing, "岛屿战令", GuanKaLingFree, GuanKaLingMoney),
        new(BuyLingType.Ling3, "精英战令", ZhanLing3Free, ZhanLing3Money),
    ];

    public static Pass Of(BuyLingType type) => Array.Find(All, pass => pass.Type == type) ?? All[0];
}
