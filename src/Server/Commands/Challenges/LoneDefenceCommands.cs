namespace Yunfan.Server;

/// <summary>The city's defence by one hero: round after round, as far as the player's highest hero level allows.</summary>
static class LoneDefenceCommands
{
    const TableOpenFuncEnum Function = TableOpenFuncEnum.KillsCity;
    const E_Fight_Type FightType = E_Fight_Type.FightInstanceSingleFight;

    public static readonly Challenge Defence = new(Mode: 3, FightType, static all => all.LoneDefence, PushData);

    static ChallengeState StateOf(Player player) => player.State.Challenges.LoneDefence;
    static TableKillsCitySingle Round(int number) => TableDataManager.GetAll<TableKillsCitySingle>().Find(row => row.round == number);

    static void PushData(Player player)
    {
        var state = StateOf(player);
        player.Push(GAME.G_SMInstanceSingleData, new sm_instance_single_data
        {
            Id = (uint)state.Cleared, QuickChallengeTimes = (uint)state.UsedToday, LastWaiterIdx = state.Team.FirstOrDefault(),
        });
    }

    [Command(GAME.G_CMInstanceSingleChallenge, Needs = Function)]
    static void Defend(Player player, cm_instance_single_challenge request)
    {
        if (player.IsFighting()) return;
        var round = Round(StateOf(player).Cleared + 1) ?? throw player.Refuse("您已通关，无法继续挑战");
        var hero = Challenge.LineUp(player, [request.WaiterObjId], 1, 1);
        if (player.State.Heroes.Max(player.LevelOf) < round.needPersonLevel) throw player.Refuse($"需要{round.needPersonLevel}级勇士");

        player.Push(GAME.G_SMInstanceSingleChallenge, new sm_instance_single_challenge { WaiterObjId = request.WaiterObjId });
        player.BeginFight(Defence.FightOf(player, round.fightId, hero) with { About = round, OffersTalents = true });
    }

    [FightOver(FightType)]
    static void Defended(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not TableKillsCitySingle round) return;
        Defence.Clear(player, end, round.round, round.firstAwardList);
        player.Push(GAME.G_SMInstanceSingleChallengeSuccess, new sm_instance_single_challenge_success { Id = (uint)round.round });
    }

    [Command(GAME.G_CMInstanceSingleQuickChallenge, Needs = Function)]
    static sm_instance_single_quick_challenge Sweep(Player player, cm_instance_single_quick_challenge request)
    {
        var state = StateOf(player);
        var items = Defence.Sweep(player, Round(state.Cleared)?.sweepAwardList, DefenceRules.LoneSweeps);
        return new() { QuickChallengeTimes = (uint)state.UsedToday, Items = { items } };
    }
}
