namespace Yunfan.Tests;

[Collection(ClientCollection.Name)]
public sealed class FirstDayTests : IDisposable
{
    readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_builds_a_house_appoints_a_hero_and_raises_the_hall_on_the_first_day()
    {
        game.Play("new-account");
        game.Problems.Clear();
        game.Play("first-day");
        Assert.Equal([], game.Problems);
    }
}
