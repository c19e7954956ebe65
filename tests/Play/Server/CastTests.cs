namespace Yunfan.Tests;

public sealed class CastTests : PlayTest
{
    long[] Powers() => OnServer(player => player.Realm.Cast.Members.Select(member => member.Power()).ToArray());

    [Theory, InlineData(1), InlineData(20), InlineData(60), InlineData(100)]
    [InlineData(20, 365)]      // who begins a year after the others
    public void A_player_of_any_strength_has_rivals_just_above_and_below_him(int heroLevel, int ageOfRealm = 0)
    {
        game.EnterCity();
        OnServer(player => player.Realm.State.Opened -= ageOfRealm * TimeSpan.MillisecondsPerDay);
        game.Do($"gm hero team {heroLevel}\nsleep 0.1");
        long own = OnServer(player => player.Power());
        Assert.True(Powers().Count(power => power > own && power < own * 1.5) >= 2, $"{own} among {string.Join(' ', Powers())}");
        Assert.True(Powers().Count(power => power < own && power > own / 1.5) >= 2, $"{own} among {string.Join(' ', Powers())}");
    }

    /// <summary>After some weeks his heroes have all levels and stars, and what he learns still makes them stronger.</summary>
    [Fact]
    public void Who_has_grown_to_the_end_still_has_rivals()
    {
        game.EnterCity();
        game.Do("gm hero team 60 99\nsleep 0.1");
        OnServer(static player =>
        {
            foreach (var skill in TableDataManager.GetAll<TableCampScienceSkill>()) player.State.Alliance.Skills[skill.id] = skill.MaxLevel;
            foreach (var hero in TableDataManager.GetAll<TablePerson>()) player.HandbookEntry(hero.id).ActiveStar = hero.maxStar;
            player.PushPower();
        });
        long own = OnServer(player => player.Power());
        Assert.True(Powers().Count(power => power > own && power < own * 1.5) >= 2, $"{own} among {string.Join(' ', Powers())}");
    }

    /// <summary>Arena, raids and boss teams are for one team, whatever else its owner has.</summary>
    [Theory, InlineData(20), InlineData(60)]
    public void Who_fills_his_other_teams_meets_no_stronger_rivals_with_his_first(int heroLevel)
    {
        game.EnterCity();
        game.Do($"gm hero team {heroLevel}\nsleep 0.1");
        long[] FirstTeams() => OnServer(player => player.Realm.Cast.Members.Select(member => member.TeamPower(0)).ToArray());
        static int PlaceOf(Player player) => player.Realm.Cast.Members.Count(member => member.Power() > player.Power());
        long[] before = FirstTeams();
        OnServer(player =>
        {
            int first = PlaceOf(player);
            foreach (var places in player.State.Teams[1..])
                foreach (var (place, hero) in player.Team(0).Index())
                {
                    places[place] = player.GiveHero(hero.Template, hero.Star, hero.Level).Id;
                    player.PushPower();
                    Assert.InRange(PlaceOf(player), 0, first + 2);
                }
        });
        Assert.Equal(before, FirstTeams());
        long own = OnServer(player => player.Power());
        Assert.True(Powers().Count(power => power > own) >= 2, $"{own} among {string.Join(' ', Powers())}");
    }

    [Fact]
    public void They_grow_with_the_days_and_are_the_same_after_a_restart()
    {
        game.EnterCity();
        long[] first = Powers();
        game.Skip(TimeSpan.FromDays(5));
        long[] later = Powers();
        Assert.True(later.Sum() > first.Sum());

        game.Expect("connect");
        game.StopServer();
        game.StartServer();
        Assert.Equal(later, Powers());
    }
}
