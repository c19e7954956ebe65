namespace Yunfan.Tests;

public sealed class LostChallengeTests : PlayTest
{
    [Fact]
    public void A_weak_team_is_beaten_in_each_mode_and_comes_back_no_further()
    {
        game.EnterCity();
        OnServer(player => player.State.Level = 60);

        // The strong hero only opens the lone round: he stays at home.
        game.Do("gm hero team 1\ngm hero add 1001 5 60");
        game.Do("gm challenge tower 80\ngm challenge college 80 3\ngm challenge defence 17 5 0\ngm challenge boss 6");
        game.LogInAgain();
        game.Play("challenges-lost");

        var state = OnServer(player => player.State.Challenges);
        Assert.Equal((80, 80, 17), (state.Tower.Cleared, state.College.Cleared, state.LoneDefence.Cleared));
        Assert.Equal((0, 1), (state.TeamDefence.Progress.Values.Single().Waves, state.WorldBoss.UsedToday));
        Assert.Equal((6, 1), (OnServer(PersonalBossCommands.BossStage), state.PersonalBoss.UsedToday));
        Assert.Equal(1, OnServer(static player => Facts.Count(player, Fact.PveRounds, TeamDefenceCommands.Defence.Mode)));      // he took part
    }
}
