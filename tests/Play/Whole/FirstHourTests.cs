namespace Yunfan.Tests;

/// <summary>Its server takes no GM texts.</summary>
public sealed class FirstHourTests() : PlayTest(new())
{
    /// <summary>Short enough that a lesson's tenth of a second does not fall together with a button's two frames.</summary>
    const float Frame = 1 / 30f;

    /// <summary>The bot does much on the side, and the lessons' tests have their battles won for them. This player has neither help.</summary>
    [Fact]
    public void Who_only_follows_the_hand_and_plays_the_hinted_moves_gets_through_the_first_hour()
    {
        game.Play("new-account", Frame);
        game.Play("beginner", Frame);
        game.Play("beginner-goes-on", Frame);
        Assert.Equal(2, OnServer(player => player.ChaptersCleared()));
    }
}
