namespace Yunfan.Server;

/// <summary>The heroes that a player has: finding them, their coming and their going.</summary>
public static class HeroRoster
{
    internal const int MostAtOnce = 1000;
    const int HeroCard = 9;

    /// <summary>Null when the player has no such hero.</summary>
    public static HeroState Hero(this Player player, int id) => player.State.Heroes.Find(h => h.Id == id);

    /// <summary>The hero that a request names; it is refused when there is none.</summary>
    public static HeroState NamedHero(this Player player, int id) => player.Hero(id) ?? throw player.Refuse("没有这位勇士");

    public static TablePerson Row(this HeroState hero) => TableDataManager.GetById<TablePerson>(hero.Template);

    public static WaiterData Record(this Player player, HeroState hero)
    {
        var record = new WaiterData
        {
            ObjId = hero.Id, WaiterId = hero.Template, Level = hero.Level, Star = hero.Star, BrokenLevel = hero.BrokenLevel,
            BookLevel = hero.BookLevel, BookExp = hero.BookExp, LockStatus = hero.Locked,
        };
        foreach (var fill in HeroHooks.Record) fill(player, hero, record);
        return record;
    }

    [On(Moment.Enter, Phase.Heroes)]
    static void PushHeroes(Player player)
    {
        // The power goes first: the client measures later gains from what it knows when the list comes.
        player.PushPower();
        player.Push(GAME.G_SMWaiterListInfo, new sm_waiter_list
        {
            WaitList = { player.State.Heroes.Select(player.Record) },
            FightList = { player.TeamRecords() },
            WaiterAtlas = { TableDataManager.GetAll<TablePerson>().Select(row => player.HandbookRecord(row.id)) },
        });
        player.PushHighestLevel();
        player.CountHeroes();
    }

    // ---- Coming ----

    /// <summary>The client has him before any reply that shows him. Without a star he has those of his template.</summary>
    public static HeroState GiveHero(this Player player, int template, int star = 0, int level = 1)
    {
        var row = TableDataManager.GetById<TablePerson>(template, false) ?? throw new ArgumentException($"There is no hero {template}");
        int bestBefore = player.StarOf(template);
        var hero = new HeroState { Id = ++player.State.LastHeroId, Template = template, Star = Math.Clamp(star, row.starNum, row.maxStar) };
        hero.SetLevel(level);
        player.State.Heroes.Add(hero);
        player.Push(GAME.G_SMWaiterUpdate, new sm_waiter_update { Waiterinfo = player.Record(hero) });
        if (hero.Star > bestBefore) player.PushHandbook(template);
        player.CountHeroes();
        return hero;
    }

    /// <summary>Puts a hero at a level as if he had grown there.</summary>
    public static void SetLevel(this HeroState hero, int level)
    {
        hero.Level = Math.Clamp(level, 1, hero.Row().level);
        hero.BrokenLevel = TableDataManager.GetAll<TablePersonSurmountProps>().FindLast(row => row.level < hero.Level)?.level ?? 0;
    }

    public static bool IsCard(int item) => ItemRows.Find(item)?.itemType == HeroCard;

    [Grant(HeroCard)]
    static void GiveCards(Player player, TableItems card, long count)
    {
        for (int i = 0; i < Math.Min(count, MostAtOnce); i++) player.GiveHero(card.subType, card.starNum);
    }

    /// <summary>Tells the tasks how far the heroes have come.</summary>
    internal static void CountHeroes(this Player player)
    {
        var known = TableDataManager.GetAll<TablePerson>().FindAll(row => player.StarOf(row.id) > 0);
        player.Reach(Fact.Heroes, 0, known.Count);
        foreach (var colour in known.GroupBy(static row => row.personRank)) player.Reach(Fact.Heroes, colour.Key, colour.Count());
        player.Reach(Fact.HeroesInTeam, 0, player.Team(0).Count);
        if (player.State.Heroes.Count == 0) return;
        player.Reach(Fact.HeroStar, 0, player.State.Heroes.Max(static h => h.Star));
        long highestBefore = Facts.Count(player, Fact.HeroLevel);
        player.Reach(Fact.HeroLevel, 0, player.State.Heroes.Max(player.LevelOf));
        if (Facts.Count(player, Fact.HeroLevel) > highestBefore) player.PushHighestLevel();
    }

    static void PushHighestLevel(this Player player) =>
        player.Push(GAME.G_SMWaiterMaxLv, new sm_waiter_max_lv { Lv = (int)Facts.Count(player, Fact.HeroLevel) });

    // ---- Going ----

    /// <summary>Why a hero can neither be used up nor dismissed now; null when he can.</summary>
    public static string WhyBusy(this Player player, HeroState hero)
    {
        if (hero.Locked) return "该勇士已锁定";
        if (player.TeamOf(hero) >= 0) return "该勇士在队伍中";
        if (hero.Building > 0) return "该勇士入驻建筑中";
        return HeroHooks.Busy.Select(ask => ask(player, hero)).FirstOrDefault(static why => why != null);
    }

    /// <summary>The heroes that a request wants to give away. It is refused unless each is named once and is free.</summary>
    internal static List<HeroState> FreeHeroes(this Player player, IReadOnlyCollection<int> ids)
    {
        if (ids.Distinct().Count() < ids.Count) throw player.Refuse("不能重复选择同一位勇士");
        List<HeroState> heroes = [.. ids.Select(player.NamedHero)];
        foreach (var hero in heroes)
            if (player.WhyBusy(hero) is { } why) throw player.Refuse(why);
        return heroes;
    }

    /// <summary>Before a hero loses his stars: the handbook keeps them, and what he wears comes back.</summary>
    internal static void Undress(this Player player, HeroState hero)
    {
        player.HandbookEntry(hero.Template).BestStar = player.StarOf(hero.Template);
        foreach (var undress in HeroHooks.Undress) undress(player, hero);
    }

    internal static void LetGo(this Player player, HeroState hero)
    {
        player.Undress(hero);
        foreach (var leave in HeroHooks.Leaves) leave(player, hero);
        player.State.Heroes.Remove(hero);
    }
}
