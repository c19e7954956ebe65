namespace Yunfan.Server;

/// <summary>Packs for money, or for nothing, that come anew with every day, week or month.</summary>
sealed class PackActivity(ActivityId id, Func<ServerClock, TimeWindow> period, bool sellsAllAtOnce) : Activity(id)
{
    [Activities]
    static IEnumerable<Activity> All() =>
    [
        new PackActivity(ActivityId.PerDayGift1, TimeWindow.Day, sellsAllAtOnce: true),
        new PackActivity(ActivityId.PerDayGift2, TimeWindow.Day, sellsAllAtOnce: true),
        new PackActivity(ActivityId.ResourceSupplyGift, TimeWindow.Day, sellsAllAtOnce: true),
        new PackActivity(ActivityId.PerWeekGift, TimeWindow.Week, sellsAllAtOnce: false),
        new PackActivity(ActivityId.PerMonthGift, TimeWindow.Month, sellsAllAtOnce: false),
    ];

    public override TimeWindow? Window(Player player) => period(player.Realm.Clock);

    public override sm_activity_info Info(Player player)
    {
        var counts = Round(player).Counts;
        var bought = Enumerable.Range(0, GiftPacks.Of(Id).Max(pack => pack.Position) + 1).Select(position => counts.GetValueOrDefault(position));
        long timeLeft = period(player.Realm.Clock).End - player.Realm.Clock.Now;
        return new() { OnSaleBuy = new() { MainId = (int)Id, EndTime = timeLeft, ItemList = { bought } } };
    }

    List<GiftPack> PacksAt(int position) =>
        GiftPacks.Of(Id).FindAll(pack => pack.Position == position || (position == GiftPacks.All && sellsAllAtOnce));

    public override void Claim(Player player, int position)
    {
        var packs = PacksAt(position);
        var counts = Round(player).Counts;
        if (packs.Count == 0) throw player.Refuse("没有这个礼包");
        if (packs.Exists(pack => counts.GetValueOrDefault(pack.Position) >= pack.Limit)) throw player.Refuse("购买次数已达上限");
        int yuan = packs.Sum(pack => pack.Yuan);
        if (yuan == 0) Hand(player, position);
        else player.AskToPay(yuan, packs is [var one] ? one.Name : "全部礼包", Deliver, (int)Id, position);
    }

    [Goods("activity.pack")]
    static void Deliver(Player player, int id, int position) => ((PackActivity)ActivityCommands.Find(id)).Hand(player, position);

    void Hand(Player player, int position)
    {
        var packs = PacksAt(position);
        var counts = Round(player).Counts;
        foreach (var pack in packs) counts[pack.Position] = counts.GetValueOrDefault(pack.Position) + 1;
        var items = packs.SelectMany(pack => ItemList.Parse(pack.Rewards)).ToList();
        player.Give(items);
        Announce(player, position, items);
    }
}
