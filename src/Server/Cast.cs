namespace Yunfan.Server;

/// <summary>
/// The invented players: neighbours, rivals and friends of the people who play here. Each is a <see cref="Player"/> with heroes, teams
/// and a city, so whatever can be asked of a person can be asked of them. They are the same in every run and are not saved: a feature
/// keeps what it knows of one (friendship, office, score) under his id, in its own state. They grow with the days and stay ahead of the
/// strongest person, so that everybody has rivals near his own strength.
/// </summary>
public sealed class Cast
{
    public const int Size = 60, FirstId = 101;
    const int FirstFrontLevel = 30, HeroLevelsADay = 2, FirstCityLevel = 14, Heads = 8, GreatOnes = 4, BestOnes = 16, FrameLevel = 10;
    readonly Realm realm;
    readonly Player[] members;

    /// <summary>What each adds to attack and life of his heroes, in ten-thousandths.</summary>
    readonly long[] rates = new long[Size];
    (int Day, int Lead, int Heroes) grownFor = (-1, 0, 0);
    int? pastDay;

    public Cast(Realm realm)
    {
        this.realm = realm;
        var random = new Random(48);
        var names = new OrderedDictionary<string, int>();
        while (names.Count < Size) names.TryAdd(Names.Invent(random), random.Next(1, 3));
        members = [.. names.Select((entry, index) => new Player(realm, new()
        {
            Id = FirstId + index, Name = entry.Key, Sex = entry.Value, Created = realm.State.Opened,
            Server = realm.Options.Servers[index % realm.Options.Servers.Count].Id,
            VipLevel = random.Next((Size - index) / 8 + 1), Worn = { [E_FASHION.TypeHead] = 1 + random.Next(Heads) },
        }))];
    }

    public static bool Includes(long id) => id is >= FirstId and < FirstId + Size;

    /// <summary>The stronger ones first, by and large.</summary>
    public IReadOnlyList<Player> Members
    {
        get
        {
            KeepUp();
            return members;
        }
    }

    /// <summary>Null for an id that is not theirs.</summary>
    public Player Find(long id) => Includes(id) ? Members[(int)(id - FirstId)] : null;

    public bool HasName(string name) => Array.Exists(members, member => member.State.Name == name);

    /// <summary>Answers a question as on that day: they have not grown since.</summary>
    public T AsOf<T>(int day, Func<T> question)
    {
        pastDay = day;
        try { return question(); }
        finally { pastDay = null; }
    }

    /// <summary>
    /// Lets all grow when a day has passed, or the strongest team of a person has doubled its power. Most fights are of one team against one,
    /// so what he has besides gives them more heroes, and no stronger ones.
    /// </summary>
    void KeepUp()
    {
        var (best, heroes) = realm.Players.Values.Select(static person => person.BestTeamSoFar()).DefaultIfEmpty((0, HeroRules.TeamSize)).Max();
        var now = (Day: (pastDay ?? realm.Clock.Today) - ServerClock.DayOf(realm.State.Opened), Lead: (int)Math.Log2(Math.Max(best, 1)), heroes);
        if (now == grownFor) return;
        grownFor = now;

        double front = Math.Pow(2, now.Lead + 1.5);
        int heroLevel = Math.Max(FirstFrontLevel + HeroLevelsADay * now.Day, LevelWithPower(front));
        // Where levels and stars end, people still grow by what they wear and learn.
        double surplus = Math.Max(0, front / PowerAt(Plain.LifeTreeMaxLevel) - 1);
        int cityLevel = Math.Min(FirstCityLevel + (heroLevel - FirstFrontLevel) / 3, TableDataManager.GetAll<TableUserLevelNew>().Count);
        // With the days more and more of them reach the last level. It stays at a third: whoever begins late needs rivals, too.
        heroLevel = Math.Min(heroLevel, 2 * Plain.LifeTreeMaxLevel);
        foreach (var (index, member) in members.Index())
        {
            // Many small ones and a few great ones.
            double share = Math.Pow((Size - 1.0 - index) / (Size - 1), 1.5);
            rates[index] = (long)(surplus * share * share * 10_000);
            member.State.Level = 1 + (int)((cityLevel - 1) * Math.Sqrt(share));
            member.State.Tasks.Title = Math.Min(member.State.Level / 3, TableDataManager.GetAll<TableTaskTitleLevel>()[^1].id);
            member.State.City = Settlers.CityOf(member.State.Level);
            Dress(member.State, index < GreatOnes ? 3 : index < BestOnes ? 2 : 1);
            Recruit(member.State, 1 + (int)((heroLevel - 1) * share), Math.Min(HeroRules.TeamSize, 2 + (Size - index) / 3), heroes);
        }
    }

    /// <summary>They show what a person of their strength could have. It makes them no stronger: only what is owned does.</summary>
    static void Dress(PlayerState state, int grade)
    {
        state.Worn[E_FASHION.TypeCity] = state.Worn[E_FASHION.TypeVehicle] = grade;
        state.Worn[E_FASHION.TypeNamebox] = state.Level < FrameLevel ? 1 : grade + 1;
    }

    [Bonus]
    static void AddRate(Player player, sm_player_fight_data bonuses)
    {
        if (!player.IsInvented) return;
        long rate = player.Realm.Cast.rates[player.State.Id - FirstId];
        (bonuses.BaseData.AttRate, bonuses.BaseData.HpRate) = (bonuses.BaseData.AttRate + rate, bonuses.BaseData.HpRate + rate);
    }

    /// <summary>The hero by whom the power of a level is measured.</summary>
    static TablePerson Plain => TableDataManager.GetAll<TablePerson>().MaxBy(row => row.starNum);

    /// <summary>The level at which a team of plain heroes has this power, or else the highest.</summary>
    static int LevelWithPower(double power) =>
        Enumerable.Range(1, Plain.LifeTreeMaxLevel).FirstOrDefault(level => PowerAt(level) >= power, Plain.LifeTreeMaxLevel);

    static long PowerAt(int level) => HeroRules.Fighter(Plain.id, level, StarAt(Plain, level)).TotalPower * HeroRules.TeamSize;

    /// <summary>They wear no gear. At the life tree's levels, where people have plenty of it, stars make up for that.</summary>
    static int StarAt(TablePerson hero, int level) => Math.Min(hero.starNum + level / 40 + Math.Max(0, level - hero.level) / 5, hero.maxStar);

    /// <summary>Teams of different colours; each invented player always has the same heroes.</summary>
    /// <param name="teamSize">How many make a team of his.</param>
    /// <param name="heroes">How many he would have with full teams.</param>
    static void Recruit(PlayerState state, int level, int teamSize, int heroes)
    {
        var random = new Random((int)state.Id);
        var colours = TableDataManager.GetAll<TablePerson>().GroupBy(row => row.personType).Select(rows => rows.ToArray()).ToArray();
        random.Shuffle(colours);
        state.Heroes.Clear();
        Array.ForEach(state.Teams, Array.Clear);
        for (int i = 0; i < heroes * teamSize / HeroRules.TeamSize; i++)
        {
            var (team, place) = Math.DivRem(i, teamSize);
            var row = random.Pick(colours[place]);
            var hero = new HeroState { Id = i + 1, Template = row.id, Star = StarAt(row, level), BookLevel = level / 20 };
            int own = Math.Min(level - random.Next(level / 8 + 1), row.LifeTreeMaxLevel);
            hero.SetLevel(own);
            hero.Level = Math.Max(hero.Level, own);      // as if he lived in a life tree
            state.Teams[team][place] = state.LastHeroId = hero.Id;
            state.Heroes.Add(hero);
        }
    }
}
