namespace Yunfan.Server;

/// <summary>Packs for money, for diamonds or for nothing, which come anew with every round.</summary>
/// <param name="period">Null for an activity of the calendar.</param>
class PackActivity(ActivityId id, Func<ServerClock, TimeWindow> period = null, bool sellsAllAtOnce = false) : Activity(id)
{
    [Activities]
    static IEnumerable<Activity> All() =>
    [
        new PackActivity(ActivityId.PerDayGift1, TimeWindow.Day, sellsAllAtOnce: true),
        new PackActivity(ActivityId.PerDayGift2, TimeWindow.Day, sellsAllAtOnce: true),
        new PackActivity(ActivityId.PerDayGift3, TimeWindow.Day),
        new PackActivity(ActivityId.ResourceSupplyGift, TimeWindow.Day, sellsAllAtOnce: true),
        new PackActivity(ActivityId.PerWeekGift, TimeWindow.Week),
        new PackActivity(ActivityId.PerMonthGift, TimeWindow.Month),
        new PackActivity(ActivityId.IntegralCheap3),
        new ExchangeActivity(),
        .. ActivityCalendar.Ids(id => id.IsLimitedGift() || id.IsSinglePack() || id.IsDayFirstCharge()).Select(id => new PackActivity(id)),
        .. ActivityCalendar.Ids(id => id.IsLuckyBag() || id.IsCheapGift() || id.IsBargain()).Select(id => new PackActivity(id)),
    ];

    public override TimeWindow? Window(Player player) => period?.Invoke(player.Realm.Clock) ?? base.Window(player);

    public override sm_activity_info Info(Player player)
    {
        var counts = Round(player).Counts;
        var bought = Enumerable.Range(0, GiftPacks.Of(Id).Max(pack => pack.Position) + 1).Select(position => counts.GetValueOrDefault(position));
        return new() { OnSaleBuy = new() { MainId = (int)Id, EndTime = Round(player).End - player.Realm.Clock.Now, ItemList = { bought } } };
    }

    List<GiftPack> PacksAt(int position) =>
        GiftPacks.Of(Id).FindAll(pack => pack.Position == position || (position == GiftPacks.All && sellsAllAtOnce));

    public override void Claim(Player player, int position)
    {
        var packs = PacksAt(position);
        var counts = Round(player).Counts;
        if (packs.Count == 0) throw player.Refuse("没有这个礼包");
        if (packs.Exists(pack => counts.GetValueOrDefault(pack.Position) >= pack.Limit)) throw player.Refuse("购买次数已达上限");
        if (Id.IsDayFirstCharge() && position > 0 && !counts.ContainsKey(position - 1)) throw player.Refuse("请先购买上一档礼包");
        int yuan = packs.Sum(pack => pack.Yuan);
        if (yuan > 0)
        {
            Sell(player, position, yuan, packs is [var one] ? one.Name : "全部礼包");
            return;
        }
        player.Pay(packs.Select(pack => pack.Price));
        Deliver(player, position);
    }

    protected override void Deliver(Player player, int position)
    {
        var packs = PacksAt(position);
        var counts = Round(player).Counts;
        foreach (var pack in packs) counts[pack.Position] = counts.GetValueOrDefault(pack.Position) + 1;
        Give(player, position, [.. packs.SelectMany(pack => ItemList.Parse(pack.Rewards))]);
        if (Id == ActivityId.IntegralCheap3) ActivityCommands.Find(ActivityId.IntegralExchange3).PushInfo(player);
    }
}

/// <summary>Packs for the points activity's points. These lie in the bag, so what is left serves in the next round.</summary>
sealed class ExchangeActivity() : PackActivity(ActivityId.IntegralExchange3)
{
    public override sm_activity_info Info(Player player) => new()
    {
        CollectReward = new()
        {
            MainId = (int)Id,
            CollectMoney = int.CreateSaturating(player.Count(GiftPacks.PointsItem)),
            Items = { Round(player).Counts.Select(bought => new collect_item { Index = bought.Key, BuyCount = bought.Value }) },
        },
    };
}
