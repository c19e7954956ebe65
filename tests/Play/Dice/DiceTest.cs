namespace Yunfan.Tests;

/// <summary>The base of the dice board's tests: a player with a team, gold, and the level for every city.</summary>
public abstract class DiceTest : PlayTest
{
    protected const int Coins = 101, Diamonds = 102, Gold = 103, Tickets = 118;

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

    protected T Dice<T>(Func<DiceState, T> ask) => OnServer(player => ask(player.State.Dice));
}
