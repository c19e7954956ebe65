namespace Yunfan.Tests;

/// <summary>The base of the dice board's tests: a player with a team, gold, and the level for every city.</summary>
public abstract class DiceTest : PlayTest
{
    protected const int Coins = 101, Diamonds = 102, Gold = 103, Tickets = 118, Wood = 101018, Stone = 101019, Part = 8;

    protected DiceTest()
    {
        game.EnterCity();
        game.Do("gm hero team 30\nsleep 0.1");
        OnServer(player =>
        {
            player.State.Level = 40;
            player.Give(Gold, 100_000);
        });
    }

    protected static RichManModel Model => RichManModel.Instance;

    /// <summary>Makes an order one for a part of wood and a part of stone.</summary>
    protected static void AskForTwoItems(DiceEvent order) => (order.Offer, order.Datas) = (4, [20_000, Wood, Part, 0, Stone, Part, 0]);

    protected T Dice<T>(Func<DiceState, T> ask) => OnServer(player => ask(player.State.Dice));
}
