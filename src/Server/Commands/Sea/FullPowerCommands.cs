namespace Yunfan.Server;

/// <summary>A second wind after a defeat, once a day: the next battle for an island begins with all skills ready.</summary>
static class FullPowerCommands
{
    public static void Offer(Player player)
    {
        if (player.State.Sea.FullPower == FullPower.NotYet) Change(player, FullPower.Offered);
    }

    /// <summary>No island is left to use it on.</summary>
    public static void Withdraw(Player player)
    {
        if (player.State.Sea.FullPower == FullPower.Offered) Change(player, FullPower.Used);
    }

    [Command(GAME.G_CMIslandUseFullPower)]
    static void Answer(Player player, cm_island_use_full_power request)
    {
        var state = player.State.Sea.FullPower;
        Change(player, state != FullPower.Offered ? state : request.IsUse ? FullPower.Taken : FullPower.Used);
    }

    public static BattleSetup Apply(Player player, BattleSetup setup)
    {
        if (player.State.Sea.FullPower != FullPower.Taken) return setup;
        player.State.Sea.FullPower = FullPower.Used;
        return setup with { Owner = setup.Owner.WithEach(hero => hero with { Power = setup.Numbers.MaxPower }) };
    }

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        if (player.State.Sea.FullPower == FullPower.Used) player.State.Sea.FullPower = FullPower.NotYet;
    }

    static void Change(Player player, FullPower state)
    {
        player.State.Sea.FullPower = state;
        player.Push(GAME.G_SMIslandUpdateFullPower, new sm_island_update_full_power { IsFightFullPower = state == FullPower.Offered ? 1 : 0 });
    }

    /// <summary>The same team with every one of its fighters changed.</summary>
    public static TeamSetup WithEach(this TeamSetup team, Func<FighterSetup, FighterSetup> change) =>
        team with { Waves = [.. team.Waves.Select(wave => wave with { Fighters = [.. wave.Fighters.Select(change)] })] };
}
