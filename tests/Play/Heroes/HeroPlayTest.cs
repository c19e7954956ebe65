namespace Yunfan.Tests;

/// <summary>A player in the list of his heroes, with a full purse.</summary>
public abstract class HeroPlayTest : PlayTest
{
    protected const int Diamonds = 102, Coins = 103, Experience = 136, Souls = 138, Medals = 102121;

    // Templates, with the stars that they come with: 5, 4, 3 and 2 of green, then 5 of blue and 3 of orange.
    protected const int Archer = 1001, Forester = 1002, Farmer = 1003, Scholar = 1004, Captain = 1005, Baker = 1015;

    protected static PersonModel Model => PersonModel.Instance;
    protected static UIManager Pages => UIManager.Instance;

    protected HeroPlayTest()
    {
        game.EnterCity();
        OnServer(player => player.Give([(Diamonds, 1000), (Coins, 1_000_000), (Experience, 1_000_000), (Medals, 100)]));
        OpenList();
    }

    protected void OpenList() => game.Do("""
        sleep 1
        click MainUI/Off#1
        wait PersonUI
        sleep .5
        """);

    protected PersonVo Give(int template, int star = 0, int level = 1)
    {
        int id = OnServer(player => player.GiveHero(template, star, level).Id);
        game.Until(() => Model.GetPerson(id) != null, "the hero has come");
        return Model.GetPerson(id);
    }

    /// <summary>Opens the page of the hero who stands first in the list.</summary>
    protected void OpenFirstHero() => game.Do("""
        click PersonUI/PersonList/0
        wait PersonFunctionUI2022
        sleep .5
        """);

    /// <summary>The client knows the same heroes, teams and power as the server, and so does one that logs in anew.</summary>
    protected void AssertAllAgree()
    {
        string server = OnServer(static player => Describe(
            player.State.Heroes.Select(h => (h.Id, h.Template, h.Level, h.BrokenLevel, h.Star, h.BookLevel, h.BookExp, h.Locked, player.TeamOf(h))),
            player.Power()));
        Assert.Equal(server, Client());
        game.LogInAgain();
        Assert.Equal(server, Client());
        // Without the six pieces of gear the client's own reckoning is the server's.
        Assert.All(Model.GetPersonList(), hero => Assert.Equal(OnServer(player => player.PowerOf(player.Hero(hero.id))), hero.GetPower()));

        static string Client() => Describe(
            Model.personInfoDic.Values
                .Select(h => (h.id, h.personId, h.level, h.surmountLevel, h.star, h.bookLevel, h.bookExp, h.isLock, (int)h.team)),
            Model.GetTeamPower);

        static string Describe<T>(IEnumerable<T> heroes, long power) => $"{power} {string.Join(' ', heroes.Order())}";
    }
}
