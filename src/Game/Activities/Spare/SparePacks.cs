namespace Yunfan.Game;

/// <summary>Packs in rows that no other page lists. The calendar has no activity for the cheap gifts and bargains: the server refuses them.</summary>
public sealed class SparePackArea : ActivityArea<ListAreaView>
{
    /// <summary>A row's activity is its id and so much.</summary>
    const int OverChargeBase = 700, CheapGiftBase = 707;

    public override void Show()
    {
        var cheap = TableDataManager.GetAll<TableActivityKaifuHappyCheapGift>()[0];
        List<(Func<Node, OfferRow> Row, GiftPack Pack)> rows =
        [
            .. RowsOf<PerDayGiftItem>(CheapGifts(cheap, (ActivityId)cheap.id, positions: [0, 1, 2])),
            .. RowsOf<CheapGiftItem>(CheapGifts(cheap, (ActivityId)(cheap.id + CheapGiftBase), positions: [2, 0, 1])),
            .. RowsOf<OverChargeItem>(Bargains(TableDataManager.GetAll<TableActivityKaifuHappyOverCharge>()[0])),
            .. RowsOf<PerWeekGiftItem>(GiftPacks.Of(ActivityId.PerWeekGift)),
            .. RowsOf<ActivityMonthCardItem>(TableDataManager.GetAll<TableActivityMonthCard>().Select(Card)),
        ];
        view.list.Init((cell, number) =>
        {
            var (row, pack) = rows[number - 1];
            int bought = Model.Find<PreferentialVo>(pack.Activity)?.CountAt(pack.Position) ?? 0;
            row(cell).SetData(pack, bought, view.list.ScrollRectView);
        });
        view.list.ShowList(rows.Count);
    }

    static IEnumerable<(Func<Node, OfferRow>, GiftPack)> RowsOf<T>(IEnumerable<GiftPack> packs) where T : OfferRow, new() =>
        packs.Select(pack => ((Func<Node, OfferRow>)CellView.View<T>, pack));

    static GiftPack[] CheapGifts(TableActivityKaifuHappyCheapGift row, ActivityId id, int[] positions) =>
    [
        new(id, positions[0], row.Gift1Name, row.Gift1CostNum, row.Gift1RewardItem, row.Gift1LimitNum),
        new(id, positions[1], row.Gift2Name, row.Gift2CostNum, row.Gift2RewardItem, row.Gift2LimitNum),
        new(id, positions[2], row.Gift3Name, row.Gift3CostNum, row.Gift3RewardItem, row.Gift3LimitNum),
    ];

    static IEnumerable<GiftPack> Bargains(TableActivityKaifuHappyOverCharge row) => row.RewardItems.Split(',').Select((item, i) =>
        new GiftPack((ActivityId)(row.id + OverChargeBase), i, $"原价{row.OriPrice[i]}", 0, item, row.LimitNum[i])
        {
            Price = (MoneyItems.Diamonds, row.Price[i]),
        });

    static GiftPack Card(TableActivityMonthCard row) => new(ActivityMonthCardPanel.CardOf(row), 0, row.Name, row.CostNum, row.RewardItems, 1);
}

public class PerDayGiftItem : OfferRow
{
    protected override string RemarkText(GiftPack pack) => $"每日限购{pack.Limit}次";
}

public class PerWeekGiftItem : OfferRow
{
    protected override string RemarkText(GiftPack pack) => $"（限购{pack.Limit}次）";
}

public class CheapGiftItem : OfferRow
{
    public override void SetData(GiftPack pack, int bought, ScrollRect list)
    {
        base.SetData(pack, bought, list);
        Remark.Text = $"剩余购买次数：{pack.Limit - bought}";
    }
}

public class OverChargeItem : CheapGiftItem
{
    protected override void Buy(GiftPack pack)
    {
        if (OwnedPrice.CanPayOrShowSource((pack.Price.Item, pack.Price.Count))) base.Buy(pack);
    }
}

/// <summary>A card of diamonds as a row: its button buys it, and then takes the day's gift.</summary>
public class ActivityMonthCardItem : OfferRow
{
    public override void SetData(GiftPack pack, int bought, ScrollRect list)
    {
        var card = ActivityModel.Instance.Find<MonthCardVo>(pack.Activity);
        var row = TableDataManager.GetById<TableActivityMonthCard>(pack.Activity - ActivityId.WeekCard + 1);
        base.SetData(pack, card is { isBuy: true, isGetReward: true } ? 1 : 0, list);
        Remark.Text = row.UseDay > 0 ? $"持续{row.UseDay}天" : "(永久获得)";
        if (card is { isBuy: true }) Price.Text = "领取";
    }
}
