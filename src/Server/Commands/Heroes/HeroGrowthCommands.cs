namespace Yunfan.Server;

/// <summary>A hero's life: levels, breaks, stars and books, and in the end rebirth or dismissal.</summary>
static class HeroGrowthCommands
{
    const int Lock = 1, Unlock = 2, SureSuccess = 10_000;

    // ---- Levels ----

    static HeroState HeroWithOwnLevel(Player player, int id)
    {
        var hero = player.NamedHero(id);
        return player.LentLevel(hero) == null ? hero : throw player.Refuse("该勇士已入驻名人堂");
    }

    /// <summary>Adds as many of the wanted levels as the hero can take.</summary>
    [Command(GAME.G_CMWaiterUpLevel, Needs = TableOpenFuncEnum.Person)]
    static sm_waiter_up_level RaiseLevel(Player player, cm_waiter_up_level request)
    {
        var hero = HeroWithOwnLevel(player, request.ObjId);
        int wanted = Math.Clamp(request.AddLevel, 0, HeroCosts.MostLevelsAtOnce), treeLevel = (int)Facts.Count(player, Fact.LifeTreeLevel);
        var (levels, price) = HeroCosts.LevelsWithin(hero.Growth(), hero.BrokenLevel, wanted, treeLevel, player.Count);
        if (levels == 0) throw player.Refuse("该勇士现在无法升级");
        player.Pay(price);
        GainLevels(player, hero, levels);
        return new() { ObjId = hero.Id, Level = hero.Level };
    }

    [Command(GAME.G_CMWaiterUpLevelBroken, Needs = TableOpenFuncEnum.Person)]
    static sm_waiter_up_level_broken BreakThrough(Player player, cm_waiter_up_level_broken request)
    {
        var hero = HeroWithOwnLevel(player, request.WaiterObjId);
        var step = HeroCosts.NextBreak(hero.BrokenLevel);
        if (step?.level != hero.Level || hero.Level >= hero.Row().level) throw player.Refuse("该勇士现在无法突破");
        if (hero.Star < step.starLimit) throw player.Refuse("请提升星级进行突破");
        player.Pay(HeroCosts.Of(step));
        hero.BrokenLevel = hero.Level;
        GainLevels(player, hero, 1);
        return new() { WaiterObjId = hero.Id, Level = hero.Level };
    }

    static void GainLevels(Player player, HeroState hero, int levels)
    {
        hero.Level += levels;
        player.Report(Fact.HeroLevelsGained, 0, levels);
        player.CountHeroes();
        player.PushPower();
    }

    // ---- Stars ----

    /// <summary>The heroes that are used up give back what their levels cost.</summary>
    [Command(GAME.G_CMWaiterUpStar, Needs = TableOpenFuncEnum.Person)]
    static sm_waiter_up_star RaiseStar(Player player, cm_waiter_up_star request)
    {
        var hero = player.NamedHero(request.ObjId);
        if (hero.Star >= hero.Row().maxStar) throw player.Refuse("该勇士已达到最高星级");
        var step = TableDataManager.GetById<TablePersonUpStarProps>(hero.Star);
        var used = player.FreeHeroes([.. request.SelfIds, .. request.WaiterIds]);
        var (copies, others) = (used[..request.SelfIds.Count], used[request.SelfIds.Count..]);
        List<(int Item, long Count)> items = [.. request.ObjectIds.Select(static i => (i.ItemId, (long)i.Num))];
        if (used.Contains(hero) || !AreCopies(copies, hero, step) || !AreOthers(others, items, hero, step)) throw player.Refuse("素材不足");
        player.Pay(ItemList.Sum([(step.consumeId, step.consumeNum), .. items]));

        int bestBefore = player.StarOf(hero.Template);
        var returns = ItemList.Sum(used.SelectMany(static h => HeroCosts.SpentOnLevels(h.Level)));
        used.ForEach(player.LetGo);
        player.Give(returns);
        hero.Star++;
        if (hero.Star > bestBefore) player.PushHandbook(hero.Template);
        player.CountHeroes();
        player.PushPower();
        return new()
        {
            ObjId = hero.Id, Star = hero.Star, DelList = { used.Select(static h => h.Id) },
            PropList = { returns.Select(static r => new Prop { PropId = r.Item, Num = int.CreateSaturating(r.Count) }) },
        };
    }

    static bool AreCopies(List<HeroState> copies, HeroState hero, TablePersonUpStarProps step) =>
        copies.Count == step.OntologyNum && copies.TrueForAll(copy => copy.Template == hero.Template && copy.Star == step.OntologyStar);

    static bool AreOthers(List<HeroState> others, List<(int Item, long Count)> items, HeroState hero, TablePersonUpStarProps step)
    {
        int kind = HeroCosts.StarItemKind(hero.Row(), step.AnyStar);
        return others.Count + items.Sum(static i => i.Count) == step.AnyNum
            && others.TrueForAll(other => other.Star == step.AnyStar && other.Row().personType == hero.Row().personType)
            && items.TrueForAll(i => i.Count > 0 && ItemRows.Find(i.Item)?.subType == kind);
    }

    // ---- Books ----

    /// <summary>A reading that fails is paid for all the same.</summary>
    [Command(GAME.G_CMWaiterUpBookLevel, Needs = TableOpenFuncEnum.Person)]
    static sm_waiter_up_book_level Read(Player player, cm_waiter_up_book_level request)
    {
        var hero = player.NamedHero(request.WaiterObjId);
        var book = TableDataManager.GetById<TablePersonRead>(hero.BookLevel, false) ?? throw player.Refuse("该勇士研读已满级");
        if (player.LevelOf(hero) < book.unLockLevel) throw player.Refuse($"提升勇士等级到{book.unLockLevel}级可研读");
        player.Pay(book.cunsumeId, book.cunsumeNum);
        bool understood = player.Realm.Random.Next(SureSuccess) < book.successRate;
        if (understood) hero.BookExp++;
        if (hero.BookExp >= book.readCount) (hero.BookLevel, hero.BookExp) = (hero.BookLevel + 1, 0);
        player.PushPower();
        return new() { WaiterObjId = hero.Id, BookLevel = hero.BookLevel, BookExp = hero.BookExp, BookFailNum = understood ? 0 : 1 };
    }

    // ---- Keeping, beginning anew, letting go ----

    [Command(GAME.G_CMWaiterLock)]
    static SMWaiterLock SetLock(Player player, CMWaiterLock request)
    {
        var hero = player.NamedHero(request.Id);
        if (request.Item is not (Lock or Unlock)) throw player.Refuse("无法锁定该勇士");
        hero.Locked = request.Item == Lock;
        return new() { ObjId = hero.Id, LockStatus = hero.Locked };
    }

    [Command(GAME.G_CMWaiterReset, Needs = TableOpenFuncEnum.Person)]
    static sm_waiter_reset Rebirth(Player player, cm_waiter_reset request)
    {
        var hero = HeroWithOwnLevel(player, request.WaiterObjId);
        if (player.TeamOf(hero) >= 0) throw player.Refuse("该勇士在队伍中，无法进行重置");
        if (!HeroCosts.IsGrown(hero.Growth())) throw player.Refuse("这位勇士还没有升级或升星，不需要重置");
        player.Pay(MoneyItems.Diamonds, HeroCosts.RebirthPrice.Diamonds);

        var spent = HeroCosts.OfRebirth(hero.Growth());
        var returns = ItemList.Sum([(hero.Row().ItemTabId, spent.Copies), .. spent.StarItems, .. spent.Money]);
        player.Undress(hero);
        hero.Level = 1;
        hero.BrokenLevel = 0;
        hero.Star = hero.Row().starNum;
        hero.BookLevel = 0;
        hero.BookExp = 0;
        player.Give(returns);
        player.CountHeroes();
        return new() { WaiterData = player.Record(hero), Items = { Message(returns) } };
    }

    [Command(GAME.G_CMWaiterFree, Needs = TableOpenFuncEnum.Person)]
    static sm_waiter_free Dismiss(Player player, cm_waiter_free request)
    {
        var heroes = player.FreeHeroes(request.WaiterObjId);
        if (heroes.Count == 0) throw player.Refuse("请选择要分解的勇士卡");
        if (heroes.Exists(static h => h.Star > HeroCosts.MostStarsToDismiss)) throw player.Refuse($"只能回收{HeroCosts.MostStarsToDismiss}星及以下的勇士");
        var returns = ItemList.Sum(heroes.SelectMany(static h => HeroCosts.OfDismissal(h.Row(), h.Level)));
        heroes.ForEach(player.LetGo);
        player.Give(returns);
        player.CountHeroes();
        return new() { WaiterObjId = { request.WaiterObjId }, Items = { Message(returns) } };
    }

    static IEnumerable<waiter_item> Message(IEnumerable<(int Item, long Count)> items) =>
        items.Select(static i => new waiter_item { ItemId = i.Item, Num = i.Count });
}
