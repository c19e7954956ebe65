namespace Yunfan.Game;

public class GiftPackTabView : UIViewBase
{
    public CountdownLabel RemainTime;
    public ExpandTipsCircularScrollView list;
    [Optional] public ButtonScaler btnOneBuy;
}

/// <summary>The packs of one activity, and the time until they come anew. An activity without a record has no rows.</summary>
public sealed class GiftPackTab : PageWidget<GiftPackTabView>
{
    public ActivityId activity;

    protected override void OnActivated()
    {
        listeners.On(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => Show());
        view.RemainTime.Follow(activity);
        Show();
        new Event_SalePkg_Icon_Type((int)(activity == ActivityId.PerDayGift1 ? ActivityId.PerDayGift2 : activity)).Track();
    }

    protected override void OnDeactivated() => listeners.Clear();

    void Show()
    {
        if (activity == ActivityId.PerDayGift1) ShowDays();
        else OfferList.Fill(activity, view.list, view.btnOneBuy);
    }

    /// <summary>The day has two activities, each on a row of its own.</summary>
    void ShowDays()
    {
        var days = Array.FindAll([ActivityId.PerDayGift1, ActivityId.PerDayGift2], id => ActivityModel.Instance.Find<PreferentialVo>(id) != null);
        view.list.Init((cell, number) => cell.View<PerDayItem2022>().SetData(days[number - 1]));
        view.list.ShowList(days.Length);
    }
}

/// <summary>The packs of one of the day's activities, side by side.</summary>
public class PerDayItem2022 : UIViewBase
{
    public ExpandTipsCircularScrollView itemsList;
    public ButtonScaler btnOneBuy;

    public void SetData(ActivityId activity) => OfferList.Fill(activity, itemsList, btnOneBuy);
}

static class OfferList
{
    /// <summary>Fills a list with an activity's packs. The button, if there is one, buys them all while none is bought.</summary>
    public static void Fill(ActivityId activity, ExpandTipsCircularScrollView list, ButtonScaler buyAll)
    {
        var record = ActivityModel.Instance.Find<PreferentialVo>(activity);
        var packs = record?.Packs ?? [];
        if (activity == ActivityId.PerMonthGift) packs = [.. packs.OrderBy(pack => record.CountAt(pack.Position) > 0)];
        list.Init((cell, n) => RowOf(cell, activity).SetData(packs[n - 1], record.CountAt(packs[n - 1].Position), list.ScrollRectView));
        list.ShowList(packs.Count);
        if (!buyAll) return;
        buyAll.Node.Active = record != null;
        buyAll.Available = buyAll.Enabled = record?.isBuyPerDay() == false;
        buyAll.Node.GetInChildren<Label>(inactive: true).Text = $"一键购买 ￥{packs.Sum(pack => pack.Yuan)}";
        buyAll.onClick = () => ActivitySystem.Instance.SendReceive(activity, GiftPacks.All);
    }

    static OfferRow RowOf(Node cell, ActivityId activity) => activity switch
    {
        ActivityId.PerWeekGift => cell.View<PerWeekItem2022>(),
        ActivityId.PerMonthGift => cell.View<GiftListPerMonth>(),
        ActivityId.ResourceSupplyGift => cell.View<ResouceSupply2022>(),
        _ => cell.View<PerDayCell2022>(),
    };
}
