using Yunfan.Game;

namespace Yunfan.Tests;

/// <summary>The way of players through the login, over real sockets.</summary>
[Collection(ClientCollection.Name)]
public class LoginTests
{
    [Fact]
    public void A_new_player_reaches_the_city_and_finds_it_again()
    {
        using var run = new GameRun();
        run.Play("new-account");
        Assert.Equal(EGameState.MainCity, GameStageManager.GameState);
        Assert.Equal([], run.Problems);
    }
}
