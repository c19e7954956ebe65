namespace Yunfan.Tests;

/// <summary>The door tours ask the same after their pages have been open, and so does the monkey's long run.</summary>
public sealed class LogOutTests : PlayTest
{
    /// <summary>The server may end a session at any moment.</summary>
    [Theory]
    [InlineData("sleep 1")]
    [InlineData("gm battle begin 1013 3 200\nfree\nmove")]
    [InlineData("open FirstChargeActivity\nsleep 1")]
    [InlineData("click btnCarnival\nclick CarnivalUI/btnConfirm\nsleep 1")]
    public void Nothing_is_kept_of_the_account_that_has_left(string lastDeeds)
    {
        var leftovers = new Leftovers();
        game.EnterAsVeteran();
        game.Do(lastDeeds);
        Assert.Empty(leftovers.AfterLogOut(game));
    }

    [Theory]
    [InlineData(MTMgr.E_Stage.preloading)]
    [InlineData(MTMgr.E_Stage.preloadDone)]
    [InlineData(MTMgr.E_Stage.createUI)]
    [InlineData(MTMgr.E_Stage.waitingBeginSignal)]
    public void A_battle_that_was_still_loading_does_not_begin_behind_the_login_page(MTMgr.E_Stage stage)
    {
        var leftovers = new Leftovers();
        game.EnterAsVeteran();
        GMTools.SendGMString("battle begin 1013 3 200");
        game.Until(() => MTMgr.Instance.pStage == stage, "the battle is on its way");
        Assert.Empty(leftovers.AfterLogOut(game));
        Assert.True(IsOpen(nameof(LoginNewUI)));
        game.EnterCity();
        game.Do("gm battle begin 1013 3 200\nfree\nmove");
    }

    [Fact]
    public void A_question_that_was_open_does_not_stay_over_the_login_page()
    {
        game.EnterCity();
        MsgBoxUI.ShowConfirmation("购买", "要花掉这些钻石吗？");
        OnServer(player => player.Kick(ABORT_REASON.TokenOvertime));
        game.Do("wait LoginNewUI\ngone MsgBoxUI 1");
    }

    /// <summary>A button acts a moment after its press.</summary>
    [Fact]
    public void What_was_pressed_just_before_the_end_leads_nowhere_any_more()
    {
        game.EnterCity();
        game.Do("gm camp choose 1\nenter MainUI/tabAlliance CampUI\nsleep 1\nclick CampUI/btn_war");
        OnServer(player => player.Kick(ABORT_REASON.TokenOvertime));
        game.Pass(1);
        Assert.Equal(EGameState.Login, GameStageManager.GameState);
        Assert.True(IsOpen(nameof(LoginNewUI)));
    }

    [Fact]
    public void Who_comes_after_a_beginner_is_taught_from_the_start()
    {
        var leftovers = new Leftovers();
        game.EnterAsNewPlayer(isTaught: true);
        game.Do("wait SkipStory\nobey 1005\nobey", frame: 1 / 30f);
        Assert.Empty(leftovers.AfterLogOut(game));
        game.Do("click LocalAccountsUI/btnNew\ngone LocalAccountsUI\nsleep 1");
        game.EnterAsNewPlayer("后来者", isTaught: true);
        game.Do("wait SkipStory\nobey 1005", frame: 1 / 30f);
    }
}
