namespace Yunfan.Game;

/// <summary>Tells the analytics which offers are looked at and which are bought.</summary>
static class OfferAnalytics
{
    const int FenPerYuan = 100;

    public static void TabShown(ActivityArea area) => EventOf(area)?.Track();

    static EventBase EventOf(ActivityArea area) => area switch
    {
        CardArea => new Event_Mooncard_Icon_Operate((int)ActivityId.MonthCard),
        SpecialCardArea => new Event_ExclusivePkg_Icon_Operate(),
        DayTotalChargeArea => new Event_DailyPay_Icon_Operate((int)ActivityId.DayTotalCharge),
        SevenDayConstantCharge => new Event_7DayPay_Icon_Operate((int)ActivityId.SevenDayConstantCharge),
        GrowthFundArea => new Event_GrowthFund_Icon_Operate((int)ActivityId.GrowthFund),
        TotalChargeArea => new Event_AccumCons_Icon_Operate(ActivityModel.Instance.TotalCharge.main_id),
        PassArea { type: not BuyLingType.PersonLing } pass => new Event_CharNote_Icon_Operate((int)Pass.Of(pass.type).Paid),
        _ => null,
    };

    public static void PackBought(GiftPack pack)
    {
        if (pack.CommodityCode != null && Commodity(pack.CommodityCode) != null)
            new Event_SalePkg_Buy_Icon((int)pack.Activity, pack.CommodityCode, pack.Name).Track();
    }

    public static void CardBought(ActivityId card, string name, string code, int yuan)
    {
        if (string.IsNullOrEmpty(code) || Commodity(code) is not { } commodity) return;
        if (card is ActivityId.WeekCard or ActivityId.MonthCard)
            new Event_Mooncard_Tab((int)card, code, name, commodity.Name, yuan * FenPerYuan).Track();
        else new Event_ExclusivePkg_Buy_Icon((int)card, code, name).Track();
    }

    public static void FirstChargeBought(ActivityId activity, int day)
    {
        var row = RewardSteps.FirstCharge(activity);
        if (row.CommodityCode?.ElementAtOrDefault(day) is not { } code) ZOLogger.LogError(E_ZOLogType.Insight, "未配置商品id！第{0}天", day + 1);
        else if (Commodity(code) is { } commodity)
            new Event_FirstPay_Buy_Icon((int)activity, code, commodity.Name, row.CostNum * FenPerYuan).Track();
    }

    public static void DiamondsBought(TableActivityVIPChargeDiamond offer)
    {
        if (Commodity(offer.CommodityCode) is { } commodity)
            new Event_Pay_Gold_Icon_Tab(commodity.CommodityCode, commodity.Name, offer.Cost * FenPerYuan).Track();
    }

    static TableCommodityCode Commodity(string code)
    {
        var commodity = TableDataManager.GetById<TableCommodityCode>(code ?? "", false);
        if (commodity == null) ZOLogger.LogError(E_ZOLogType.Insight, "商品{0}不存在！", code);
        return commodity;
    }
}
