namespace Yunfan.Tests;

public sealed class FirstDayTests : PlayTest
{
    [Fact]
    public void A_new_player_builds_a_house_appoints_a_hero_and_raises_the_hall_and_comes_back_to_what_the_city_earned()
    {
        game.Play("new-account");
        game.Play("first-day");

        // He sleeps, and the city does not.
        long Coins() => game.Server.Realm.Ask(static realm => realm.Players.Values.Single().Money(ProtocPacket.MONEY_TYPE.Coin));
        game.Skip(TimeSpan.FromHours(3));
        long before = Coins();
        game.Restart();
        game.Play("second-day");
        Assert.True(Coins() > before);
    }
}
