namespace Yunfan.Server;

public partial class HeroState
{
    /// <summary>The skills that a tester has given him in place of his own, until the server ends; null for none.</summary>
    [System.Text.Json.Serialization.JsonIgnore] public List<int> TestSkills;
}

/// <summary>Heroes for testers.</summary>
static class HeroGm
{
    const int MostAtOnce = HeroRoster.MostAtOnce, GreenManuals = 2;

    /// <summary>"hero add 1001 [star] [level] [count]".</summary>
    [Gm("hero add", Needs = 1)]
    static void AddHeroes(Player player, GmText text)
    {
        int template = (int)text.Number(2);
        if (TableDataManager.GetById<TablePerson>(template, false) == null) throw player.Refuse("没有这位勇士");
        for (int i = 0; i < Math.Clamp(text.Number(5), 1, MostAtOnce); i++) player.GiveHero(template, (int)text.Number(3), (int)text.Number(4));
    }

    /// <summary>"hero all [level] [count]": so many of every hero.</summary>
    [Gm("hero all")]
    static void AddAllHeroes(Player player, GmText text)
    {
        for (int i = 0; i < Math.Clamp(text.Number(3), 1, MostAtOnce); i++)
            foreach (var row in TableDataManager.GetAll<TablePerson>()) player.GiveHero(row.id, level: (int)text.Number(2));
    }

    /// <summary>"hero team 30 [star]": the first team is made anew, with the best hero of each colour at this level.</summary>
    [Gm("hero team")]
    static void MakeTeam(Player player, GmText text)
    {
        var best = TableDataManager.GetAll<TablePerson>().GroupBy(static row => row.personType).Select(static colour => colour.MaxBy(r => r.starNum));
        foreach (var (place, row) in best.Take(HeroRules.TeamSize).Index())
        {
            var hero = player.GiveHero(row.id, (int)text.Number(3), (int)text.Number(2));
            player.Push(GAME.G_SMWaiterSetOneFight, player.Seat(0, place, hero.Id));
        }
    }

    /// <summary>One of every hero, with this star and level.</summary>
    [Gm("waiter AllWaiterCreatAndSetStarLevel", Needs = 2)]
    static void AddAllGrown(Player player, GmText text)
    {
        foreach (var row in TableDataManager.GetAll<TablePerson>()) player.GiveHero(row.id, (int)text.Number(2), (int)text.Number(3));
    }

    /// <summary>Those who are locked, in a team or busy stay.</summary>
    [Gm("waiter GmClearAllWaiter")]
    static void DismissAll(Player player, GmText text)
    {
        var idle = player.State.Heroes.FindAll(hero => player.WhyBusy(hero) == null);
        idle.ForEach(player.LetGo);
        player.CountHeroes();
        player.Push(GAME.G_SMWaiterFree, new sm_waiter_free { WaiterObjId = { idle.Select(static hero => hero.Id) } });
    }

    [Gm("waiter setstar", Needs = 2)]
    static void SetStar(Player player, GmText text) =>
        Change(player, text, hero => hero.Star = (int)Math.Clamp(text.Number(3), hero.Row().starNum, hero.Row().maxStar));

    [Gm("waiter setlevel", Needs = 2)]
    static void SetLevel(Player player, GmText text) => Change(player, text, hero => hero.SetLevel(int.CreateSaturating(text.Number(3))));

    static void Change(Player player, GmText text, Action<HeroState> change)
    {
        var hero = player.NamedHero((int)text.Number(2));
        change(hero);

        // Of a hero whom it knows, the client takes star and level only from these two.
        player.Push(GAME.G_SMWaiterUpStar, new sm_waiter_up_star { ObjId = hero.Id, Star = hero.Star });
        player.Push(GAME.G_SMWaiterUpLevel, new sm_waiter_up_level { ObjId = hero.Id, Level = hero.Level });
        player.Push(GAME.G_SMWaiterUpdate, new sm_waiter_update { Waiterinfo = player.Record(hero) });
        player.PushHandbook(hero.Template);
        player.CountHeroes();
        player.PushPower();
    }

    /// <summary>"waiter setskill 1-5001|5002;2-5003": heroes by their ids, each with the skills that he takes into battle.</summary>
    [Gm("waiter setskill", Needs = 1, Texts = 1)]
    static void SetSkills(Player player, GmText text)
    {
        var choices = text.Words[2].Split(';', StringSplitOptions.RemoveEmptyEntries).Select(Read).ToList();
        foreach (var (hero, skills) in choices) hero.TestSkills = skills;

        (HeroState, List<int>) Read(string choice)
        {
            var numbers = choice.Split('-', '|').Select(static word => int.TryParse(word, out int number) ? number : 0).ToList();
            var (hero, skills) = (player.NamedHero(numbers[0]), numbers[1..]);
            bool areKnown = skills.Count > 0 && skills.TrueForAll(static skill => TableDataManager.GetById<RuleSkill>(skill, false) != null);
            return areKnown ? (hero, skills) : throw player.Refuse("没有这个技能");
        }
    }

    [HeroFighter]
    static void TakeTestSkills(Player player, HeroState hero, arena_waiter_data fighter)
    {
        if (hero.TestSkills == null) return;
        fighter.WaiterSkills.Clear();
        fighter.WaiterSkills.Add(hero.TestSkills);
    }

    /// <summary>One green manual of every career.</summary>
    [Gm("skillfolder fulljobskill")]
    static void AddManuals(Player player, GmText text)
    {
        foreach (var row in TableDataManager.GetAll<TableItems>().Where(static row => row is { itemType: Pieces.Manual, rank: GreenManuals }))
            player.Give(row.id, 1);
    }
}
