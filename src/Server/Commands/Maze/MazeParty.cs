namespace Yunfan.Server;

/// <summary>The party of a run: who belongs to it, how they enter a battle, and their wounds.</summary>
static class MazeParty
{
    public static bool IsHired(this MazeMember member) => member.Id > MazeMember.HiredFrom;
    public static bool IsAlive(this MazeMember member) => member.HpPercent > 0;

    public static MazeYardstick Measure(Player player)
    {
        var best = player.Fighters(player.State.Heroes).OrderByDescending(f => f.TotalPower).DistinctBy(f => f.Id).Take(HeroRules.TeamSize).ToList();
        return new()
        {
            Level = (int)best.Average(f => f.Level), Star = (int)best.Average(f => f.Star), TeamPower = best.Sum(f => f.TotalPower),
            Attack = (long)best.Average(f => f.FightData.Attack), Hp = (long)best.Average(f => f.FightData.MaxHp),
        };
    }

    public static MazeMember Hire(this MazeRun run, int template)
    {
        int last = run.Party.Select(member => member.Id).Append(MazeMember.HiredFrom).Max();
        run.Party.Add(new() { Id = last + 1, Template = template });
        return run.Party[^1];
    }

    /// <summary>Mercenaries have skills of their own, but all the same attack and health.</summary>
    public static arena_waiter_data Mercenary(this MazeRun run, int template)
    {
        var (row, measure) = (TableDataManager.GetById<TablePerson>(template), run.Yardstick);
        var fighter = HeroRules.Fighter(template, Math.Min(measure.Level, row.level), Math.Min(measure.Star, row.maxStar));
        (fighter.FightData.Attack, fighter.FightData.MaxHp) = (measure.Attack, measure.Hp);
        fighter.TotalPower = HeroRules.Power(measure.Attack, measure.Hp);
        return fighter;
    }

    public static arena_waiter_data Fighter(this MazeRun run, Player player, MazeMember member)
    {
        var fighter = member.IsHired() ? run.Mercenary(member.Template) : player.Fighter(player.Hero(member.Id));
        fighter.ObjId = member.Id;
        fighter.OtherData = new() { HpPercent = member.HpPercent, CurPower = member.Energy + (int)fighter.FightData.InitPower };
        return fighter;
    }

    /// <summary>The members that a request names. It is refused when one does not belong to the party.</summary>
    public static List<MazeMember> Named(this MazeRun run, Player player, IEnumerable<dungeon_waiter_select> choices) =>
    [
        .. choices.Select(choice => choice.WaiterObjId > 0 ? choice.WaiterObjId : (long)MazeMember.HiredFrom + choice.TempWaiterIndex)
            .Select(id => run.Party.Find(member => member.Id == id) ?? throw player.Refuse("这位勇士不在队伍里")),
    ];

    /// <summary>A party in which nobody lives could never go on, so all get up again.</summary>
    public static void GetUpIfBeaten(this MazeRun run)
    {
        if (run.Party.Exists(IsAlive)) return;
        foreach (var member in run.Party) member.HpPercent = MazeRules.SecondWind;
    }

    [HeroLeaves]
    static void Leave(Player player, HeroState hero)
    {
        if (player.State.Maze is not { } run || run.Party.RemoveAll(member => member.Id == hero.Id) == 0) return;
        // The last of a party sees the run through as a mercenary.
        if (run.Party.Count == 0) run.Hire(hero.Template);
        run.GetUpIfBeaten();
        player.Push(GAME.G_SMDungeonDeleteWaiterList, new sm_dungeon_delete_waiter { WaiterObjIds = { hero.Id } });
        player.Push(GAME.G_SMDungeonUpdateWaiters, run.PartyUpdate());
    }
}
