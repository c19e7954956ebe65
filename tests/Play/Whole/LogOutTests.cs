namespace Yunfan.Tests;

public sealed class LogOutTests : PlayTest
{
    /// <summary>The monkey asks the same after it has been everywhere.</summary>
    [Fact]
    public void No_model_keeps_anything_of_the_account_that_has_left()
    {
        var leftovers = new Leftovers();
        game.EnterAsVeteran();
        Assert.Equal([], leftovers.AfterLogOut(game));
    }
}
