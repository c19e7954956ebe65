namespace Yunfan.Tests;

[Collection(ClientCollection.Name)]
public sealed class FirstDayTests : IDisposable
{
    readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_builds_a_house_appoints_a_hero_and_raises_the_hall_and_comes_back_to_what_the_city_earned()
    {
        game.Play("new-account");
        game.Problems.Clear();
        game.Play("first-day");

        // He sleeps, and the city does not.
        long Coins() => game.Server.Realm.Ask(static realm => realm.Players.Values.Single().Money(ProtocPacket.MONEY_TYPE.Coin));
        game.Server.Realm.Advance(TimeSpan.FromHours(3));
        long before = Coins();
        game.Restart();
        game.Play("second-day");
        Assert.True(Coins() > before);
        Assert.Equal([], game.Problems);
    }
}
