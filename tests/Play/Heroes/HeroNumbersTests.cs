namespace Yunfan.Tests;

/// <summary>Many heroes, each in whatever chance gives him, of a player with every bonus for all: whoever reckons their numbers agrees.</summary>
public sealed class HeroNumbersTests : PlayTest
{
    const int Heroes = 80, Tree = 204, Monument = 309;

    readonly Random random = new(1);
    long lastItem = 1_000_000;

    [Fact]
    public void Page_previews_record_for_others_and_battle_show_the_same_hero()
    {
        game.EnterCity();
        var ids = OnServer(player =>
        {
            GiveBonuses(player);
            return Enumerable.Range(0, Heroes).Select(_ => GiveHero(player).Id).ToList();
        });
        game.LogInAgain();
        Assert.All(ids, id => Assert.True(Hero(id)._Equip2022Dic.Count > 0 || Shown(id) == Known(id).Numbers, $"{id} without the server's help"));
        foreach (int id in ids) PersonSystem.Instance.SendRequestPersonAttribute(id);
        game.Pass(.1f);
        Assert.All(ids, id =>
        {
            var (hero, known) = (Hero(id), Known(id));
            Assert.Equal(known.Props, hero.GetProps().Select(static value => (long)value));
            Assert.Equal(known.Numbers, Shown(id));
            Assert.Equal(known.WithNextStar, hero.Preview(hero.Growth with { Star = hero.star + 1 }));

            var told = new SaveFightDataVo();
            told.FullData(known.Fighter.FightData, isSaveLis: true);
            Assert.Equal(known.Props, told.props);
            Assert.Equal(known.Numbers.Power, known.Fighter.TotalPower);

            // Alone in a team: his own rates count once, and so do those that he gives to all.
            var start = new BattleSession(BattleTables.Dungeon(Fight.PlainDungeon, E_Fight_Type.FightFightIsland, 1, [known.Fighter], 1)).Start;
            var body = start.StartFight.Owners[0].Fighters[0];
            Assert.InRange(body.Att - With(told.pAttack, told.pAttRate, told.pUseTeamAttRate), -2, 2);
            Assert.InRange(body.MaxHp - With(told.pMaxHP, told.pHpRate, told.pUseTeamHpRate), -2, 2);
        });

        // A bonus for all comes while the pages know the old numbers.
        OnServer(static player =>
        {
            player.State.Tasks.Title = 1;
            player.PushHeroBonuses();
        });
        game.Pass(.1f);
        Assert.All(ids, id => Assert.Equal(Known(id).Numbers, Shown(id)));

        static double With(long value, long own, long ofTeam) => value * (1 + own / 10_000d) * (1 + ofTeam / 10_000d);
    }

    static PersonVo Hero(int id) => PersonModel.Instance.GetPerson(id);
    static (long, long, int Power) Shown(int id) => (Hero(id).GetAttack(), Hero(id).GetHp(), Hero(id).GetPower());

    (List<long> Props, (long, long, int Power) Numbers, (long, long, int) WithNextStar, arena_waiter_data Fighter) Known(int id) => OnServer(player =>
    {
        var hero = player.Hero(id);
        var props = player.PropsOf(hero);
        hero.Star++;
        var next = player.PropsOf(hero);
        hero.Star--;
        List<long> all = [.. Enumerable.Range(0, HeroProps.Count).Select(attribute => props[(TablePersonPropTypeEnum)attribute])];
        return (all, (props.Attack, props.Hp, props.Power), (next.Attack, next.Hp, next.Power), player.Fighter(hero));
    });

    // What chance gives

    void GiveBonuses(Player player)
    {
        var (state, home) = (player.State, Rules.CityPlan.Home);
        state.City.Buildings.Add(new() { Id = Tree, Template = Tree, Level = 1, Grid = home.IdOf((-3, -3)) });
        state.City.Buildings.Add(new() { Id = Monument, Template = Monument, Level = 1, Star = 9, Grid = home.IdOf((-8, -3)) });
        (state.Level, state.Tasks.Title) = (15, 4);
        (state.LifeTree.IsPlanted, state.LifeTree.HaloLevel, state.LifeTree.FruitsEaten) = (true, 7, 13);
        foreach (var row in TableDataManager.GetAll<TablePerson>()) state.Handbook[row.id] = new() { ActiveStar = row.canActiveStar[1] };
        foreach (var row in TableDataManager.GetAll<TableCampScienceSkill>()) state.Alliance.Skills[row.id] = 11;
        foreach (var kind in state.Looks.Keys) (state.Looks[kind], state.Worn[kind]) = ([1, 2, 3], 3);
    }

    HeroState GiveHero(Player player)
    {
        var hero = player.GiveHero(random.Pick(TableDataManager.GetAll<TablePerson>()).id, level: random.Next(1, 61));
        hero.Star = random.Next(hero.Star, hero.Row().maxStar);
        (hero.BookLevel, hero.BookExp) = (random.Next(10), random.Next(5));
        int rank = random.Next(2, 6), worn = random.Next(3) * 3;
        foreach (int gear in Outfit.Set(rank).Take(worn))
        {
            var piece = New(gear, 20);
            WornGear.Complete(piece.GearState().Current, piece, random);
            hero.Gear[ItemRows.Slot(gear)] = piece;
        }
        if (random.Next(2) == 0) hero.Keepsake = New(AnyOf(Pieces.Keepsake), 15);
        if (random.Next(2) == 0)
        {
            hero.Briefcase = New(AnyOf(Pieces.Briefcase), 10);
            hero.Briefcase.Briefcase = new() { Inscribed = random.Next(2) == 0 ? hero.Template : 0 };
            var manual = hero.Briefcase.Briefcase.Manuals[0] = New(AnyOf(Pieces.Manual), 0);
            manual.Manual = new() { Skills = { [random.Pick(TableDataManager.GetAll<RuleManualSkill>()).id] = random.Next(1, 6) } };
        }
        if (random.Next(2) == 0)
        {
            var mount = new MountState { Id = hero.Id, Template = random.Pick(TableDataManager.GetAll<TableRide>()).id, Level = random.Next(1, 10) };
            for (int part = 0; part < mount.Scores.Length; part++) mount.Scores[part] = random.Next(30, MountRules.MaxPartScore + 1);
            player.State.Mounts.Add(mount);
            hero.Mount = mount.Id;
        }
        return hero;
    }

    ItemState New(int template, int levels) => new() { Id = ++lastItem, Template = template, Count = 1, Level = random.Next(levels + 1) };
    int AnyOf(int kind) => random.Pick(TableDataManager.GetAll<TableItems>().FindAll(row => row.itemType == kind)).id;
}
