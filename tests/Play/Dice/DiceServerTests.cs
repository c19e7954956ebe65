using static ProtocPacket.E_RichManEventType;
using static ProtocPacket.GAME;

namespace Yunfan.Tests;

public sealed class DiceServerTests : DiceTest
{
    static bool Enter(DirectClient client, int city) => client.Ask(G_CMRichManEnterChapter, new cm_rich_man_enter_chapter { ChapterId = city });

    static bool Answer(DirectClient client, int id, int value = 0) =>
        client.Ask(G_CMRichManOprEventData, new cm_rich_man_opr_event_data { EventId = id, Value = value });

    static sm_rich_man_throw_dice Throw(DirectClient client)
    {
        client.Ask(G_CMRichManThrowDice, new cm_rich_man_throw_dice());
        return client.Heard<sm_rich_man_throw_dice>(G_SMRichManThrowDice);
    }

    [Fact]
    public void Every_city_can_be_finished_in_turn_and_its_treasure_is_paid_once() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        player.Give([(Tickets, 1000), (Gold, 10_000_000), (Diamonds, 10_000)]);
        var dice = player.State.Dice;
        foreach (var city in TableDataManager.GetAll<TableRichManCity>())
        {
            Assert.False(Enter(client, city.id + 1));
            for (int round = 0; round < 10; round++)
            {
                Assert.True(Enter(client, city.id));
                while (dice.Chapter > 0)
                {
                    Assert.InRange(Throw(client).WalkStep, 1, 6);
                    if (dice.Events.Find(e => e.Kind == EventTypeBoss || DiceRules.IsLock(e.Kind, e.Datas)) is not { } bar) continue;
                    Assert.Equal(0, Throw(client).Number);
                    Answer(client, bar.Id);
                    if (bar.Kind != EventTypeBoss) continue;
                    player.BeginFight(player.OfferedFight);
                    player.Battle.Send(player.Battle.Session.Decide(isWon: true));
                }
                long chests = player.Count(101069);
                int box = Assert.Single(dice.Events, static e => e.Offer == 0).Id;
                Assert.True(Answer(client, box) && !Answer(client, box));
                Assert.Equal(((city.id - 1) * 10 + round + 1, chests), (chests, player.Count(101069)));
            }
        }
    });

    [Fact]
    public void A_refused_throw_is_answered_with_the_board_as_it_stands() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        Assert.True(Enter(client, 1) && Enter(client, 1));
        Assert.Equal(DiceRules.DailyTickets - 1, player.Count(Tickets));
        player.State.Dice.Step = 5;
        player.Meet(EventTypePayGod);
        player.State.Money[DiceRules.Fare] = 2 * player.State.Dice.City().cost - 1;
        Assert.Equal(new sm_rich_man_throw_dice { CurStep = 5, ChapterId = 1 }, Throw(client));
        player.Give(Gold, 1);
        Assert.NotEqual(0, Throw(client).Number);
        Assert.Equal(0, player.Count(Gold));
    });

    [Fact]
    public void Sweeps_beyond_the_tickets_or_of_an_unfinished_city_are_refused() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        player.State.Dice.MaxIsFinished = true;
        foreach (var (city, times) in new[] { (1, 0), (1, -1), (1, 6), (1, int.MaxValue), (2, 1), (0, 1) })
            Assert.False(client.Ask(G_CMRichManQuickChapter, new cm_rich_man_quick_chapter { ChapterId = city, Num = times }), $"{city} x {times}");
        Assert.Equal(DiceRules.DailyTickets, player.Count(Tickets));
    });

    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 2500)]
    public void A_rumour_takes_its_stake_once_and_pays_only_when_it_is_true(int percent, long paid) => OnServer(player =>
    {
        using var client = new DirectClient(player);
        Enter(client, 1);
        var rumour = player.Meet(EventTypeInvest);
        (rumour.Datas[1], rumour.Datas[2], rumour.Datas[4]) = (1000, percent, 2500);
        player.State.Money[DiceRules.Fare] = 999;
        Assert.False(Answer(client, rumour.Id));
        player.Give(Gold, 1);
        Assert.True(Answer(client, rumour.Id));
        Assert.False(Answer(client, rumour.Id));
        Assert.Equal(paid, player.Count(Gold));
    });

    [Fact]
    public void Events_are_paid_once_to_who_meets_their_terms_in_time() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        Enter(client, 1);
        var (order, errand, sale) = (player.Meet(EventTypeSuperOrder), player.Meet(EventTypeWaiterDispatch), player.Meet(EventTypeDiscount));
        AskForTwoItems(order);
        foreach (int item in new[] { Wood, Stone }) player.TryTake(item, player.Count(item));
        Assert.False(Answer(client, order.Id));
        player.Give(Wood, 2 * Part);
        Assert.True(Answer(client, order.Id) && !Answer(client, order.Id));
        player.Give(Stone, Part);
        Assert.True(Answer(client, order.Id) && !Answer(client, order.Id));
        Assert.Equal((Part, 0), (player.Count(Wood), player.Count(Stone)));

        var heroes = player.State.Heroes.ToLookup(hero => hero.Row().personType == errand.Datas[0]);
        Assert.False(Answer(client, errand.Id, -1) || Answer(client, errand.Id, heroes[false].First().Id));
        Assert.True(Answer(client, errand.Id, heroes[true].First().Id));

        sale.End = player.Realm.Clock.Now;
        Assert.False(Answer(client, sale.Id) || Answer(client, player.Meet(EventTypePayGod).Id));

        // A mishap cannot be dodged by keeping silent.
        var mishap = player.Meet(EventTypeReward);
        (mishap.Datas, mishap.End) = ([0, 5, 777], 0);
        long gold = player.Count(Gold);
        Throw(client);
        Assert.Equal(gold - 777 - 2 * player.State.Dice.City().cost, player.Count(Gold));
    });

    [Fact]
    public void An_order_outlasts_its_city_but_not_a_journey_that_is_given_up() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        Enter(client, 1);
        int order = player.Meet(EventTypeSuperOrder).Id;
        player.State.Dice.Step = DiceRules.Squares - 2;
        Assert.Equal(0, Throw(client).ChapterId);
        Assert.True(Enter(client, 1));
        Assert.Equal(order, Assert.Single(player.OpenDiceEvents()).Id);
        client.Ask(G_CMRichManExitChapter, new cm_rich_man_exit_chapter());
        Assert.Empty(player.OpenDiceEvents());
    });

    [Fact]
    public void What_an_order_asks_for_tells_what_it_pays() =>
        Assert.All(TableDataManager.GetAll<RuleDiceOffer>().FindAll(offer => offer.kind == (int)EventTypeSuperOrder),
            order => Assert.Equal(ItemList.Parse(order.goods), DiceRules.OrderPay(ItemList.Parse(order.price))));
}
