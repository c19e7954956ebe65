namespace Yunfan.Server;

/// <summary>
/// How the life tree grows by itself, and what it gives. It has the level of the weakest of the five best heroes outside its slots. When
/// that is the highest level a hero can reach alone, the player breaks through and buys further levels.
/// </summary>
static class LifeTreeGrowth
{
    const int Building = 204;

    static int HighestOwnLevel => TableDataManager.GetAll<TablePerson>().Max(static row => row.level);

    public static bool IsBound(this Player player, HeroState hero) => player.State.LifeTree.Slots.Exists(slot => slot.Hero == hero.Id);

    /// <summary>Brings the tree in line with the city and the heroes. True when that changed it.</summary>
    static bool Follow(Player player)
    {
        var tree = player.State.LifeTree;
        var (wasPlanted, oldLevel, oldTop) = (tree.IsPlanted, tree.Level, tree.TopHeroes);
        tree.IsPlanted |= player.State.City.Buildings.Exists(static b => b.Template == Building && b.Done == 0);
        if (!tree.IsPlanted) return false;
        if (tree.Phase != LifeTreeRules.SecondStage)
        {
            var top = player.State.Heroes.Where(hero => !player.IsBound(hero)).OrderByDescending(static hero => hero.Level)
                .Take(LifeTreeRules.TopHeroes).ToList();
            tree.TopHeroes = top.ConvertAll(static hero => hero.Id);
            tree.Level = top.Count < LifeTreeRules.TopHeroes ? 1 : top[^1].Level;
            tree.Phase = tree.Level >= HighestOwnLevel ? LifeTreeRules.BreakThroughDue : LifeTreeRules.Growing;
        }
        return !wasPlanted || tree.Level != oldLevel || !tree.TopHeroes.SequenceEqual(oldTop);
    }

    [SetUp("life tree")]
    static void PlantInOlderCity(Player player) => Follow(player);

    /// <summary>Before the tasks, so that they see the new level.</summary>
    [On(Moment.Progress, Phase.Heroes)]
    static void FollowChanges(Player player)
    {
        bool wasPlanted = player.State.LifeTree.IsPlanted;
        if (!Follow(player)) return;
        if (!wasPlanted) player.PushBonuses();
        player.PushTree();
    }

    // ---- Telling the client ----

    /// <summary>Also without the building: nothing else tells the client that there is no tree.</summary>
    [On(Moment.Enter), On(Moment.Return)]
    static void PushAll(Player player)
    {
        player.Push(GAME.G_SMHofInfo, Record(player));
        player.Push(GAME.G_SMRingInfo, HaloRecord(player));
    }

    /// <summary>After any change of the tree's level or slots, and before the reply.</summary>
    public static void PushTree(this Player player)
    {
        Follow(player);
        player.Reach(Fact.LifeTreeLevel, 0, player.State.LifeTree.Level);
        player.CountHeroes();
        player.PushPower();
        player.Push(GAME.G_SMHofInfo, Record(player));
    }

    public static void PushHalo(this Player player)
    {
        player.PushHeroBonuses();
        player.Push(GAME.G_SMRingInfo, HaloRecord(player));
    }

    static SMHofInfo Record(Player player)
    {
        var tree = player.State.LifeTree;
        long now = player.Realm.Clock.Now;
        return new()
        {
            Hof = new()
            {
                Level = tree.Level, Status = tree.Phase, MaxLevel = LifeTreeRules.TopLevel, UnlockSlot = tree.Slots.Count,
                BindSlot = tree.Slots.Count(static slot => slot.Hero != 0), CoinTimes = tree.SlotsForDiamonds, PropTimes = tree.SlotsForItems,
            },
            Headers = { tree.TopHeroes },
            Slots = { tree.Slots.Select((slot, i) => new SlotInfo { Index = i + 1, WaiterId = slot.Hero, Cd = Math.Max(0, slot.RestsUntil - now) }) },
        };
    }

    static SMRingInfo HaloRecord(Player player) => new() { Level = player.State.LifeTree.HaloLevel, PropTimes = player.State.LifeTree.FruitsEaten };

    // ---- What it gives ----

    [HeroLevel]
    static int? LendLevel(Player player, HeroState hero) =>
        player.IsBound(hero) ? Math.Min(player.State.LifeTree.Level, hero.Row().LifeTreeMaxLevel) : null;

    [HeroBusy]
    static string WhyBusy(Player player, HeroState hero) => player.IsBound(hero) ? "该勇士住在生命之树里" : null;

    [Bonus]
    static void AddHalo(Player player, sm_player_fight_data bonuses)
    {
        const int UnitsInPercent = 100;
        var tree = player.State.LifeTree;
        if (!tree.IsPlanted) return;
        var (halo, fruit) = (LifeTreeRules.Halo(tree.HaloLevel), LifeTreeRules.Fruit(tree.FruitsEaten));
        bonuses.BaseData.Attack += (long)halo.Attack;
        bonuses.BaseData.MaxHp += (long)halo.Hp;
        bonuses.BaseData.AttRate += (long)MathF.Round((halo.AttackRate + fruit.Attack) * UnitsInPercent);
        bonuses.BaseData.HpRate += (long)MathF.Round((halo.HpRate + fruit.Hp) * UnitsInPercent);
    }
}
