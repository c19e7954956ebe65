namespace Yunfan.Tests;

/// <summary>Its server takes no GM texts.</summary>
public sealed class FirstHourTests() : PlayTest(new())
{
    /// <summary>Short enough that a lesson's tenth of a second does not fall together with a button's two frames.</summary>
    const float Frame = 1 / 30f;
    const int ThirdSea = 1049;

    /// <summary>The bot does much on the side, and the lessons' tests have their battles won for them. This player has neither help.</summary>
    [Fact]
    public void Who_only_follows_the_hand_and_plays_the_hinted_moves_gets_through_the_first_hour()
    {
        game.Play("new-account", Frame);
        game.Play("beginner", Frame);
        game.Play("beginner-goes-on", Frame);
        Assert.Equal(2, OnServer(player => player.ChaptersCleared()));

        // He has raised his city no further than the tasks have asked, and the third sea wants more.
        game.OnServer(player => player.State.DoneTask = ThirdSea - 1);
        game.LogInAgain();
        game.Do("""
            wait SkipStory
            click SkipStory
            click FirstChargeActivity/btn_close
            sleep 1
            click MainUI/mainUITaskWidget
            wait RoleInfoNewUI
            text ToastTipUI 6级
            click RoleInfoNewUI/btn_return
            click MainUI/tabSea
            wait SeaMainUI
            sleep 3
            click SeaMainUI/mainUITaskWidget
            wait RoleInfoNewUI
            sleep 0.5
            shot sea-waits-for-level
            """, Frame);
    }
}
