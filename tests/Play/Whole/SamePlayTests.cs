namespace Yunfan.Tests;

/// <summary>What every other play test relies on: it fails always or never, and a monkey's seed brings its fault back.</summary>
public sealed class SamePlayTests
{
    [Fact]
    public void The_same_play_gives_the_same_game() => Assert.Equal(Play(), Play());

    /// <summary>One line for each deed: the frame, the page, and how far both sides have drawn on their chance.</summary>
    static List<string> Play()
    {
        using var game = new GameRun();
        game.EnterAsVeteran();
        var monkey = new Monkey(game, seed: 2);
        List<string> moments = [];
        for (int deed = 1; deed <= 200; deed++)
        {
            if (deed % 100 == 50) game.Cut();
            if (deed % 40 == 0) monkey.FollowAHint();
            monkey.DoSomething();
            int serversChance = game.OnServer(player => player.Realm.Random.Next());
            moments.Add($"{Clock.Frame} {UIManager.Instance.GetCurrentFocusPageName()} {SharedRandom.Value} {serversChance}");
        }
        return moments;
    }
}
