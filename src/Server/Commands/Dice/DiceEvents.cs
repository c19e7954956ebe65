using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Server;

/// <summary>What the squares of the dice board bring, and what the player's answer to each does.</summary>
static class DiceEvents
{
    const int FirstBoss = 7100, GodThrows = 3, UnlockPrice = 10, HeroTypes = 5;

    /// <summary>In squares' worth of coins: what a building pays, and what a mishap costs.</summary>
    const int BuildingWorth = 10, MishapWorth = 4;

    /// <summary>This card costs the price of a throw; the other mishaps cost coins.</summary>
    const int FareCard = 5;

    static readonly TimeSpan offerTime = TimeSpan.FromMinutes(30), lockTime = TimeSpan.FromMinutes(1);

    /// <summary>Half of the cards are lucky.</summary>
    static readonly int[] deck =
        [DiceRules.LuckyCard, DiceRules.LuckyCard, DiceRules.LuckyCard, DiceRules.LuckyCard, 2, 3, DiceRules.LockCard, FareCard];

    /// <summary>The player's own list, without those that have lapsed. His client drops them by itself.</summary>
    public static List<DiceEvent> OpenDiceEvents(this Player player)
    {
        player.State.Dice.Events.RemoveAll(e => e.End > 0 && e.End <= player.Realm.Clock.Now);
        return player.State.Dice.Events;
    }

    public static rich_man_event_data Record(this Player player, DiceEvent e) =>
        new() { EventId = e.Id, EventType = e.Kind, Datas = { e.Datas }, EventOverTime = e.End > 0 ? e.End - player.Realm.Clock.Now : 0 };

    public static IEnumerable<rich_item> ToRichItems(this IEnumerable<(int Item, long Count)> items) =>
        items.Select(i => new rich_item { Itemid = i.Item, Count = int.CreateSaturating(i.Count) });

    static void Delete(Player player, int eventId)
    {
        player.State.Dice.Events.RemoveAll(e => e.Id == eventId);
        player.Push(GAME.G_SMRichManDeleteEventData, new sm_rich_man_delete_event { EventIds = { eventId } });
    }

    // ---- Meeting ----

    /// <summary>Null for a plain square. Buildings, chips and the treasure are paid at once; all else is kept for an answer.</summary>
    public static DiceEvent Meet(this Player player, E_RichManEventType kind)
    {
        var (dice, random) = (player.State.Dice, player.Realm.Random);
        var met = kind switch
        {
            EventTypeBuyBuild => Gift([(MoneyItems.SeaCoins, dice.Board().rewardCoin * BuildingWorth)]),
            EventTypeGetFixItem => Gift(random.Pick(JigsawCommands.Chips, 2).ConvertAll(chip => (chip.ItemID, 1L))),
            EventTypeFinishBox => Gift(ItemList.Parse(dice.City().awards)),
            EventTypeBoss => Keep(new() { Datas = [0, FirstBoss + dice.Chapter] }),
            EventTypeCoin => Keep(new() { Datas = [DiceRules.Squares] }),
            EventTypePayGod or EventTypeRichGod => Keep(new() { Datas = [GodThrows, 1] }),
            EventTypeNoMove => Keep(new() { End = EndAfter(player, lockTime) }),
            EventTypeReward => Keep(DrawCard(player)),
            EventTypeSuperOrder or EventTypeDiscount or EventTypeWaiterDispatch or EventTypeInvest => Keep(MakeOffer(player, kind)),
            _ => null,
        };
        if (met != null) (met.Id, met.Kind) = (++dice.LastEventId, kind);
        return met;

        DiceEvent Gift(List<(int Item, long Count)> items)
        {
            player.Give(items);
            return new() { Datas = [.. Numbers(items)] };
        }

        DiceEvent Keep(DiceEvent e)
        {
            dice.Events.Add(e);
            return e;
        }
    }

    static IEnumerable<int> Numbers(IEnumerable<(int Item, long Count)> items) =>
        items.SelectMany(static i => new[] { i.Item, int.CreateSaturating(i.Count) });

    static RuleDiceOffer AnyOffer(Player player, E_RichManEventType kind) =>
        player.Realm.Random.Pick(TableDataManager.GetAll<RuleDiceOffer>().FindAll(offer => offer.kind == (int)kind));

    static long EndAfter(Player player, TimeSpan time) => player.Realm.Clock.Now + (long)time.TotalMilliseconds;

    static DiceEvent Lock(Player player) => new() { Datas = [0, DiceRules.LockCard, UnlockPrice], End = EndAfter(player, lockTime) };

    /// <summary>The cage on a square closes the road as the card does, without one to turn over.</summary>
    public static DiceEvent CloseRoad(this Player player)
    {
        var (dice, closed) = (player.State.Dice, Lock(player));
        (closed.Id, closed.Kind) = (++dice.LastEventId, EventTypeReward);
        dice.Events.Add(closed);
        return closed;
    }

    static DiceEvent DrawCard(Player player)
    {
        var dice = player.State.Dice;
        int card = player.Realm.Random.Pick(deck);
        if (card == DiceRules.LockCard) return Lock(player);
        if (card == FareCard) return new() { Datas = [0, card, (int)dice.City().cost] };
        if (card != DiceRules.LuckyCard) return new() { Datas = [0, card, dice.Board().rewardCoin * MishapWorth] };
        var (item, count) = ItemList.Parse(AnyOffer(player, EventTypeReward).goods)[0];
        return new() { Datas = [0, card, item, (int)count] };
    }

    static DiceEvent MakeOffer(Player player, E_RichManEventType kind)
    {
        var (offer, random) = (AnyOffer(player, kind), player.Realm.Random);
        var (prices, gifts) = (ItemList.Parse(offer.price), ItemList.Parse(offer.goods));
        var (price, goods) = (prices.FirstOrDefault(), gifts[0]);
        int full = (int)price.Count;
        return new()
        {
            Offer = offer.id, End = EndAfter(player, offerTime),
            Datas = kind switch
            {
                EventTypeSuperOrder => [offer.percent * 100, .. prices.SelectMany(static line => new[] { line.Item, (int)line.Count, 0 })],
                EventTypeDiscount =>
                    [(int)MoneyItems.KindOf(price.Item), full, full * offer.percent / 100, offer.percent, goods.Item, (int)goods.Count],
                EventTypeInvest => [(int)MoneyItems.KindOf(price.Item), full, offer.percent, goods.Item, (int)goods.Count],
                _ => [1 + random.Next(HeroTypes), random.Pick(TableDataManager.GetAll<TableRichManDispatch>()).id, .. Numbers(gifts)],
            },
        };
    }

    /// <summary>Before a walk: a rain or a card that was never answered takes its course, and the gods count a throw.</summary>
    public static void LeaveSquare(this Player player)
    {
        foreach (var e in player.State.Dice.Events.ToList())
        {
            bool isUnanswered = e.Kind is EventTypeCoin or EventTypeReward;
            bool isGod = e.Kind is EventTypePayGod or EventTypeRichGod;
            if (isUnanswered) Resolve(player, e, hero: 0);
            if (isGod) e.Datas[0]--;      // the throws that he stays for
            if (isUnanswered || isGod && e.Datas[0] <= 0) Delete(player, e.Id);
        }
    }

    // ---- Answering ----

    [Command(GAME.G_CMRichManOprEventData)]
    static void Answer(Player player, cm_rich_man_opr_event_data request)
    {
        if (player.OpenDiceEvents().Find(e => e.Id == request.EventId) is not { } answered)
        {
            Delete(player, request.EventId);
            throw player.Refuse("这件事已经过去了");
        }
        if (answered.Kind == EventTypeBoss)
        {
            player.OfferFight(new(E_Fight_Type.FightRichBoss, answered.Datas[1]) { About = answered });
            return;
        }
        var shown = Resolve(player, answered, request.Value);
        bool isOpen = answered.Kind == EventTypeSuperOrder && OpenLines(answered.Datas).Any();
        if (isOpen) player.Push(GAME.G_SMRichManUpdateEventData, new sm_rich_man_update_event { EvnetData = player.Record(answered) });
        player.Push(GAME.G_SMRichManOprEventData, new sm_rich_man_opr_event_data { EventId = answered.Id, Items = { shown.ToRichItems() } });
        if (!isOpen) Delete(player, answered.Id);
    }

    /// <summary>Answers the items for the reward page. Rain, cards and treasure have shown theirs already.</summary>
    static List<(int Item, long Count)> Resolve(Player player, DiceEvent e, int hero)
    {
        switch (e.Kind)
        {
            case EventTypeFinishBox: return [];
            case EventTypeCoin:
                player.Give(MONEY_TYPE.Gold, e.Datas[0]);
                return [];
            case EventTypeReward:
                PlayCard(player, e.Datas);
                return [];
            case EventTypeSuperOrder: return HandIn(player, e);
            case EventTypeDiscount:
                player.Pay(MoneyItems.ItemOf((MONEY_TYPE)e.Datas[0]), e.Datas[2]);
                break;
            case EventTypeInvest: return Invest(player, e.Datas);
            case EventTypeWaiterDispatch:
                if (player.NamedHero(hero).Row().personType != e.Datas[0]) throw player.Refuse("这位勇士不适合这件差事");
                break;
            default: throw player.Refuse("神仙是请不走的");
        }
        var goods = ItemList.Parse(TableDataManager.GetById<RuleDiceOffer>(e.Offer).goods);
        player.Give(goods);
        return goods;
    }

    /// <summary>The places of an order's lines that still wait. A line is an item, its count and whether it is done.</summary>
    static IEnumerable<int> OpenLines(List<int> datas) =>
        Enumerable.Range(0, datas.Count / 3).Select(static line => 1 + line * 3).Where(place => datas[place + 2] == 0);

    /// <summary>Takes what the bag holds of the order. The rest can follow until it lapses.</summary>
    static List<(int Item, long Count)> HandIn(Player player, DiceEvent order)
    {
        var (datas, offer) = (order.Datas, TableDataManager.GetById<RuleDiceOffer>(order.Offer));
        var paid = OpenLines(datas).Where(line => player.TryTake(datas[line], datas[line + 1])).ToList();
        if (paid.Count == 0) throw player.Refuse("货物还没有备齐");
        foreach (int line in paid) datas[line + 2] = 1;
        var reward = ItemList.Parse(offer.goods).ConvertAll(item => (item.Item, item.Count * offer.percent / 100 * paid.Count));
        player.Give(reward);
        return reward;
    }

    static List<(int Item, long Count)> Invest(Player player, List<int> datas)
    {
        var (money, stake, percent) = ((MONEY_TYPE)datas[0], datas[1], datas[2]);
        player.Pay(MoneyItems.ItemOf(money), stake);
        List<(int Item, long Count)> gain = player.Realm.Random.Next(100) < percent ? [(datas[3], datas[4])] : [];
        if (gain.Count == 0) player.Notify("消息是假的，本钱打了水漂");
        player.Give(gain);
        return gain;
    }

    static void PlayCard(Player player, List<int> datas)
    {
        var (card, value) = (datas[1], datas[2]);
        if (card == DiceRules.LuckyCard) player.Give(value, datas[3]);
        else if (card == DiceRules.LockCard) player.Pay(MoneyItems.Diamonds, value);
        else
        {
            // A mishap takes what there is.
            var money = card == FareCard ? DiceRules.Fare : MONEY_TYPE.Coin;
            player.TryTake(money, Math.Min(value, player.Money(money)));
        }
    }

    [FightOver(E_Fight_Type.FightRichBoss)]
    static void Fought(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not DiceEvent boss || !player.State.Dice.Events.Contains(boss)) return;
        end.Reward(ItemList.Parse(TableDataManager.GetById<TableMTDungeon>(end.Fight.BattleId).awardIds));
        Delete(player, boss.Id);
    }
}
