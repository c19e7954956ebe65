namespace Yunfan.Server;

/// <summary>The player's heroes as a battle takes them.</summary>
public static class Fighters
{
    const int TeamSize = 5;

    /// <summary>The team in use.</summary>
    public static IReadOnlyList<arena_waiter_data> Team(this Player player) => [.. player.State.Heroes.Take(TeamSize).Select(player.Fighter)];

    public static arena_waiter_data Fighter(this Player player, HeroState hero)
    {
        var row = TableDataManager.GetById<TablePerson>(hero.Template);
        var fighter = BattleTables.PlainHero(row, 1 + (hero.Level - 1) * row.PerLevelAttack / row.attack);
        (fighter.ObjId, fighter.Level, fighter.Star) = (hero.Id, hero.Level, hero.Star);
        return fighter;
    }
}
