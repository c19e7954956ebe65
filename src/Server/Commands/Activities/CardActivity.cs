namespace Yunfan.Server;

/// <summary>A card with a gift for every day. Its one position buys it, and while it is owned takes the day's gift.</summary>
sealed class CardActivity(ActivityId id) : Activity(id)
{
    const int Card = 0, HalfPriceTickets = 5;

    [Activities]
    static IEnumerable<Activity> All() => ActivityCalendar.Ids(ActivityIds.IsCard).Select(id => new CardActivity(id));

    /// <param name="Days">0 for a card that everybody has.</param>
    record Terms(string Name, int FirstYuan, int Yuan, int Days, string AtOnce, string Daily);

    Terms Offer => field ??= Id is ActivityId.WeekCard or ActivityId.MonthCard ? DiamondCard(Id - ActivityId.WeekCard + 1) : PrivilegeCard((int)Id);

    static Terms DiamondCard(int number)
    {
        var row = TableDataManager.GetById<TableActivityCardNew>(number);
        int days = TableDataManager.GetById<TableActivityMonthCard>(number).UseDay, diamonds = MoneyItems.Diamonds;
        return new(row.Name, row.FirstPrice, row.CostNum, days, $"{diamonds}|{row.DiamondNum}", $"{diamonds}|{row.DayDiamondNum}");
    }

    static Terms PrivilegeCard(int id)
    {
        var row = TableDataManager.GetById<TableActivityMonthCardNew>(id);
        return new(row.Name, row.CostNum, row.CostNum, row.UseDay, row.OtherItem, row.RewardItems);
    }

    static CardActivity Of(ActivityId card) => (CardActivity)ActivityCommands.Find(card);

    public static bool Owns(Player player, ActivityId card) => Of(card).TimeLeft(player) > 0;
    public static bool WasBought(Player player, ActivityId card) => Of(card).Purchases(player) > 0;

    /// <summary>The day of the purchase is the card's first.</summary>
    long TimeLeft(Player player) => Round(player).Bought.TryGetValue(Card, out long time)
        ? Math.Max(0, ServerClock.StartOf(ServerClock.DayOf(time) + Offer.Days) - player.Realm.Clock.Now) : 0;

    int Purchases(Player player) => Round(player).Counts.GetValueOrDefault(Card);
    bool TookToday(Player player) => Round(player).Day == player.Realm.Clock.Today;

    public override sm_activity_info Info(Player player) => new()
    {
        MorthCard = new()
        {
            MainId = (int)Id, BuyFlag = TimeLeft(player) > 0 ? 1 : 0, RewardFlag = TookToday(player) ? 1 : 0, EndTime = TimeLeft(player),
            BuyTimes = Purchases(player),
        },
    };

    public override void Claim(Player player, int position)
    {
        if (position != Card) throw player.Refuse("没有这个奖励");
        if (Offer.Yuan > 0 && TimeLeft(player) == 0)
        {
            Sell(player, Card, Purchases(player) == 0 ? Offer.FirstYuan : Offer.Yuan, Offer.Name);
            return;
        }
        if (TookToday(player)) throw player.Refuse("今天已经领取过了");
        Round(player).Day = player.Realm.Clock.Today;
        Give(player, Card, ItemList.Parse(Offer.Daily));
    }

    protected override void Deliver(Player player, int position)
    {
        Round(player).Bought[Card] = player.Realm.Clock.Now;
        Round(player).Counts[Card] = Purchases(player) + 1;
        Give(player, Card, ItemList.Parse(Offer.AtOnce));
        GrantPrivilege(player);
        player.PushBonuses();
        DiamondIsland.PushIsland(player);
    }

    /// <summary>The fourth team stays open when the card has run out: its heroes may be at sea.</summary>
    [Bonus]
    static void OpenFourthTeam(Player player, sm_player_fight_data bonuses) =>
        bonuses.HighData.OtherCampTeam = WasBought(player, ActivityId.OverValueCard) ? 1 : 0;

    public override void OnNewDay(Player player) => GrantPrivilege(player);

    void GrantPrivilege(Player player)
    {
        if (Id != ActivityId.PersonDevelopCard || TimeLeft(player) == 0) return;
        player.State.Market.HalfPriceTickets = HalfPriceTickets;
        player.PushBonuses();
    }
}
