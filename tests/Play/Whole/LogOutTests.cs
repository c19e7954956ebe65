namespace Yunfan.Tests;

public sealed class LogOutTests : PlayTest
{
    /// <summary>The door tours ask the same after their pages have been open, and so does the monkey's long run.</summary>
    [Fact]
    public void No_model_keeps_anything_of_the_account_that_has_left()
    {
        var leftovers = new Leftovers();
        game.EnterAsVeteran();
        Assert.Equal([], leftovers.AfterLogOut(game));
    }
}
