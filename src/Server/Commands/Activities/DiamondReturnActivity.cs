namespace Yunfan.Server;

/// <summary>Packs for diamonds, which come back two days later. A pack's position buys it, and later takes the diamonds.</summary>
sealed class DiamondReturnActivity() : Activity(ActivityId.DiamondReturn, "钻石返利")
{
    const long Delay = DiamondReturnRules.Days * TimeSpan.MillisecondsPerDay;

    [Activities]
    static IEnumerable<Activity> All() => [new DiamondReturnActivity()];

    static TableActivityDiamondReturn PackAt(int position) => TableDataManager.GetById<TableActivityDiamondReturn>(position, false);

    public override sm_activity_info Info(Player player)
    {
        var round = Round(player);
        var packs = round.Bought.Select(bought => new delay_buy_info
        {
            Index = bought.Key, BuyTime = bought.Value, IsGetReward = round.Taken.HasBit(bought.Key),
            RewardDelayTime = Math.Max(0, bought.Value + Delay - player.Realm.Clock.Now),
        });
        return new() { DelayBuy = new() { MainId = (int)Id, BuyOverTime = MainTimeLeft(player), Infos = { packs } } };
    }

    public override void Claim(Player player, int position)
    {
        var round = Round(player);
        var pack = PackAt(position) ?? throw player.Refuse("没有这个礼包");
        if (!round.Bought.TryGetValue(position, out long time))
        {
            Buy(player, pack);
            return;
        }
        if (round.Taken.HasBit(position)) throw player.Refuse("已领取");
        if (player.Realm.Clock.Now < time + Delay) throw player.Refuse("领取时间未到");
        round.Taken |= 1 << position;
        Give(player, position, [(MoneyItems.Diamonds, pack.ReturnDiamondNum)]);
    }

    void Buy(Player player, TableActivityDiamondReturn pack)
    {
        if (player.State.VipLevel < pack.VipLevelLimit) throw player.Refuse($"达到VIP{pack.VipLevelLimit}可以购买该礼包");
        if (MainTimeLeft(player) <= 0) throw player.Refuse("已超过购买时间");
        player.Pay(MoneyItems.Diamonds, pack.CostDiamondNum);
        Round(player).Bought[pack.id] = player.Realm.Clock.Now;
        Give(player, pack.id, ItemList.Parse(pack.RewardItem));
    }

    protected override List<RewardStep> Due(Player player, ActivityRound round) =>
    [
        .. round.Bought.Keys.Where(position => !round.Taken.HasBit(position))
            .Select(position => new RewardStep(position, 0, $"{MoneyItems.Diamonds}|{PackAt(position).ReturnDiamondNum}")),
    ];
}
