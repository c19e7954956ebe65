namespace Yunfan.Server;

/// <summary>Gold coins for sea coins or diamonds, twenty times a day for each.</summary>
static class PointGoldCommands
{
    static GoldTouches Touches(Player player, PointGoldType type) => player.State.GoldTouches.GetValueOrDefault(type) ?? new();

    static click_info Info(Player player, PointGoldType type) =>
        new() { Index = (int)type, Count = Touches(player, type).Ever, DayBuyCount = Touches(player, type).Today };

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        foreach (var (type, touches) in player.State.GoldTouches.ToList()) player.State.GoldTouches[type] = touches with { Today = 0 };
        PushCounts(player);
    }

    [On(Moment.Enter), On(Moment.Return)]
    static void PushCounts(Player player) => player.Push(GAME.G_SMClickGoldInfo,
        new sm_click_gold_info { Infos = { Enum.GetValues<PointGoldType>().Select(type => Info(player, type)) } });

    [Command(GAME.G_CMClickGoldGetReward)]
    static sm_click_get_reward Touch(Player player, cm_click_get_reward request)
    {
        var type = (PointGoldType)request.Index;
        if (!Enum.IsDefined(type)) throw player.Refuse("没有这种点金方式");
        var (ever, today) = Touches(player, type);
        if (today >= PointGoldRules.PerDay) throw player.Refuse("今日次数已用完");
        var (item, price, coins) = PointGoldRules.Next(type, ever, today);
        player.Pay(item, price);
        player.Give(MoneyItems.Gold, coins);
        player.State.GoldTouches[type] = new(ever + 1, today + 1);
        return new() { CoinReward = coins, Info = Info(player, type) };
    }
}
