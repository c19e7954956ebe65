namespace Yunfan.Game;

/// <summary>Packs in rows that no other page lists.</summary>
public sealed class SparePackArea : ActivityArea<ListAreaView>
{
    public override void Show()
    {
        List<(Func<Node, OfferRow> Row, GiftPack Pack, int Bought)> rows =
        [
            .. RowsOf<CheapGiftItem>(ActivityId.FirstCheapGift),
            .. RowsOf<OverChargeItem>(ActivityId.FirstBargain),
            .. RowsOf<PerWeekGiftItem>(ActivityId.PerWeekGift),
            .. TableDataManager.GetAll<TableActivityMonthCard>().Select(card => Row<ActivityMonthCardItem>(Card(card), 0)),
        ];
        view.list.Init((cell, number) =>
        {
            var (row, pack, bought) = rows[number - 1];
            row(cell).SetData(pack, bought, view.list.ScrollRectView);
        });
        view.list.ShowList(rows.Count);
    }

    static (Func<Node, OfferRow>, GiftPack, int) Row<T>(GiftPack pack, int bought) where T : OfferRow, new() => (CellView.View<T>, pack, bought);

    static IEnumerable<(Func<Node, OfferRow>, GiftPack, int)> RowsOf<T>(ActivityId place) where T : OfferRow, new() =>
        Model.Find<PreferentialVo>(place) is { } record ? record.Packs.Select(pack => Row<T>(pack, record.CountAt(pack.Position))) : [];

    static GiftPack Card(TableActivityMonthCard row) => new(ActivityMonthCardPanel.CardOf(row), 0, row.Name, row.CostNum, row.RewardItems, 1);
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
        if (bought < pack.Limit) return;

        // Sold out: the button stays, greyed, in place of the stamp.
        (btnBuy.Node.Active, img_ylq.Active, btnBuy.onClick) = (true, false, null);
        btnBuy.AvailableAtPrice(isAllowed: false);
    }
}

public class OverChargeItem : CheapGiftItem
{
    public override void SetData(GiftPack pack, int bought, ScrollRect list)
    {
        base.SetData(pack, bought, list);
        var item = TableDataManager.GetById<TableItems>(StrParser.ItemsOf(pack.Rewards)[0].id);
        Name.Text = $"{item.itemName} {pack.Name}";
    }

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
