namespace Yunfan.Server;

/// <summary>What the player asks of the life tree. The replies say little: the client follows the pushes that go before them.</summary>
static class LifeTreeCommands
{
    static readonly TimeSpan SlotRest = TimeSpan.FromHours(8);

    static LifeTreeState PlantedTree(this Player player) =>
        player.State.LifeTree is { IsPlanted: true } tree ? tree : throw player.Refuse("请先建造生命之树");

    // ---- The tree ----

    [Command(GAME.G_CMHofUpLevel, Needs = TableOpenFuncEnum.HofSlot)]
    static SMHofUpLevel Raise(Player player, CMHofUpLevel request)
    {
        var tree = player.PlantedTree();
        if (request.Item == LifeTreeRules.BreakThrough) BreakThrough(player, tree);
        else if (request.Item == LifeTreeRules.BuyLevel) BuyLevel(player, tree);
        else throw player.Refuse("生命之树现在无法升级");
        player.PushTree();
        return new();
    }

    /// <summary>From now on the tree follows no heroes, so the best ones may move into it too.</summary>
    static void BreakThrough(Player player, LifeTreeState tree)
    {
        if (tree.Phase != LifeTreeRules.BreakThroughDue) throw player.Refuse("生命之树现在无法突破");
        (tree.Phase, tree.TopHeroes) = (LifeTreeRules.SecondStage, []);
    }

    static void BuyLevel(Player player, LifeTreeState tree)
    {
        if (tree.Phase != LifeTreeRules.SecondStage || tree.Level >= LifeTreeRules.TopLevel) throw player.Refuse("生命之树现在无法升级");
        player.Pay(LifeTreeRules.LevelCost(tree.Level));
        tree.Level++;
        player.Report(Fact.HeroLevelsGained, 0, tree.Slots.Count(static slot => slot.Hero != 0));
    }

    // ---- Slots ----

    [Command(GAME.G_CMHofBindWaiter, Needs = TableOpenFuncEnum.HofSlot)]
    static SMHofBindWaiter ChangeSlot(Player player, CMHofBindWaiter request)
    {
        var slots = player.PlantedTree().Slots;
        if (request.Index < 1 || request.Index > slots.Count) throw player.Refuse("该槽位还没有解锁");
        var slot = slots[request.Index - 1];
        if (request.Item == LifeTreeRules.Bind) Bind(player, slot, player.NamedHero(request.ObjId));
        else if (request.Item == LifeTreeRules.Unbind) Unbind(player, slot, player.NamedHero(request.ObjId));
        else if (request.Item == LifeTreeRules.EndCooldown) EndRest(player, slot);
        else throw player.Refuse("无法操作该槽位");
        player.PushTree();
        return new() { Item = request.Item, Index = request.Index, ObjId = request.ObjId };
    }

    /// <summary>The client counts whole seconds, and so offers a slot up to a second early.</summary>
    static bool Rests(Player player, LifeTreeSlot slot) => slot.RestsUntil - player.Realm.Clock.Now >= TimeSpan.MillisecondsPerSecond;

    static void Bind(Player player, LifeTreeSlot slot, HeroState hero)
    {
        if (slot.Hero != 0) throw player.Refuse("该槽位已有勇士");
        if (Rests(player, slot)) throw player.Refuse("该槽位还在冷却中");
        if (player.IsBound(hero) || player.State.LifeTree.TopHeroes.Contains(hero.Id)) throw player.Refuse("该勇士无法入驻生命之树");
        (slot.Hero, slot.RestsUntil) = (hero.Id, 0);
    }

    /// <summary>Back at his own level, the hero gives up gear, keepsake and mount.</summary>
    static void Unbind(Player player, LifeTreeSlot slot, HeroState hero)
    {
        if (slot.Hero != hero.Id) throw player.Refuse("该勇士不在这个槽位");
        player.Undress(hero);
        (slot.Hero, slot.RestsUntil) = (0, player.Realm.Clock.Now + (long)SlotRest.TotalMilliseconds);
    }

    static void EndRest(Player player, LifeTreeSlot slot)
    {
        if (!Rests(player, slot)) throw player.Refuse("该槽位不需要冷却");
        player.Pay(MoneyItems.Diamonds, LifeTreeRules.CooldownDiamonds);
        slot.RestsUntil = 0;
    }

    [Command(GAME.G_CMHofSlotUnLock, Needs = TableOpenFuncEnum.HofSlot)]
    static SMHofSlotUnLock Unlock(Player player, CMHofSlotUnLock request)
    {
        var tree = player.PlantedTree();
        if (tree.Slots.Count >= LifeTreeRules.SlotCount) throw player.Refuse("已解锁全部槽位");
        if (request.Item == LifeTreeRules.ForItems)
        {
            player.Pay([LifeTreeRules.SlotCostInItems(tree.SlotsForItems)]);
            tree.SlotsForItems++;
        }
        else if (request.Item == LifeTreeRules.ForDiamonds)
        {
            player.Pay([LifeTreeRules.SlotCostInDiamonds(tree.SlotsForDiamonds)]);
            tree.SlotsForDiamonds++;
        }
        else throw player.Refuse("无法解锁槽位");
        tree.Slots.Add(new());
        player.PushTree();
        return new() { Index = tree.Slots.Count };
    }

    // ---- The halo ----

    [Command(GAME.G_CMRingUpLevel, Needs = TableOpenFuncEnum.HofSlot)]
    static SMRingUpLevel RaiseHalo(Player player, CMRingUpLevel request)
    {
        var tree = player.PlantedTree();
        var halo = LifeTreeRules.Halo(tree.HaloLevel);
        if (LifeTreeRules.Halo(tree.HaloLevel + 1) == null) throw player.Refuse("已突破至最高级");
        if (tree.FruitsEaten < halo.needFruitLevel) throw player.Refuse("请使用光环灵能提升等级上限");
        player.Pay([LifeTreeRules.Cost(halo.needItem)]);
        tree.HaloLevel++;
        player.PushHalo();
        return new();
    }

    [Command(GAME.G_CMRingProp, Needs = TableOpenFuncEnum.HofSlot)]
    static SMRingProp EatFruit(Player player, CMRingProp request)
    {
        var tree = player.PlantedTree();
        if (LifeTreeRules.Fruit(tree.FruitsEaten + 1) == null) throw player.Refuse("使用数目达到上限");
        player.Pay([LifeTreeRules.Cost(LifeTreeRules.Fruit(tree.FruitsEaten).needItem)]);
        tree.FruitsEaten++;
        player.PushHalo();
        return new();
    }

    // ---- The atlas ----

    /// <summary>Pays for every star that the player has reached with a hero since he last asked. Hero 0 stands for all.</summary>
    [Command(GAME.G_CMWaiterStarAtlas, Needs = TableOpenFuncEnum.HofSlot)]
    static SMWaiterStarAtlas ClaimAtlas(Player player, CMWaiterStarAtlas request)
    {
        player.PlantedTree();
        var due = TableDataManager.GetAll<TablePersonStarReward>()
            .FindAll(reward => (request.WaiterId == 0 || reward.PersonId == request.WaiterId) && IsDue(player, reward));
        if (due.Count == 0) throw player.Refuse("没有可领取的奖励");
        var heroes = due.Select(static reward => reward.PersonId).Distinct().ToList();
        var gains = ItemList.Sum(due.Select(static reward => LifeTreeRules.Cost(reward.RewardItem)));
        foreach (int hero in heroes) player.HandbookEntry(hero).RewardStar = player.StarOf(hero);
        player.Give(gains);
        player.Push(GAME.G_SMWaiterMapListUpdate, new sm_waiter_map_list_Update { WaiterAtlas = { heroes.Select(player.HandbookRecord) } });
        return new() { PropList = { gains.Select(static gain => new Prop { PropId = gain.Item, Num = (int)gain.Count }) } };
    }

    static bool IsDue(Player player, TablePersonStarReward reward)
    {
        var entry = player.HandbookRecord(reward.PersonId);
        bool isListed = TableDataManager.GetById<TablePerson>(reward.PersonId).IsCanAtlas;
        return isListed && reward.Star > entry.RecvPropStar && reward.Star <= entry.Star;
    }
}
