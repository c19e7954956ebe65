namespace Yunfan.Server;

static class HeroCommands
{
    const int TeamSize = 5;

    /// <summary>The most stars that the player has of a hero; 0 for one that never came.</summary>
    public static int StarOf(this Player player, int hero) =>
        player.State.Heroes.Where(h => h.Template == hero).Select(static h => h.Star).DefaultIfEmpty().Max();

    [On(Moment.Enter, Phase.Heroes)]
    static void PushHeroes(Player player)
    {
        var heroes = player.State.Heroes;
        player.Push(GAME.G_SMWaiterListInfo, new sm_waiter_list
        {
            WaitList = { heroes.Select(static h => new WaiterData { ObjId = h.Id, WaiterId = h.Template, Level = h.Level, Star = h.Star }) },
            FightList = { new Waiter_pre_fight_list { ObjIds = { heroes.Take(TeamSize).Select(static h => h.Id) } } },
            WaiterAtlas =
            {
                from hero in heroes.DistinctBy(static h => h.Template)
                select new Waiter_map_list { PersonId = hero.Template, Star = player.StarOf(hero.Template) },
            },
        });
    }
}
