namespace Yunfan.Tests;

/// <summary>The base of the tests that play a challenge by pointer: a city of level 12, a team of five and a few heroes more.</summary>
public abstract class ChallengeTest : PlayTest
{
    protected const int Diamonds = 102, Coins = 103;

    protected ChallengeTest()
    {
        game.EnterCity();
        OnServer(player =>
        {
            player.State.Level = 12;
            player.Give(Diamonds, 1000);
            foreach (int template in new[] { 1002, 1006, 1011, 1014, 1018 }) player.GiveHero(template, level: 20);
        });
        game.Do("gm hero team 30");
        game.LogInAgain();
    }

    protected ChallengesState State => OnServer(player => player.State.Challenges);

    /// <summary>From the city to the hub, and into the mode of one of its islands.</summary>
    protected void Enter(int island, string page)
    {
        string drag = island is 3 or 6 ? "drag WaitanUI/Sea 400,0 0.3\nsleep 0.8" : island is 1 or 5 ? "drag WaitanUI/Sea -400,0 0.3\nsleep 0.8" : "";
        game.Do($"click MainUI/tabChallenges\nwait WaitanUI\nsleep 0.3\n{drag}\nclick WaitanUI/building{island}\nwait {page}\nsleep 0.8");
    }

    /// <summary>Plays the battle that is beginning to its won end, and goes back to a page.</summary>
    protected void Win(string backTo, string shot, Action atResult = null)
    {
        game.Do($"free\nfight\nwait MatchThreeResultUI 20\nsleep 3\nshot {shot}");
        atResult?.Invoke();
        game.Do($"click MatchThreeResultUI/btnConfirm\nwait {backTo}");
    }

    protected void Skip(string backTo)
    {
        game.Do($"gm openFunc open {(int)TableOpenFuncEnum.mtFightSkip}\nfree\nclick MatchThreeUI/btnSkip");
        game.Do($"wait MatchThreeResultUI 20\nsleep 3\nclick MatchThreeResultUI/btnConfirm\nwait {backTo}");
    }

    protected void Lose(string backTo) =>
        game.Do($"free\ngm battle lose\nwait MatchThreeResultUI 20\nsleep 3\nclick MatchThreeResultUI/btnGiveUp\nwait {backTo}\nsleep 0.8");

    protected void CloseRewards() =>
        game.Do("wait CommonItemRewardUI\nsleep 1.5\nleave CommonItemRewardUI/bg_return\ngone CommonItemRewardUI\nsleep 0.4");
}
